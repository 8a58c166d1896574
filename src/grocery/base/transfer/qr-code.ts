import { savePhoto } from '@/platform/device/photos'
import { showSnackBar } from '../ui/show-snack-bar'

/* Codes for bank applications come as pictures in Base64, some with the beginning of a data address. */

/** The address under which a code can be drawn. */
export const pictureOfCode = (code: string): string => `data:image/png;base64,${base64Of(code)}`

/** Puts a code into the phone's gallery, and says whether that went well. */
export async function saveCode(code: string): Promise<boolean> {
  const isSaved = await save(code)
  const message = isSaved ? 'Tải QR thành công' : 'Tải QR thất bại, vui lòng thử lại sau.'
  showSnackBar({ type: isSaved ? 'success' : 'error', message, duration: 2000 })
  return isSaved
}

async function save(code: string): Promise<boolean> {
  try {
    const bytes = Uint8Array.from(atob(base64Of(code)), (character) => character.charCodeAt(0))
    return (
      bytes.length > 0 && (await savePhoto(`${Date.now()}.png`, new Blob([bytes], { type: 'image/png' })))
    )
  } catch {
    // The text is no picture.
    return false
  }
}

const base64Of = (code: string): string => code.slice(code.lastIndexOf(',') + 1)
