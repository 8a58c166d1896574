import { savePhoto } from '@/platform/device/photos'
import { download } from '@/platform/http/download'

/** Puts a picture of the web into the phone's gallery; false when that failed or took too long. */
export async function saveImage(url: string): Promise<boolean> {
  const picture = await download(url, { signal: AbortSignal.timeout(30_000) })
  return picture.ok && savePhoto(`${Date.now()}000.jpeg`, picture.value)
}
