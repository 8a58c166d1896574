/*
 * Shows banners in a row that snaps from one to the next and turns by itself every four seconds.
 * The scroll position leads: a turn only scrolls the row, and once scrolling has come to rest the
 * index is worked out from where the row stands. A new index then reports an impression, moves the
 * indicator and starts the four seconds afresh. A tap on a banner is tracked and opens its link.
 */
import { useEffect, useRef, useState } from 'react'
import { isZenDeskUrl } from '@/common/help/read-article-id'
import { showZenDeskScreen } from '@/common/help/zen-desk-screen'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackBanner } from '@/grocery/base/tracking/referral-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { appInFront } from '@/platform/navigation/use-route'
import { debounced } from '@/platform/time/debounce'
import type { BannerItem } from './banner-item'

interface BannerCarouselProps {
  /** As analytics calls it. */
  pageId: string
  banners: readonly BannerItem[]
}

/** Banners as wide as the page, one after the other. */
export function BannerCarousel({ pageId, banners }: BannerCarouselProps) {
  const row = useRef<HTMLUListElement>(null)
  const [index, setIndex] = useState(0)
  // A ref, since a touch has to hold back the timer without rendering anew.
  const isTouched = useRef(false)
  const count = banners.length

  useEffect(() => {
    // Runs for the first banner at once, then only when the index changes; settling on the same
    // banner again isn't counted.
    trackBanner('og_banner_widget_ref_impression', { pageId, position: index })
  }, [pageId, index])

  // Each banner has its full time, also one that the buyer has turned to.
  useEffect(() => {
    if (count < 2 || wantsLessMotion()) return
    const turn = () => {
      const element = row.current
      // A skipped turn isn't made up for: the timer goes on and tries again four seconds later.
      if (!element || isTouched.current || !appInFront.state) return
      // The remainder leads from the last banner to the first: with 3 banners and index 2, (2 + 1)
      // % 3 = 0 scrolls to the left edge.
      element.scrollTo({ left: ((index + 1) % count) * element.clientWidth, behavior: 'smooth' })
    }
    const timer = setInterval(turn, 4000)
    return () => clearInterval(timer)
  }, [index, count])

  // The debounced function keeps the settle of the first render for good, so this may read only
  // what stays the same between renders, as the ref and setIndex do.
  const settle = () => {
    const element = row.current
    // Rounds to the nearest banner: 400 px in a row 360 px wide gives 1. A row without width would
    // divide by zero and is left out.
    if (element && element.clientWidth > 0) setIndex(Math.round(element.scrollLeft / element.clientWidth))
  }
  // Web views of iOS don't tell when scrolling has ended.
  const [scrolled] = useState(() => debounced(settle, 100))

  return (
    <section aria-label="Ưu đãi giới thiệu bạn" className="m-16 flex flex-col items-center gap-8">
      <ul
        ref={row}
        onScroll={scrolled}
        onTouchStart={() => {
          isTouched.current = true
        }}
        onTouchEnd={() => {
          isTouched.current = false
        }}
        onTouchCancel={() => {
          isTouched.current = false
        }}
        className="flex w-full snap-x snap-mandatory overflow-x-auto rounded-8 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        {banners.map((banner, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: banners never change their places
          <li key={place} className="w-full shrink-0 snap-center snap-always">
            <button
              type="button"
              aria-label={`Ưu đãi ${place + 1}`}
              onClick={() => open(banner, { pageId, position: place })}
              className="block w-full"
            >
              <GroceryPicture url={banner.imageUrl} fit="cover" className="aspect-7/3 w-full rounded-8" />
            </button>
          </li>
        ))}
      </ul>
      {count > 1 && <IndicatorBanner count={count} index={index} />}
    </section>
  )
}

function open({ deeplink }: BannerItem, place: { pageId: string; position: number }): void {
  // A banner without a link is neither tracked nor opened.
  if (deeplink === '') return
  trackBanner('og_banner_widget_ref_click', place)
  // A path alone would be taken for an article, too.
  const isArticle = /^https?:/i.test(deeplink) && isZenDeskUrl(deeplink)
  void (isArticle ? showZenDeskScreen(deeplink) : goToUrl(deeplink))
}

/**
 * Each banner has 16 px of the track: with 3 banners it is 48 px wide, and index 2 moves the mark
 * by 32 px.
 */
const IndicatorBanner = ({ count, index }: { count: number; index: number }) => (
  <div className="h-6 rounded-4 bg-line" style={{ width: count * 16 }}>
    <div
      className="h-full w-16 rounded-4 bg-brand-line transition-transform duration-200"
      style={{ transform: `translateX(${index * 16}px)` }}
    />
  </div>
)
