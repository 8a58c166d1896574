/*
 * Asks for a source on a sheet, then leaves the work to that branch. The camera branch gets one
 * photo from takePhoto and puts it after those already chosen. The phone branch opens the module's
 * library page or falls back on the phone's own picker. Both answer the whole new list, earlier
 * photos included, so that a caller can replace its list with the answer; undefined means that the
 * list stays as it was.
 */
import type { ReactNode } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { Icon } from '@/common/ui/media/icon'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { showToast } from '@/common/ui/toast/show-toast'
import { fetchAlbums } from '@/platform/device/photo-library'
import { pickPhotos } from '@/platform/device/photos'
import { useClose } from '@/platform/navigation/use-route'
import { openPage } from '../../base/care-pages'
import { isAllowed } from './is-allowed'
import { CameraIcon } from './photo-icons'
import { addPhoto, type ClaimPhoto } from './photo-uploads'
import { takePhoto } from './take-photo'

/** Lets the buyer take a photo or choose some. Answers all that are chosen then; nothing when they turn back. */
export async function choosePhotos(
  chosen: readonly ClaimPhoto[],
  most: number,
): Promise<readonly ClaimPhoto[] | undefined> {
  const source = await showSheet<Source>(<SourceSheet />, {
    label: title,
    isDismissible: false,
    enableDrag: false,
  })
  if (source === 'camera') {
    const photo = await takePhoto()
    return photo && [...chosen, photo]
  }
  // A sheet that closes without a source ends here with undefined.
  return source && chooseFromPhone(chosen, most)
}

/** From the module's own view of the photo library or, where the app doesn't open that, by the phone's. */
async function chooseFromPhone(
  chosen: readonly ClaimPhoto[],
  most: number,
): Promise<readonly ClaimPhoto[] | undefined> {
  const albums = await fetchAlbums()
  // Only notImplemented leads to the phone's picker. After any other failure the permission is
  // still asked for, and the library page loads the albums again by itself.
  if (albums.ok || albums.failure.kind !== 'notImplemented')
    return (await isAllowed('photos')) ? openPage('claimPhotoLibrary', { chosen, most }) : undefined
  const files = await pickPhotos({ source: 'gallery', isMultiple: true })
  // With most at 5 and three photos chosen, room is 2: of four picked files the first two are
  // added, and the toast tells that the limit is reached.
  const room = most - chosen.length
  if (files.length > room) showToast('Bạn đã chọn đủ ảnh', { status: 'warning' })
  return files.length > 0 ? [...chosen, ...files.slice(0, room).map((file) => addPhoto(file))] : undefined
}

type Source = 'camera' | 'phone'

const title = 'Chọn ảnh'

const SourceSheet = () => (
  <div className="py-16 text-14 text-body">
    <header className="flex h-44 items-center border-b border-line px-16">
      <CloseButton />
      <h2 className="mr-24 grow text-center text-16 font-medium text-ink">{title}</h2>
    </header>
    <SourceButton source="camera" icon={<CameraIcon />} label="Chụp ảnh" />
    <SourceButton source="phone" icon={<Icon name="picture" />} label="Chọn ảnh có sẵn" />
  </div>
)

function SourceButton({ source, icon, label }: { source: Source; icon: ReactNode; label: string }) {
  const close = useClose<Source>()
  return (
    <button
      type="button"
      onClick={() => close(source)}
      className="flex w-full items-center gap-12 px-16 py-12 text-left"
    >
      {icon}
      {label}
    </button>
  )
}
