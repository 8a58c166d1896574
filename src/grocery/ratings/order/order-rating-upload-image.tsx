/*
 * Lets the buyer pick photos for a rating and shows how each upload fares. Picked files go to the
 * cubit, which stores them and changes their status; the list is drawn from that state and keeps
 * none of its own. Removing hands back the photo's own File object, since the cubit finds it by
 * identity.
 */
import { useCallback } from 'react'
import { MediumIconButton } from '@/common/ui/kit/icon-buttons'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { pickPhotos } from '@/platform/device/photos'
import { useBloc } from '@/platform/state/use-bloc'
import type { OrderRatingCubit, RatingPhoto } from './order-rating-cubit'

/** The photos of an order, and how to add some. */
export function OrderRatingUploadImage({ cubit }: { cubit: OrderRatingCubit }) {
  const { photos } = useBloc(cubit)
  const add = async () => cubit.uploadImages(await pickPhotos({ source: 'gallery', isMultiple: true }))

  // Until there is a photo, one wide button invites the buyer; afterwards a small one leads the
  // list.
  if (photos.length === 0)
    return (
      <button
        type="button"
        onClick={() => void add()}
        className="flex w-full items-center justify-center gap-8 rounded-4 bg-line px-16 py-12 font-bold text-body"
      >
        <ZVResourceImage image="icon16_camera_create" width={16} height={16} />
        Thêm ảnh nữa nhé!
      </button>
    )
  // The keys use name, size and time of change, the same three by which the cubit recognises a
  // file picked again.
  return (
    <ul className="flex flex-wrap gap-8">
      <li className="rounded-4 border border-line">
        <MediumIconButton
          label="Thêm ảnh"
          icon={<ZVResourceImage image="icon16_camera_create" width={16} height={16} />}
          onTap={() => void add()}
        />
      </li>
      {photos.map((photo) => (
        <li key={`${photo.file.name} ${photo.file.size} ${photo.file.lastModified}`}>
          <OrderRatingUploadedImageItem photo={photo} onRemove={() => cubit.removeImage(photo.file)} />
        </li>
      ))}
    </ul>
  )
}

interface OrderRatingUploadedImageItemProps {
  photo: RatingPhoto
  onRemove: () => void
}

export function OrderRatingUploadedImageItem({
  photo: { file, status },
  onRemove,
}: OrderRatingUploadedImageItemProps) {
  // React runs the returned function when the image goes or the callback changes. The callback
  // must therefore stay the same for the same file; a new one on each render would revoke the
  // address and make another every time.
  const show = useCallback(
    (image: HTMLImageElement) => {
      // The preview comes from the local file, so it shows while the upload runs and even after it
      // has failed.
      image.src = URL.createObjectURL(file)
      return () => URL.revokeObjectURL(image.src)
    },
    [file],
  )
  // The cross means that the upload failed; removal is the separate button in the corner, offered
  // after success and failure alike.
  return (
    <div className="relative size-42 overflow-hidden rounded-4">
      <img ref={show} alt={file.name} className="size-full object-cover" />
      {status === 'loading' && (
        <div
          role="progressbar"
          aria-label="Đang tải ảnh lên"
          className="absolute inset-0 flex items-end justify-center bg-white/60 pb-4"
        >
          <span className="h-2 w-16 animate-pulse bg-brand" />
        </div>
      )}
      {status === 'failure' && (
        <div
          role="img"
          aria-label="Tải ảnh lên thất bại"
          className="absolute inset-0 flex items-center justify-center bg-white/60 text-brand"
        >
          <Icon name="close" className="size-40" />
        </div>
      )}
      {status !== 'loading' && (
        <button
          type="button"
          aria-label={`Xoá ảnh ${file.name}`}
          onClick={onRemove}
          className="absolute top-0 right-0 flex size-24 items-center justify-center rounded-4 bg-ink/80 text-white"
        >
          <ZVResourceImage image="icon16_trash_inactive" width={16} height={16} iconColor="white" />
        </button>
      )}
    </div>
  )
}
