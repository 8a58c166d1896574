/*
 * Decodes a photo, draws it no larger than needed, and writes it as a JPEG at ever lower quality
 * until it fits `maxSize` or no quality is left.
 */
import { serveTask } from '../transfer/isolate-runner'
import type { LargePhoto } from './compress-to-jpg'

serveTask(async ({ photo, maxSize, quality = 1, enough }: LargePhoto): Promise<Blob | undefined> => {
  const picture = await createImageBitmap(photo).catch(() => undefined)
  if (!picture) return undefined
  const { width, height } = picture
  const most = height > width ? 2160 / height : 3840 / width
  // Never enlarges. 4000 by 3000 gives 0.96, so 3840 by 2880; with `enough` at [800, 800] it gives
  // 0.267, so 1067 by 800.
  const scale = Math.min(1, enough ? Math.max(enough[0] / width, enough[1] / height) : most)
  const canvas = new OffscreenCanvas(Math.round(width * scale), Math.round(height * scale))
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height)
  picture.close()

  const write = (tenths: number) => canvas.convertToBlob({ type: 'image/jpeg', quality: tenths / 10 })
  let tenths = quality * 10
  let result = await write(tenths)
  while (result.size > maxSize && tenths > 0) result = await write(--tenths)
  return result
})
