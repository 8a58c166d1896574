/*
 * Shows the photos of a request as tiles, with one more tile for adding while there is room. A
 * chosen photo is uploaded at once, and the address that comes back is added to the list. Both the
 * list and the uploading flag belong to the parent, which also uses the flag to hold back its send
 * button.
 */
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showToast } from '@/common/ui/toast/show-toast'
import { pickPhotos } from '@/platform/device/photos'
import { uploadPhoto } from './help-requests-api'

interface PhotoTilesProps {
  /** Their addresses. */
  photos: readonly string[]
  /**
   * Takes a function from the old list to the new one, not a list. If the buyer removes a photo
   * while another uploads, the new address is added to the list as it then stands, and the removed
   * one doesn't come back.
   */
  onChange: (change: (photos: readonly string[]) => readonly string[]) => void
  isUploading: boolean
  setIsUploading: (isUploading: boolean) => void
}

/** Up to four photos, which are stored as soon as they are chosen. */
export function PhotoTiles({ photos, onChange, isUploading, setIsUploading }: PhotoTilesProps) {
  const add = async () => {
    // Just the first photo is used. Without one there is nothing to upload, and the flag is never
    // set.
    const [photo] = await pickPhotos({ source: 'gallery' })
    if (!photo) return
    // While this is set, the spinner stands where the add button was, so a second upload can't be
    // started from here and the count can't pass `most`.
    setIsUploading(true)
    const answer = await uploadPhoto(photo)
    setIsUploading(false)
    if (answer.ok) onChange((known) => [...known, answer.value])
    else showToast(textOf(answer.failure.kind), { status: 'error', duration: 5000 })
  }
  const tile = 'relative flex aspect-square items-center justify-center rounded-4 border border-line'
  return (
    <ul className="grid grid-cols-4 gap-8">
      {photos.map((photo, place) => (
        <li key={photo} className={tile}>
          <ImageEx url={photo} alt={`Ảnh ${place + 1}`} fit="cover" className="size-full rounded-4" />
          <button
            type="button"
            aria-label={`Xoá ảnh ${place + 1}`}
            onClick={() => onChange((known) => known.filter((other) => other !== photo))}
            className="absolute -top-6 -right-6 p-6"
          >
            <ImageEx url="assets/faq/ic_faq_remove_image.png" width={18} height={18} />
          </button>
        </li>
      ))}
      {isUploading ? (
        <li className={tile}>
          <LoadingIndicator />
        </li>
      ) : (
        photos.length < most && (
          <li>
            <button type="button" onClick={() => void add()} className={`${tile} w-full flex-col text-12`}>
              <Icon name="plus" />
              Thêm ảnh
            </button>
          </li>
        )
      )}
    </ul>
  )
}

/**
 * With three photos the add tile is still offered; with four it is gone until one is removed.
 */
const most = 4

/**
 * Just 'tooLarge' has words of its own, as another photo helps there. The other kinds, such as
 * 'noPicture' or a failed call, share the general text.
 */
const textOf = (failure: string) =>
  failure === 'tooLarge'
    ? 'Dung lượng ảnh quá lớn, bạn vui lòng chọn ảnh khác'
    : 'Đã có lỗi xảy ra, bạn vui lòng tải lại ảnh!'
