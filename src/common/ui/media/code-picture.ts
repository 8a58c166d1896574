import { savePhoto } from '@/platform/device/photos'
import { fromBase64 } from '@/platform/format/base64'

/* Codes for bank applications are pictures in Base64. Some come with the beginning of a data address. */

/** The address under which a code can be drawn. */
export const pictureOfCode = (code: string): string => `data:image/png;base64,${base64Of(code)}`

/** Puts a code into the phone's gallery, and says whether that went well. */
export async function saveCode(code: string): Promise<boolean> {
  try {
    const bytes = fromBase64(base64Of(code))
    return (
      bytes.length > 0 && (await savePhoto(`${Date.now()}.png`, new Blob([bytes], { type: 'image/png' })))
    )
  } catch {
    // The text is no picture.
    return false
  }
}

const base64Of = (code: string): string => code.slice(code.lastIndexOf(',') + 1)
