import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'

/** Puts a text on the phone's clipboard, and says so. */
export async function copyText(text: string): Promise<void> {
  try {
    await navigator.clipboard.writeText(text)
  } catch {
    return showSnackBar({ type: 'error', message: 'Có lỗi xảy ra vui lòng thử lại sau!' })
  }
  showSnackBar({ type: 'success', message: `Bạn đã sao chép "${text}"` })
}
