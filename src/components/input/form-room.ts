const formOf = (field: HTMLElement) => field.closest('.screen-body')

let leaving = 0

/** Brings a field to the middle of what the keyboard leaves of its form, which can scroll up from behind it. */
export function showAboveKeyboard(field: HTMLElement) {
  clearTimeout(leaving)
  formOf(field)?.setAttribute('data-keyboard', '')
  field.scrollIntoView({ behavior: 'smooth', block: 'center' })
}

/** The tap that closes a keyboard would miss its own aim if the form slid back at once. */
export function leaveKeyboard(field: HTMLElement) {
  clearTimeout(leaving)
  leaving = window.setTimeout(() => formOf(field)?.removeAttribute('data-keyboard'), 300)
}
