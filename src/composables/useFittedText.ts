import type { Ref } from 'vue'
import { useTyping } from './useTyping'

/**
 * Keeps what is typed within a limit: `<input :value="name" v-on="listeners" />` over
 * `const listeners = useFittedText(name, fitDeviceName)`, where `fit` gives as much of a text as may stay, or nothing
 * if the text is to stay as it was.
 */
export function useFittedText(
  text: Ref<string | null | undefined>,
  fit: (typed: string, isComposing?: boolean, caret?: number) => string | undefined,
  onCut = () => {},
) {
  return useTyping((field, isComposing) => {
    const { value, selectionEnd } = field
    const caret = selectionEnd ?? value.length
    // A component's model still gives this after it has been set.
    const before = text.value ?? ''
    const kept = fit(value, isComposing, caret) ?? before
    // Taking away letters that a word is still being composed of would make the last word impossible to write.
    if (isComposing && kept !== value) return
    text.value = kept
    if (kept === value) return
    onCut()
    const place =
      kept === before ? before.length - (value.length - caret) : (fit(value.slice(0, caret)) ?? kept).length
    field.value = kept
    field.setSelectionRange(place, place)
  })
}
