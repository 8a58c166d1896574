import type { PageEntries } from '../../base/care-pages'
import type { Camera } from './camera'
import type { ClaimPhoto } from './photo-uploads'

declare module '@/care/base/care-pages' {
  interface Pages {
    /** Takes a photo, which the buyer has looked at. */
    claimCamera: { arguments: { camera: Camera }; result: Blob }
    /** Chooses photos from the phone's library; answers all that are chosen then, with those chosen before. */
    claimPhotoLibrary: {
      arguments: { chosen: readonly ClaimPhoto[]; most: number }
      result: readonly ClaimPhoto[]
    }
  }
}

export default {
  claimCamera: { load: () => import('./camera-page'), route: { transition: 'fade' } },
  claimPhotoLibrary: { load: () => import('./library-page') },
} satisfies PageEntries
