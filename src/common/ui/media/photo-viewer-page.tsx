/*
 * Shows pictures side by side in a row that the browser itself scrolls and snaps, on a page pushed
 * over the others. The scroll position is the source of truth: drags and thumbnails only move the
 * row, and its scroll events set the index that the heading and the thumbnails show. Pulling a
 * picture away closes the page, which completes the promise of `showPhotoViewerPage`.
 */
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import { CloseButton } from '../kit/close-button'
import { FadeScaleIn } from '../kit/fade-scale-in'
import { ImageEx } from './image-ex'
import { usePhotoGestures } from './use-photo-gestures'

interface PhotoViewerPageProps {
  images: readonly string[]
  /** The picture to begin with. */
  initialIndex?: number
  /** Shows them all below, small: a tap turns to one. */
  hasThumbnails?: boolean
}

/** Shows pictures over the whole screen. Completes when they have been closed. */
export async function showPhotoViewerPage(props: PhotoViewerPageProps): Promise<void> {
  // Without pictures no page is pushed and the promise completes at once; the heading would else
  // read "1/0".
  if (props.images.length === 0) return
  await rootNavigator.push(<PhotoViewerPage {...props} />, {
    name: 'PhotoViewerPage',
    seeThrough: true,
    transition: 'fade',
    duration: 140,
  })
}

export function PhotoViewerPage({ images, initialIndex = 0, hasThumbnails = false }: PhotoViewerPageProps) {
  const close = useClose()
  // Counts from 0 and follows the row: `scrollLeft / clientWidth`, rounded. In a row 400px wide,
  // 590px gives 1 and 610px gives 2, so the number changes halfway between two pictures. It starts
  // at `initialIndex`, so the heading is right before the first scroll event.
  const [index, setIndex] = useState(initialIndex)
  const page = useRef<HTMLDivElement>(null)
  const gallery = useRef<HTMLDivElement>(null)
  // Only the first value counts: a later change of the prop must not move a row that the buyer has
  // already turned.
  const first = useRef(initialIndex)
  // Runs before the browser paints, so the first picture doesn't flash by when another is to
  // begin. Each picture is as wide as the row, so number 2 of a 400px row starts at 800px.
  useLayoutEffect(() => {
    const { current } = gallery
    if (current) current.scrollLeft = first.current * current.clientWidth
  }, [])

  return (
    <div ref={page} className="relative size-full bg-black text-white">
      <div
        ref={gallery}
        className="flex size-full snap-x snap-mandatory touch-pan-x overflow-x-auto overflow-y-hidden overscroll-none [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) =>
          setIndex(Math.round(scrollLeft / clientWidth))
        }
      >
        {images.map((url, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pictures don't change, and one may come twice
          <Photo key={place} url={url} label={`Ảnh ${place + 1}`} onPulledAway={() => close()} page={page} />
        ))}
      </div>
      <header className="absolute inset-x-0 top-0 flex h-[calc(56px+env(safe-area-inset-top))] items-center pt-[env(safe-area-inset-top)]">
        <CloseButton className="m-16" />
        <h1 className="text-16 font-medium">
          {index + 1}/{images.length}
        </h1>
      </header>
      {hasThumbnails && (
        <Thumbnails
          images={images}
          current={index}
          onChoose={(place) => {
            // Doesn't set the index itself: the scroll events do so on the way, and a jump from
            // the third picture to the first passes the second.
            const { current } = gallery
            current?.scrollTo({ left: place * current.clientWidth, behavior: 'smooth' })
          }}
        />
      )}
    </div>
  )
}

interface ThumbnailsProps {
  images: readonly string[]
  current: number
  onChoose: (place: number) => void
}

/**
 * The small pictures have no `alt`, since the button around each already has a name. Places count
 * from 0, the names that are read out from 1.
 */
function Thumbnails({ images, current, onChoose }: ThumbnailsProps) {
  const list = useRef<HTMLUListElement>(null)
  useEffect(() => {
    // `nearest` moves the list only as far as it takes to show the current picture, and not at all
    // if it is in view.
    list.current?.children[current]?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  }, [current])
  return (
    <ul
      ref={list}
      className="absolute inset-x-0 bottom-0 flex scroll-px-16 gap-16 overflow-x-auto p-16 pb-[max(16px,env(safe-area-inset-bottom))] [scrollbar-width:none]"
    >
      {images.map((url, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pictures don't change, and one may come twice
        <li key={place} className="shrink-0">
          <button
            type="button"
            aria-label={`Xem ảnh ${place + 1}`}
            aria-current={place === current}
            onClick={() => onChoose(place)}
            className={`block size-64 overflow-hidden rounded-4 border-2 ${place === current ? 'border-brand' : 'border-transparent'}`}
          >
            <ImageEx url={url} fit="cover" className="size-full" />
          </button>
        </li>
      ))}
    </ul>
  )
}

interface PhotoProps {
  url: string
  label: string
  /**
   * The whole viewer, not this picture: all photos share the one element.
   */
  page: RefObject<HTMLElement | null>
  onPulledAway: () => void
}

function Photo({ url, label, page, onPulledAway }: PhotoProps) {
  const place = useRef<HTMLDivElement>(null)
  // The hook gets the refs and not their elements, which don't exist yet during the first render.
  usePhotoGestures(place, page, onPulledAway)
  return (
    <div ref={place} className="size-full shrink-0 snap-center snap-always overflow-hidden">
      <div className="size-full *:size-full">
        <FadeScaleIn>
          <ImageEx url={url} alt={label} className="size-full" />
        </FadeScaleIn>
      </div>
    </div>
  )
}
