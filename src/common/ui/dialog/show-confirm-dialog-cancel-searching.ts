import { showBilvoDialog } from './show-bilvo-dialog'

/** Asks before a search is given up. It answers false when the buyer gives it up, and true when not. */
export const showConfirmDialogCancelSearching = (message: string, onConfirm: () => void) =>
  showBilvoDialog({
    title: 'Xin lỗi!',
    content: message,
    leftButtonBuilder: { buttonText: 'Bỏ qua' },
    rightButtonBuilder: { buttonText: 'Đồng ý', onClick: onConfirm },
  })
