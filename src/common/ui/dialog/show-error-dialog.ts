import { showBilvoDialog } from './show-bilvo-dialog'
import { showBilvoDialogTitleContent } from './show-bilvo-dialog-title-content'

interface ErrorDialogProps {
  title?: string | undefined
  message?: string | undefined
  buttonText?: string | undefined
  onClicked?: (() => void) | undefined
}

/** Tells of a failure. Only its button closes it. */
export const showErrorDialog = ({
  title = 'Xin lỗi!',
  message,
  buttonText = 'OK',
  onClicked,
}: ErrorDialogProps) =>
  showBilvoDialog({
    title,
    content: message,
    singleButtonBuilder: { buttonText, onClick: onClicked },
  })

/** Shows a server's objection to an order, which may be HTML. */
export const showDialogWarningQuery = (title: string, content = 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!') =>
  showBilvoDialogTitleContent({
    title,
    content,
    isHtml: true,
    titleClassName: 'text-16 font-bold text-utility-ink',
    primaryButtonText: 'Đồng ý',
  })
