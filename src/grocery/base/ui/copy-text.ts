import { showSnackBar } from './show-snack-bar'

interface CopyOptions {
  /** Said when it is done. */
  message?: string
  /** How long the message stands, in milliseconds. */
  duration?: number
}

/** Puts a text on the phone's clipboard, and says whether that went well. */
export async function copyText(
  text: string,
  { message = `Bạn đã sao chép "${text}"`, duration }: CopyOptions = {},
): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
  } catch {
    showSnackBar({ type: 'error', message: 'Có lỗi xảy ra vui lòng thử lại sau!', duration })
    return false
  }
  showSnackBar({ type: 'success', message, duration })
  return true
}
