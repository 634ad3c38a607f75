import { ref } from 'vue'

/** For keyboards: their owner opens and closes them, and is told whenever one has closed. */
export function usePopUp(emit: (event: 'close') => void) {
  const popShow = ref(false)

  function showView() {
    popShow.value = true
  }

  function close() {
    if (!popShow.value) return
    popShow.value = false
    emit('close')
  }

  return { popShow, showView, close }
}
