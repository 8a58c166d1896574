/*
 * Shows the chosen photos in a row, with a button to add more. The list belongs to the parent:
 * adding and removing both hand a whole new list to onChange, and nothing is kept here. What has
 * become of an upload isn't in that list; each tile reads it from the shared photoUploads by the
 * photo's id. That is why a strip that is shown again finds the uploads as they stand.
 */
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { showClaimPhotos } from '../base/show-claim-photos'
import { choosePhotos } from './choose-photos'
import { RetryIcon } from './photo-icons'
import { type ClaimPhoto, photoUploads } from './photo-uploads'

/** As many photos as a claim, or each reason of one, is asked for. */
export const usualPhotos = 5

interface PhotoStripProps {
  photos: readonly ClaimPhoto[]
  onChange: (photos: readonly ClaimPhoto[]) => void
  isAddFirst?: boolean
  /** How many the buyer can choose, where that is more than the strip asks for. */
  most?: number
}

/** The photos of a claim that is being written, each with what has become of its upload. */
export function PhotoStrip({ photos, onChange, isAddFirst = false, most }: PhotoStripProps) {
  // The add button goes by usualPhotos, not by most. With most at 10, a strip of four photos still
  // has the button and may grow to ten at once; from five on it is hidden.
  return (
    <ul
      aria-label="Hình ảnh"
      className="-mx-16 flex gap-8 overflow-x-auto px-16 text-12 [scrollbar-width:none]"
    >
      {photos.map((photo, place) => (
        <li key={photo.id} className="shrink-0 pt-8 pr-8">
          <PhotoTile
            photo={photo}
            place={place}
            onShow={() =>
              void showClaimPhotos(
                photos.map(({ url }) => url),
                place,
              )
            }
            onRemove={() => onChange(photos.filter((other) => other !== photo))}
          />
        </li>
      ))}
      {photos.length < usualPhotos && (
        <li className={`shrink-0 pt-8 ${isAddFirst ? 'order-first' : ''}`}>
          <button
            type="button"
            onClick={() => void addPhotos(photos, onChange, most)}
            className="flex size-80 flex-col items-center justify-center gap-4 rounded-8 border border-line-strong text-muted"
          >
            <Icon name="picture" />
            Thêm ảnh
          </button>
        </li>
      )}
    </ul>
  )
}

/**
 * Leaving out most, or passing undefined as the strip may do, gives the usual five.
 */
export async function addPhotos(
  photos: PhotoStripProps['photos'],
  onChange: PhotoStripProps['onChange'],
  most = usualPhotos,
): Promise<void> {
  const chosen = await choosePhotos(photos, most)
  // Undefined means that the buyer turned back, so the parent isn't told of a change.
  if (chosen) onChange(chosen)
}

interface PhotoTileProps {
  photo: ClaimPhoto
  place: number
  onShow: () => void
  /**
   * Takes the photo out of the list only. Its upload goes on in photoUploads, and choosing the
   * same library photo again finds it there.
   */
  onRemove: () => void
}

/**
 * While an upload waits or runs, the spinner lets taps through and the photo can still be viewed.
 * After a failure the retry button covers the photo, so a tap uploads it again instead.
 */
function PhotoTile({ photo, place, onShow, onRemove }: PhotoTileProps) {
  // A photo that photoUploads doesn't know counts as failed, which offers the buyer a retry rather
  // than an endless spinner. photoProblem judges it the same way.
  const status = useBloc(photoUploads, {
    select: (uploads) => uploads.find((upload) => upload.photo.id === photo.id)?.status ?? 'failed',
  })
  const name = `ảnh ${place + 1}`
  return (
    <div className="relative size-80">
      <button type="button" aria-label={`Xem ${name}`} onClick={onShow} className="block size-full">
        <img src={photo.url} alt="" className="size-full rounded-10 bg-line object-cover" />
      </button>
      {(status === 'waiting' || status === 'uploading') && (
        <div className="pointer-events-none absolute inset-0 flex items-center justify-center rounded-10 bg-white/50">
          <BrandSpinner />
        </div>
      )}
      {status === 'failed' && (
        <button
          type="button"
          aria-label={`Tải lại ${name}`}
          onClick={() => photoUploads.upload(photo)}
          className="absolute inset-0 flex items-center justify-center rounded-10 bg-black/50 text-white"
        >
          <RetryIcon />
        </button>
      )}
      <button
        type="button"
        aria-label={`Xoá ${name}`}
        onClick={onRemove}
        className="absolute -top-8 -right-8 text-muted after:absolute after:-inset-8"
      >
        <Icon name="clear" className="block size-24" />
      </button>
    </div>
  )
}
