import './dialog-box.css'

export interface Dialog {
  title: string
  content?: string
  /** What stands in the input; without it there is none. */
  value?: string
  onConfirm?: (value: string) => void
  /** Without it there is nothing to cancel. */
  onCancel?: () => void
}

function add<Tag extends keyof HTMLElementTagNameMap>(parent: Element, tag: Tag, className: string, text = '') {
  const element = document.createElement(tag)
  element.className = className
  element.textContent = text
  return parent.appendChild(element)
}

export function openDialog({ title, content, value, onConfirm, onCancel }: Dialog) {
  const mask = add(document.body, 'div', 'dialog-mask')
  const box = add(mask, 'div', 'dialog-box')
  box.setAttribute('role', 'alertdialog')
  box.setAttribute('aria-label', title)
  add(box, 'h3', 'text-sixteen-bold-black', title)
  if (content) add(box, 'p', 'text-fourteen-gray', content)
  const input = value === undefined ? undefined : add(box, 'input', 'text-fourteen-black')
  if (input) input.value = value!

  const close = (then?: () => void) => {
    removeEventListener('popstate', cancel)
    mask.remove()
    then?.()
  }
  const cancel = () => close(onCancel)
  // A step back leaves the screen that asked.
  addEventListener('popstate', cancel)

  const buttons = add(box, 'div', 'dialog-buttons')
  if (onCancel) add(buttons, 'button', 'text-sixteen-gray', '取消').onclick = cancel
  const confirm = add(buttons, 'button', 'text-sixteen-bold-main', '确定')
  confirm.onclick = () => close(() => onConfirm?.(input?.value ?? ''))
  ;(input ?? confirm).focus()
}
