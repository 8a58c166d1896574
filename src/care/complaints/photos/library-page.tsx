/*
 * Shows one album of the phone at a time as a grid and keeps the choice as an ordered list of ids.
 * Tapping a photo changes only that list; the full files are fetched, and their uploads begun,
 * when the buyer confirms. Closing then answers the whole list of photos, those from before
 * included where they are still chosen. The albums are read again whenever the phone reports a
 * change, while the ids of an album are loaded by whichever of two paths fits: a change of album,
 * or new contents in the same one.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { LongList } from '@/common/ui/scroll/long-list'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import {
  type Album,
  fetchAlbums,
  fetchPhoto,
  fetchPhotoIds,
  onPhotosChanged,
} from '@/platform/device/photo-library'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { CameraIcon } from './photo-icons'
import { addPhoto, type ClaimPhoto, photoUploads } from './photo-uploads'
import { takePhoto } from './take-photo'

interface LibraryPageProps {
  chosen: readonly ClaimPhoto[]
  /**
   * Limits all photos together, those chosen before included, not just the ones added here.
   */
  most: number
}

/** The phone's photos, album by album. Those that are chosen bear their number. */
export default function LibraryPage({ chosen: before, most }: LibraryPageProps) {
  const close = useClose<readonly ClaimPhoto[]>()
  const [albums, setAlbums] = useState<readonly Album[]>([])
  const [album, setAlbum] = useState<string>()
  const [ids, setIds] = useState<readonly string[]>([])
  // Photos from the camera have ids too and count here, though the grid has no tile for them:
  // after one such photo, the first tile tapped bears number 2.
  const [chosen, setChosen] = useState(() => before.map(({ id }) => id))

  // As an effect event it reads the album that is shown when it is called, so the listener below
  // needn't be registered anew for each album.
  const loadAlbums = useEffectEvent(async () => {
    const answer = await fetchAlbums()
    if (!answer.ok) return
    setAlbums(answer.value)
    // Keeps the buyer's album if it still exists, otherwise takes the first. With no albums at
    // all, the album becomes undefined.
    const shown = answer.value.find(({ id }) => id === album) ?? answer.value[0]
    setAlbum(shown?.id)
    // When the album stays the same, setAlbum changes nothing and the effect on album doesn't run,
    // so its ids are read here. On the first load album is still undefined, and the effect does it
    // instead.
    if (shown && shown.id === album) setIds(await fetchPhotoIds(shown.id))
  })
  useEffect(() => {
    trackingScreen('pavo_image_picker_screen')
    void loadAlbums()
    return onPhotosChanged(() => void loadAlbums())
  }, [])
  useEffect(() => {
    if (album === undefined) return
    // If the buyer changes the album before its ids arrive, the cleanup clears this flag and the
    // late answer is dropped. Without it, the ids of the former album could replace those of the
    // new one.
    let isShown = true
    void fetchPhotoIds(album).then((found) => isShown && setIds(found))
    return () => {
      isShown = false
    }
  }, [album])

  const choose = (id: string) => {
    // Taking a photo out comes before the check of the limit, so that it works with a full list
    // too. The later ones move up: of a, b and c, removing b makes c number 2.
    if (chosen.includes(id)) setChosen(chosen.filter((other) => other !== id))
    else if (chosen.length < most) setChosen([...chosen, id])
    else showToast('Bạn đã chọn đủ ảnh', { status: 'error', duration: 1000 })
  }
  const add = useOneAtATime(async () => {
    // Promise.all keeps the order of the ids, so the photos come back in the order of choosing,
    // however long each takes to fetch.
    const photos = await withSpinner(Promise.all(chosen.map((id) => photoOf(id, before))))
    // A photo that the phone couldn't deliver is left out with a toast; the page still closes with
    // the rest.
    const found = photos.filter((photo) => photo !== undefined)
    if (found.length < photos.length) showToast('Có ảnh không lấy được từ điện thoại.', { status: 'error' })
    close(found)
  })
  const take = useOneAtATime(async () => {
    const photo = await takePhoto()
    if (photo) close([...before, photo])
  })

  return (
    <div className="flex size-full flex-col bg-white text-14 text-body">
      <header className="shrink-0 border-b border-line pt-[env(safe-area-inset-top)]">
        <h1 className="sr-only">Chọn ảnh</h1>
        <Toolbar
          leading={<CloseButton className="m-16" />}
          title={
            albums.length > 0 && (
              <select
                aria-label="Album"
                value={album}
                onChange={({ currentTarget }) => setAlbum(currentTarget.value)}
                className="max-w-full bg-transparent text-center font-medium text-ink"
              >
                {albums.map(({ id, name }) => (
                  <option key={id} value={id}>
                    {name}
                  </option>
                ))}
              </select>
            )
          }
          centerTitle
          actions={[
            <button key="camera" type="button" aria-label="Chụp ảnh" onClick={take} className="block p-12">
              <CameraIcon />
            </button>,
          ]}
          className="h-56"
        />
      </header>
      <main className="min-h-0 grow">
        <Scroller key={album}>
          <LongList items={ids} keyOf={(id) => id} columns={3} gap={8} label="Ảnh">
            {(id, place) => (
              <Photo id={id} place={place} number={chosen.indexOf(id) + 1} onTap={() => choose(id)} />
            )}
          </LongList>
        </Scroller>
      </main>
      <footer className="shrink-0 border-t border-line p-12 pb-[max(12px,env(safe-area-inset-bottom))]">
        <WideButton
          label={`Thêm ảnh (${chosen.length}/${most})`}
          style={chosen.length > 0 ? 'Primary' : 'Disable'}
          onTap={add}
        />
      </footer>
    </div>
  )
}

