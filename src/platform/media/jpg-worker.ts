import { serveTask } from '../transfer/isolate-runner'
import type { LargePhoto } from './compress-to-jpg'

serveTask(async ({ photo, maxSize }: LargePhoto): Promise<Blob | undefined> => {
  const picture = await createImageBitmap(photo).catch(() => undefined)
  if (!picture) return undefined
  const { width, height } = picture
  const scale = Math.min(1, height > width ? 2160 / height : 3840 / width)
  const canvas = new OffscreenCanvas(Math.round(width * scale), Math.round(height * scale))
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height)
  picture.close()

  let quality = 10
  let result = await canvas.convertToBlob({ type: 'image/jpeg', quality: 1 })
  while (result.size > maxSize && quality > 0) {
    quality--
    result = await canvas.convertToBlob({ type: 'image/jpeg', quality: quality / 10 })
  }
  return result
})
