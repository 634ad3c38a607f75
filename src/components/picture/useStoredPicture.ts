import { ref, type Ref, watch } from 'vue'
import { findAddress, knownAddress } from '@/api/picture-address'
import type { PictureEntry } from '@/common/picture-entry'

/**
 * Leads a picture to what an `<img>` can load. One that has no address, or whose address has expired, is looked up by
 * its storage key, once and not before it is wanted.
 */
export function useStoredPicture(picture: () => PictureEntry, isWanted: Ref<boolean> = ref(true)) {
  const source = ref('')
  const isShown = ref(false)
  let isLookedUp = false

  async function lookUp() {
    if (source.value || isLookedUp || !isWanted.value) return
    isLookedUp = true
    const { key } = picture()
    const address = await findAddress(picture())
    if (key === picture().key) source.value = address
  }

  function fail() {
    source.value = ''
    isShown.value = false
    lookUp()
  }

  // Screens write their pictures down anew with every drawing; only another picture starts again.
  watch(
    [() => picture().data, () => picture().url, () => picture().key, () => picture().code],
    () => {
      source.value = picture().data || knownAddress(picture())
      isShown.value = isLookedUp = false
      lookUp()
    },
    { immediate: true },
  )
  watch(isWanted, lookUp)

  return { source, isShown, fail }
}
