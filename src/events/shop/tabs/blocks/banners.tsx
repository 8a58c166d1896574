/*
 * Shows a shop's banners, either one alone or several in a carousel with a row of pills below.
 * Both forms draw the same button, which opens the banner's target with the shop provided by the
 * surrounding tree. The carousel reports its index, and that state marks the pill in the same
 * place.
 */
import { useState } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import { useProvided } from '@/platform/state/provide'
import { openTarget } from '../../base/open-target'
import { Shop } from '../../base/shop'
import type { LinkTarget, ShopBlockOf } from '../../base/shop-blocks'

/**
 * The block is itself the link target, so it is passed on whole.
 */
export const SingleBanner = ({ block }: { block: ShopBlockOf<'single_banner'> }) => (
  <div className="px-16 py-8">
    <Banner image={block.image} title={block.title || 'Ưu đãi của Shop'} target={block} />
  </div>
)

/** Banners in a circle that turns by itself. */
export function SlideBanner({ block: { items, title } }: { block: ShopBlockOf<'slide_banner'> }) {
  const [shown, setShown] = useState(0)
  // Has to stay below `useState`, because hooks must run in the same order on every render, also
  // when the list becomes empty. A single banner is still shown, but it doesn't turn.
  if (items.length === 0) return null
  return (
    <section aria-label={title || 'Ưu đãi của Shop'} className="py-8">
      <EndlessCarousel
        items={items}
        share={1}
        turnAfter={items.length > 1 ? 4000 : undefined}
        onIndexChange={setShown}
      >
        {(item, place, isCopy) => (
          <div className="px-12">
            <Banner image={item.image} title={`Ưu đãi ${place + 1}`} target={item} isCopy={isCopy} />
          </div>
        )}
      </EndlessCarousel>
      <div aria-hidden="true" className="mx-auto mt-8 flex w-fit rounded-full bg-white">
        {items.map((_, place) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a pill is its place
            key={place}
            className={`h-6 w-16 rounded-full ${place === shown ? 'bg-brand-line' : ''}`}
          />
        ))}
      </div>
    </section>
  )
}

interface BannerProps {
  image: string
  title: string
  target: LinkTarget
  /**
   * Set for a repeated slide of the carousel, which leaves the tab order so that the keyboard
   * doesn't stop at the same banner twice.
   */
  isCopy?: boolean
}

/**
 * The image's alternative text is the button's only name, so `title` must not be empty. In the
 * carousel it is counted from 1: place 0 is called 'Ưu đãi 1'.
 */
function Banner({ image, title, target, isCopy = false }: BannerProps) {
  const shop = useProvided(Shop)
  return (
    <button
      type="button"
      tabIndex={isCopy ? -1 : 0}
      onClick={() => openTarget(shop, target)}
      className="block h-112 w-full overflow-hidden rounded-8 bg-white active:opacity-50"
    >
      <ImageEx url={image} alt={title} fit="cover" className="size-full" />
    </button>
  )
}
