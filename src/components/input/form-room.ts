const formOf = (field: HTMLElement) => field.closest('.screen-body')

/** Brings a field to the middle of its form, which can scroll up from behind the keyboard from now on. */
export function showAboveKeyboard(field: HTMLElement) {
  formOf(field)?.setAttribute('data-keyboard', '')
  field.scrollIntoView({ behavior: 'smooth', block: 'center' })
}

export const leaveKeyboard = (field: HTMLElement) => formOf(field)?.removeAttribute('data-keyboard')
