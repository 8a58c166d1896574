/*
 * Draws the fetched banners: a shimmer during the first load, nothing when there are none or the
 * load failed, a still picture for a single one and a turning carousel for several. `Carousel`
 * also reports to analytics. A click is tracked each time, an impression once per position and
 * only while the section is in view. Both go through `track`, which shortens the banner's id.
 */
import { useRef, useState } from 'react'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { EndlessCarousel } from '@/common/ui/scroll/endless-carousel'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import { router } from '@/platform/navigation/router'
import type { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'
import type { Banner } from './home-api'

/** What shops near the buyer advertise; without any there is no gap. */
export function Banners({ banners }: { banners: Fetched<readonly Banner[]> }) {
  const { isLoading, answer } = useBloc(banners)
  // Checked before `isLoading`, so a good answer that is kept during a reload isn't replaced by
  // the shimmer. An empty list gives `false`, which React draws as nothing.
  if (answer?.ok) return answer.value.length > 0 && <Carousel banners={answer.value} />
  return (
    isLoading && (
      <div className="px-16 pt-12 pb-26">
        <ShimmerContainer className="aspect-3/1 rounded-4" color="#e0e0e0" highlightColor="#eeeeee" />
      </div>
    )
  )
}

function Carousel({ banners }: { banners: readonly Banner[] }) {
  const [index, setIndex] = useState(0)
  const section = useRef<HTMLElement>(null)
  // Kept in refs, as neither the visibility nor the set of logged positions changes what is drawn.
  const isSeen = useRef(false)
  const logged = useRef(new Set<number>())

  // A position is marked as logged only after the check that the section is seen. One that turns
  // up out of view is therefore not used up and counts when it comes round again.
  const log = (position: number) => {
    const banner = banners[position]
    if (!banner || !isSeen.current || logged.current.has(position)) return
    logged.current.add(position)
    track('widget_tavix_banner_impression', banner, position)
  }
  // Coming into view logs only a single banner; with several, `onIndexChange` does it.
  useVisibleShare(section, (share) => {
    isSeen.current = share > 0
    // A single one never comes round.
    if (banners.length === 1) log(0)
  })

  // The carousel may ask for a copy of a banner. It looks and reacts the same, but is kept from
  // the keyboard and from screen readers, which would otherwise meet the banner twice.
  const draw = (banner: Banner, position: number, isCopy = false) => (
    <button
      type="button"
      {...(isCopy && { tabIndex: -1, 'aria-hidden': true })}
      className="block aspect-3/1 w-full overflow-hidden rounded-8 bg-surface"
      onClick={() => {
        track('widget_tavix_banner_click', banner, position)
        router.showDelay(banner.link)
      }}
    >
      <ImageEx url={banner.picture} alt="Ưu đãi gần bạn" fit="cover" className="size-full" />
    </button>
  )
  const [only] = banners
  return (
    <section ref={section} aria-label="Ưu đãi gần bạn" className="px-12 pt-12 pb-8">
      {only && banners.length === 1 ? (
        <div className="px-4">{draw(only, 0)}</div>
      ) : (
        <EndlessCarousel
          items={banners}
          share={1}
          turnAfter={10_000}
          onIndexChange={(position) => {
            setIndex(position)
            log(position)
          }}
        >
          {draw}
        </EndlessCarousel>
      )}
      <div className="mx-auto mt-12 flex h-6 w-fit overflow-hidden rounded-8 bg-line" aria-hidden="true">
        {banners.map((_, place) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a mark belongs to its place
            key={place}
            className={`w-16 rounded-8 ${place === index ? 'bg-brand-line' : ''}`}
          />
        ))}
      </div>
    </section>
  )
}

/** The analytics platform takes no longer texts. */
const longest = 100

/**
 * The second `banner_id` overrides the one from `about`: an id of 130 characters is sent as its
 * first 100.
 */
function track(event: string, { id, shopId, startDate, endDate }: Banner, position: number) {
  const about = { banner_id: id, position, shop_id: shopId, start_date: startDate, end_date: endDate }
  trackingFirebaseEvent(event, { ...about, banner_id: id.slice(0, longest) })
}
