import type { Dialog } from './dialog-box'

const open = async (dialog: Dialog) => (await import('./dialog-box')).openDialog(dialog)

/** Dialogs from code; each opens at once. */
export const createDialog = () => ({
  alter: (title: string, content: string) => open({ title, content }),
  input: (title: string, value: string, onConfirm?: (value: string) => void, onCancel?: () => void) =>
    open({ title, value, onConfirm, onCancel: onCancel ?? (() => {}) }),
  confirm: (title: string, content: string, onConfirm?: () => void, onCancel?: () => void) =>
    open({ title, content, onConfirm, onCancel: onCancel ?? (() => {}) }),
})
