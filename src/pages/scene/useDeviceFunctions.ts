import { onBeforeUnmount, onMounted, ref } from 'vue'
import type { DeviceFunction } from './device-function'
import { parseJson } from '@/common/helpers/parse-json'
import { wholeNumber } from '@/common/helpers/whole-number'
import { dataPlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { translation } from '@/common/translation'
import { endRequest, startRequest } from '@/core/store'
import { leaveScreen } from '@/router/navigation'

interface Question {
  address?: string
  productId?: string
  deviceType?: number | string
  /** Asks for what the device can tell, instead of what it can do. */
  isCondition: boolean
}

const pending = 'getPhysicalDeviceProperty'
/** As long as a request to the backend may take. */
const patience = 20_000

/** Asks the native app for a device's functions. When there are none to pick from, the screen goes back. */
export function useDeviceFunctions({ address = '', productId = '', deviceType, isCondition }: Question) {
  const functions = ref<DeviceFunction[]>([])
  let isWaiting = false
  let timer = 0

  function stopWaiting() {
    if (isWaiting) endRequest(pending)
    isWaiting = false
    clearTimeout(timer)
  }

  function take(model: string) {
    // The resident may have left, or have been told that nothing came.
    if (!isWaiting) return
    stopWaiting()
    const { properties } = parseJson<{ properties?: DeviceFunction[] }>(model, {})
    // Without a type nobody knows what values a function takes.
    functions.value = (properties ?? []).filter((fun) => fun?.type)
    if (functions.value.length) return
    $toast.txt(translation.empty_device_function_list)
    leaveScreen()
  }

  const giveUp = () => take('')

  onMounted(() => {
    isWaiting = true
    startRequest(pending)
    timer = window.setTimeout(giveUp, patience)
    const type = wholeNumber(deviceType)
    dataPlugin.getPhysicalDeviceProperty(
      address,
      isCondition ? 2 : 1,
      productId,
      Number.isNaN(type) ? '' : type,
      take,
      giveUp,
    )
  })
  onBeforeUnmount(stopWaiting)

  return functions
}
