import { useLayoutEffect, useRef, useState } from 'react'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import type { ImageItem } from '../../base/blocks/image-item'
import { SlidePicture } from './slide-picture'

/** An endless row whose middle picture is the largest. */
export function FocusSlider({ images }: { images: readonly ImageItem[] }) {
  const view = useRef<HTMLDivElement>(null)
  const [middle, setMiddle] = useState(0)
  const [first] = images

  // Turning brings new pictures in at the sides.
  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useLayoutEffect(() => {
    if (view.current) enlargeMiddle(view.current)
  }, [middle])

  if (!first?.width || !first.height) return null
  return (
    <div ref={view} onScrollCapture={({ currentTarget }) => enlargeMiddle(currentTarget)}>
      <EndlessCarousel items={images} share={0.75} turnAfter={4000} onIndexChange={setMiddle}>
        {(item, _, isCopy) => (
          // As high as three quarters of the first picture at the screen's width.
          <div className="px-6" style={{ aspectRatio: `${first.width} / ${first.height}` }}>
            <SlidePicture item={item} fit="contain" isCopy={isCopy} />
          </div>
        )}
      </EndlessCarousel>
    </div>
  )
}

/** Follows the finger, past React. */
function enlargeMiddle(view: HTMLElement): void {
  const { left, width } = view.getBoundingClientRect()
  for (const slide of view.querySelectorAll('li')) {
    const place = slide.getBoundingClientRect()
    const distance = Math.abs(place.left + place.width / 2 - left - width / 2) / place.width
    const content = slide.firstElementChild
    if (content instanceof HTMLElement) content.style.scale = String(Math.max(1 - 0.13 * distance, 0.5))
  }
}
