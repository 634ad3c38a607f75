import { ref } from 'vue'

/** For containers that their owner opens and closes by reference; `close-event` tells only of taps on the mask. */
export function useOpening(props: { maskClosable?: boolean }, emit: (event: 'close-event') => void) {
  const isShow = ref(false)

  function show() {
    // The phone's keyboard would lie over the dialog, for a field that is behind it.
    ;(document.activeElement as HTMLElement | null)?.blur()
    isShow.value = true
  }

  function hide() {
    isShow.value = false
  }

  function onMaskTap() {
    if (!props.maskClosable) return
    hide()
    emit('close-event')
  }

  return { isShow, show, hide, onMaskTap }
}
