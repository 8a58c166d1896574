/*
 * Lets the browser do the sliding through scroll snapping and only follows along. The scroll
 * offset is the source of truth; the index in state is derived from it to feed the counter and to
 * notice a change of photo.
 */
import { useState } from 'react'
import { SmallBadgeLabel } from '@/common/ui/kit/badges'
import { FramedImage, ImageLoading } from '@/common/ui/kit/framed-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'

interface StationImageSliderProps {
  images: readonly string[]
  /**
   * Called once for each change of the nearest photo, not for each scroll event.
   */
  onSwiped: () => void
}

/** The photos of a station, one at a time. */
export function StationImageSlider({ images, onSwiped }: StationImageSliderProps) {
  const [index, setIndex] = useState(0)
  // Without photos a single empty page stands in, which draws the default picture and makes the
  // counter read 1/1 instead of 1/0.
  const pages = images.length > 0 ? images : ['']
  const follow = (slider: HTMLElement) => {
    // Rounding gives the nearest photo: at a width of 360, an offset of 170 is still index 0,
    // while 200 gives 0.56 and so index 1.
    const next = Math.round(slider.scrollLeft / slider.clientWidth)
    // Many scroll events arrive during one swipe; those that stay on the same photo end here, so
    // they are not reported as swipes.
    if (next === index) return
    setIndex(next)
    onSwiped()
  }
  return (
    <div className="relative shrink-0">
      <ul
        aria-label="Ảnh điểm nhận hàng"
        className="flex snap-x snap-mandatory overflow-x-auto overscroll-x-contain [scrollbar-width:none]"
        onScroll={({ currentTarget }) => follow(currentTarget)}
      >
        {pages.map((image, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo may come twice
          <li key={place} className="w-full shrink-0 snap-center snap-always">
            {image ? (
              <FramedImage ratio="ZvdsImage11" imageUrl={image} alt={`Ảnh ${place + 1}`} />
            ) : (
              <ImageLoading
                ratio="ZvdsImage11"
                placeholder={<ZVResourceImage image="image_default" width="100%" height="100%" />}
              />
            )}
          </li>
        ))}
      </ul>
      <span className="absolute right-16 bottom-16">
        <SmallBadgeLabel
          label={`${index + 1}/${pages.length}`}
          backgroundColor="rgb(15 30 41 / 60%)"
          textColor="white"
        />
      </span>
    </div>
  )
}
