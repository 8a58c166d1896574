import { showPhotoViewerPage } from '@/common/ui/media/photo-viewer-page'

/** Shows a claim's photos over the whole screen, beginning with one of them. Photos on the phone have "blob:" addresses. */
export const showClaimPhotos = (urls: readonly string[], initialIndex: number): Promise<void> =>
  showPhotoViewerPage({ images: urls, initialIndex, hasThumbnails: true })
