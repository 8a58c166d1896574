import { copyText } from '@/platform/device/copy-text'
import { showSnackBar } from './show-snack-bar'

interface CopyOptions {
  /** Said when it is done. */
  message?: string
  /** How long the message stands, in milliseconds. */
  duration?: number
  /** More where a bar is. */
  bottomPadding?: number
}

/** Copies a text, and tells the buyer whether that went well. */
export async function copyWithNotice(
  text: string,
  { message = `Bạn đã sao chép "${text}"`, ...options }: CopyOptions = {},
): Promise<boolean> {
  const isCopied = await copyText(text)
  if (isCopied) showSnackBar({ type: 'success', message, ...options })
  else showSnackBar({ type: 'error', message: 'Có lỗi xảy ra vui lòng thử lại sau!', ...options })
  return isCopied
}
