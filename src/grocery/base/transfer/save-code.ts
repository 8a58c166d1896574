import { saveCode as save } from '@/common/ui/media/code-picture'
import { showSnackBar } from '../ui/show-snack-bar'

/** Puts a code for bank applications into the phone's gallery, and says whether that went well. */
export async function saveCode(code: string, bottomPadding?: number): Promise<boolean> {
  const isSaved = await save(code)
  const message = isSaved ? 'Tải QR thành công' : 'Tải QR thất bại, vui lòng thử lại sau.'
  showSnackBar({ type: isSaved ? 'success' : 'error', message, duration: 2000, bottomPadding })
  return isSaved
}
