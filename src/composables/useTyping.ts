type Field = HTMLInputElement | HTMLTextAreaElement

/** Tells every change of a field, `<input v-on="listeners" />`, and whether a word is still being composed in it. */
export function useTyping(take: (field: Field, isComposing: boolean, event: Event) => void) {
  let isComposing = false
  return {
    input(event: InputEvent) {
      // Whoever empties the field ends the word without a further event. Web views of iOS tell it only since 16.4.
      isComposing &&= event.isComposing ?? true
      take(event.target as Field, isComposing, event)
    },
    compositionstart: () => (isComposing = true),
    compositionend(event: CompositionEvent) {
      isComposing = false
      take(event.target as Field, isComposing, event)
    },
  }
}
