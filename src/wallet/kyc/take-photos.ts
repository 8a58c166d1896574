import { type Photo, photographPaper } from '@/platform/device/document-camera'
import { compressToJpg } from '@/platform/media/compress-to-jpg'
import { thisLaunch } from '../base/session/of-launch'

/**
 * Photos of a paper, small enough for five of them to travel together. What is no picture stays out, and so do photos
 * that come when the wallet has been opened anew, perhaps by somebody else.
 */
export async function takePhotos(...paper: Parameters<typeof photographPaper>): Promise<readonly Photo[]> {
  const isSameLaunch = thisLaunch()
  const photos = await Promise.all(
    (await photographPaper(...paper)).map(async ({ name, content }) => {
      const small = await compressToJpg(content, 2_000_000)
      return small && { name, content: small }
    }),
  )
  return isSameLaunch() ? photos.filter((photo) => photo !== undefined) : []
}
