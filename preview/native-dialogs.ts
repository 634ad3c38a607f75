const question = document.querySelector<HTMLFormElement>('#question')!
const notice = document.querySelector<HTMLElement>('#notice')!

/** Asks in place of the native app. Gives the label of the button that was pressed, and the text as it then stood. */
export function ask(title: string, buttons: string[], text?: string) {
  const label = document.createElement('label')
  label.append(title)
  const field = document.createElement('input')
  field.value = text ?? ''
  if (text !== undefined) label.append(field)

  return new Promise<{ button: string; text: string }>((resolve) => {
    question.replaceChildren(
      label,
      ...buttons.map((name) => {
        const button = document.createElement('button')
        button.textContent = button.value = name
        return button
      }),
    )
    question.onsubmit = (event) => {
      event.preventDefault()
      question.hidden = true
      resolve({ button: (event.submitter as HTMLButtonElement).value, text: field.value })
    }
    question.hidden = false
  })
}

let hiding = 0

/** Says what the native app would show now. */
export function tell(text: string) {
  notice.textContent = text
  notice.hidden = false
  clearTimeout(hiding)
  hiding = window.setTimeout(() => (notice.hidden = true), 4000)
}