/** Those of before stay as they are, also when the camera took them; uploaded ones needn't leave the phone again. */
async function photoOf(id: string, before: readonly ClaimPhoto[]): Promise<ClaimPhoto | undefined> {
  // An id that addPhoto made up, such as "photo 1", means nothing to the phone's library, so what
  // is already known has to be looked up first.
  const known = before.find((photo) => photo.id === id) ?? photoUploads.find(id)?.photo
  // Going through addPhoto again gives back the photo of an existing upload, and starts that
  // upload anew if it had failed.
  if (known) return addPhoto(known.file, id)
  const file = await fetchPhoto(id, longestSide)
  return file && addPhoto(file, id)
}

/** Enough to see a fault on a product. */
const longestSide = 1920

interface PhotoProps {
  id: string
  /**
   * Counts from 0 within the album; the spoken label adds 1.
   */
  place: number
  /** By the order of choosing; 0 when it isn't chosen. */
  number: number
  onTap: () => void
}

/**
 * One tile of the grid, which fetches a small version of its photo once its image is in the page.
 */
function Photo({ id, place, number, onTap }: PhotoProps) {
  const show = useCallback(
    (image: HTMLImageElement) => {
      void fetchPhoto(id, 250).then((photo) => {
        // An image that has left the page meanwhile gets no object URL, since its cleanup has
        // already run and nothing would revoke the new one.
        if (photo && image.isConnected) image.src = URL.createObjectURL(photo)
      })
      // Object URLs hold their photo in memory until they are revoked; without this, scrolling
      // through a long album would pile them up.
      return () => URL.revokeObjectURL(image.src)
    },
    [id],
  )
  return (
    <button
      type="button"
      aria-label={`Ảnh ${place + 1}`}
      aria-pressed={number > 0}
      onClick={onTap}
      className="relative block aspect-square w-full overflow-hidden rounded-10 bg-line"
    >
      <img ref={show} alt="" className="size-full object-cover not-[[src]]:hidden" />
      {number > 0 && (
        <span className="absolute top-4 right-4 flex size-22 items-center justify-center rounded-full border-2 border-white bg-brand font-bold text-white">
          {number}
        </span>
      )}
    </button>
  )
}
