/*
 * Shows the deals of a `FlashSale` in a strip that scrolls sideways, under a header that knows
 * when they end. When the time is up, the countdown or the silent `Wait` calls `sale.next()`. That
 * sets the state to `loading`, so the strip gives way to a placeholder until the next deals arrive
 * with a new `since`. A tap on a tile opens the product in the app.
 */
import { PlainCountdown } from '@/common/ui/countdown/plain-countdown'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { FramedImage } from '@/common/ui/kit/framed-image'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { openInApp } from '../../base/open-in-app'
import type { Deal } from '../home-api'
import { ShopCardLoading } from '../shop-card-loading'
import type { FlashSale } from './flash-sale'

/** The flash deals with the time that is left for them. Fewer than three aren't worth the place. */
export function FlashSaleStrip({ sale }: { sale: FlashSale }) {
  const state = useBloc(sale)
  if (state.status === 'loading') return <ShopCardLoading />
  // With nothing drawn, no countdown runs either, so `next` isn't called from here: after a
  // failure or with two deals, the strip returns only when the sale is refreshed from outside.
  if (state.status === 'failed' || state.deals.products.length < 3) return null
  // `since` is the key of both timers below. Deals that are refreshed in place may bring the same
  // wait, say 90 seconds again, and only the new key makes the countdown start over.
  const { deals, since } = state
  const next = () => void sale.next()

  return (
    <section
      aria-label="Flash sale"
      className="mx-16 mt-8 h-224 rounded-8 bg-linear-to-r from-[#ee2624] to-[#ee6c0e] px-8"
    >
      <header className="flex h-48 items-center gap-8">
        <h2 className="flex items-center gap-4 text-16 font-bold text-white italic">
          <svg viewBox="0 0 24 24" className="size-20 fill-[#ffe14d]" aria-hidden="true">
            <path d="M14 1L4 14h7l-1 9L20 10h-7z" />
          </svg>
          FLASH SALE
        </h2>
        {deals.waitTime > 0 ? (
          <div>
            <PlainCountdown
              key={since}
              type="coin"
              time={deals.waitTime}
              textColor="#FFFFFF"
              backgroundColor="#27343E"
              onEnd={next}
            />
          </div>
        ) : (
          <Wait key={since} until={since + minute} onEnd={next} />
        )}
      </header>
      <ScrollStrip label="Sản phẩm flash sale" hasThumb={false} className="-mr-8 flex h-164 gap-8 pr-8">
        {deals.products.map((deal) => (
          <li key={deal.id} className="shrink-0">
            <DealTile deal={deal} />
          </li>
        ))}
      </ScrollStrip>
    </section>
  )
}

/** Nobody knows when the next deals begin: they are asked for now and then, and there is no clock. */
function Wait({ until, onEnd }: { until: number; onEnd: () => void }) {
  // Takes the moment of the end, not a duration: deals that came at `since` without a time are
  // replaced at `since` + 60,000 ms. The hook is there for its `onEnd` alone.
  useCountdown(until, onEnd)
  return null
}

const minute = 60_000

/**
 * The old price and the percentage appear only where the two prices differ. The percentage is the
 * deal's own, rounded and not worked out from the prices: 33.4 is shown as -33%. Taps go through
 * `openInApp`, whose throttle is shared, so a quick tap on a second tile does nothing either.
 */
const DealTile = ({ deal }: { deal: Deal }) => (
  <button
    type="button"
    onClick={() => openInApp(deal.url)}
    className="relative flex h-full w-105 flex-col overflow-hidden rounded-8 bg-white text-left"
  >
    <FramedImage ratio="ZvdsImage11" imageUrl={deal.image} alt={deal.name} />
    {deal.hasVideo && (
      <svg viewBox="0 0 40 40" className="absolute top-34 left-34 size-36" role="img" aria-label="Có video">
        <circle cx="20" cy="20" r="16" className="fill-ink/50" />
        <path d="M16 13l11 7-11 7z" fill="white" />
      </svg>
    )}
    {deal.distance && (
      <span className="absolute top-5 right-5 rounded-8 bg-white px-6 py-2 text-10 font-medium text-muted shadow-sm">
        {deal.distance}
      </span>
    )}
    {deal.banners[0]?.image && (
      <ImageEx url={deal.banners[0].image} width={55} height={16} className="absolute top-89 left-0" />
    )}
    <span className="mt-8 flex w-fit max-w-full px-8 font-bold text-brand">
      <ScaledToFit>{formatCurrencyD(deal.finalPrice)}</ScaledToFit>
    </span>
    {deal.price !== deal.finalPrice && (
      <span className="mt-2 flex gap-2 px-8 text-11 whitespace-nowrap">
        <s className="truncate text-muted">{formatCurrencyD(deal.price)}</s>
        <span className="text-brand">-{Math.round(deal.promotionPercent)}%</span>
      </span>
    )}
  </button>
)
