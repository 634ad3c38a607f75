import { type Ref, ref } from 'vue'

/**
 * Keeps what is typed within a limit: `<input ref="field" :value="name" v-on="listeners" />` over
 * `const { field, listeners } = useFittedText(name, fitDeviceName)`, where `fit` gives as much of a text as may stay.
 */
export function useFittedText(
  text: Ref<string>,
  fit: (typed: string, isComposing?: boolean) => string,
  onCut = () => {},
) {
  const field = ref<HTMLInputElement | HTMLTextAreaElement>()
  // Web views of iOS tell this with the input events only since 16.4.
  let isComposing = false

  function take() {
    const { value, selectionEnd } = field.value!
    const kept = fit(value, isComposing)
    // Taking away letters that a word is still being composed of would make the last word impossible to write.
    if (isComposing && kept !== value) return
    text.value = kept
    if (kept === value) return
    onCut()
    const caret = fit(value.slice(0, selectionEnd ?? undefined)).length
    field.value!.value = kept
    field.value!.setSelectionRange(caret, caret)
  }

  const listeners = {
    input: take,
    compositionstart: () => (isComposing = true),
    compositionend() {
      isComposing = false
      take()
    },
  }

  return { field, listeners }
}
