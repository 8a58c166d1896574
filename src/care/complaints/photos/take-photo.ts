import { withSpinner } from '@/common/ui/state/with-spinner'
import { pickPhotos } from '@/platform/device/photos'
import { openPage } from '../../base/care-pages'
import { Camera } from './camera'
import { isAllowed } from './is-allowed'
import { addPhoto, type ClaimPhoto } from './photo-uploads'

/** Lets the buyer take a photo for a claim, in the module or, where that can't be, with the phone's own camera. */
export async function takePhoto(): Promise<ClaimPhoto | undefined> {
  if (!(await isAllowed('camera'))) return undefined
  const camera = await withSpinner(Camera.open())
  const [photo] = camera
    ? [await openPage('claimCamera', { camera })]
    : await pickPhotos({ source: 'camera' })
  camera?.dispose()
  return photo && addPhoto(photo)
}
