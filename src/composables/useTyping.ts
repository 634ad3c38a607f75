type Field = HTMLInputElement | HTMLTextAreaElement

/** Tells every change of a field, `<input :value="name" v-on="useTyping(take)" />`, and whether a word is unfinished. */
export function useTyping(take: (field: Field, isComposing: boolean) => void) {
  let isComposing = false
  return {
    input({ target, isComposing: isStill = isComposing }: InputEvent) {
      // Whoever empties the field ends the word without a further event. Web views of iOS tell it only since 16.4.
      isComposing &&= isStill
      take(target as Field, isComposing)
    },
    compositionstart: () => (isComposing = true),
    compositionend({ target }: CompositionEvent) {
      isComposing = false
      take(target as Field, isComposing)
    },
  }
}
