import { copyText } from '@/platform/device/copy-text'
import { showToast } from './show-toast'

/** Copies a text, and tells the buyer whether that went well. Call it from a tap. */
export async function copyWithToast(text: string, message = 'Đã sao chép', duration = 3000): Promise<void> {
  if (await copyText(text)) showToast(message, { duration })
  else showToast('Chưa sao chép được', { status: 'error', duration })
}
