import { useState } from 'react'
import { BannerImage } from '@/common/ui/media/banner-image'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import { router } from '@/platform/navigation/router'

export interface Slide {
  picture: string | undefined
  title?: string | undefined
  /** Where a tap leads; nowhere when absent. */
  link: string | undefined
}

interface BannerSliderProps {
  slides: readonly Slide[]
  /** Width by height, until the first picture tells its own. */
  ratio: number
  /** Pixels that a slide is higher than its picture. */
  extraHeight?: number
  /** The pictures' margins. */
  inset?: string
  /** Marks the place of the slide that is shown. */
  hasDots?: boolean
}

/** Pictures that fill the width and, if there are several, turn by themselves. */
export function BannerSlider({
  slides,
  ratio: firstRatio,
  extraHeight = 0,
  inset = 'inset-0',
  hasDots = true,
}: BannerSliderProps) {
  const [index, setIndex] = useState(0)
  const [ratio, setRatio] = useState<number>()
  const draw = ({ picture = '', title, link }: Slide, isCopy = false) => (
    <button
      key={picture}
      type="button"
      {...(isCopy && { tabIndex: -1, 'aria-hidden': true })}
      className="relative block w-full"
      style={{ aspectRatio: ratio ?? firstRatio }}
      onClick={() => link && void router.show(link)}
    >
      <span className={`absolute ${inset}`}>
        <BannerImage
          url={picture}
          alt={title || 'Khuyến mãi'}
          onSizeResolved={({ width, height }) => setRatio((first) => first ?? width / (height + extraHeight))}
        />
      </span>
    </button>
  )
  return (
    <section aria-label="Khuyến mãi" className="relative">
      {slides.length === 1 ? (
        slides.map((slide) => draw(slide))
      ) : (
        <EndlessCarousel items={slides} share={1} turnAfter={4000} onIndexChange={setIndex}>
          {(slide, _, isCopy) => draw(slide, isCopy)}
        </EndlessCarousel>
      )}
      {hasDots && (
        <div className="absolute right-12 bottom-20 flex gap-4">
          {slides.map((_, place) => (
            <span
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot belongs to its place
              key={place}
              className={`size-6 rounded-full ${place === index ? 'bg-brand' : 'bg-white/80'}`}
            />
          ))}
        </div>
      )}
    </section>
  )
}
