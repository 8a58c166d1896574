/*
 * Shows pictures in a row that turns by itself every three seconds and can also be swiped. The
 * timer and the buyer's finger both move the same row, and the row reports its position back. That
 * report sets the marks below and tells the timer where to go on.
 */
import { useEffect, useRef, useState } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { PagedRow } from '@/common/ui/scroll/paged-row'
import { wantsLessMotion } from '@/platform/device/less-motion'
import type { ImageItem } from '../../base/blocks/image-item'
import { useEventPageState } from '../../base/page/use-event-page'
import { SlidePicture } from './slide-picture'

/** One picture at a time. The last one stays for twice as long. */
export function SingleSlider({ images }: { images: readonly ImageItem[] }) {
  const row = useRef<HTMLUListElement>(null)
  const [shown, setShown] = useState(0)
  // The place the timer goes to next. A ref, so that changing it neither renders nor restarts the
  // timer.
  const next = useRef(1)
  const themeColor = hexToColor(useEventPageState(({ content }) => content?.info.themeColor))
  const [first] = images
  // The first picture's size shapes all the places, so without it nothing is shown and no timer
  // runs.
  const isEmpty = !first?.width || !first.height

  useEffect(() => {
    if (isEmpty || wantsLessMotion()) return
    const timer = setInterval(() => {
      const element = row.current
      if (!element) return
      // With three pictures the ticks go to 1, then 2. At 3 there is nothing to scroll to: that
      // tick only sets 0, and the following one returns to the start. So the last picture stays
      // for six seconds.
      if (next.current < images.length)
        element.scrollTo({ left: next.current * element.clientWidth, behavior: 'smooth' })
      next.current = next.current < images.length ? next.current + 1 : 0
    }, 3000)
    return () => clearInterval(timer)
  }, [images.length, isEmpty])

  if (isEmpty) return null
  const moved = (position: number) => {
    const place = Math.round(position)
    // Positions come in fractions while the row moves; only a new rounded place counts. After a
    // swipe to place 2 the timer goes on with 3.
    if (place === shown) return
    setShown(place)
    next.current = place + 1
  }
  return (
    <div className="pb-16">
      <PagedRow ref={row} onMoved={moved}>
        {images.map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may come twice
          <div key={place} style={{ aspectRatio: `${first.width} / ${first.height}` }}>
            <SlidePicture item={item} fit="fill" />
          </div>
        ))}
      </PagedRow>
      <div className="mt-14 flex justify-center gap-10" aria-hidden="true">
        {images.map((_, place) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            key={place}
            className={`h-4 rounded-4 ${place === shown ? 'w-54' : 'w-31'}`}
            style={{ background: place === shown ? themeColor : 'rgb(0 0 0 / 10%)' }}
          />
        ))}
      </div>
    </div>
  )
}
