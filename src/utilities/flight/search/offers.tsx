/*
 * Loads the offers once the section is mounted and shows them as a strip of cards. Each card hands
 * its own offer to the parent when tapped; no search is started here. Until there is something to
 * show, the section takes up no room.
 */
import { useEffect } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { CalendarDay } from '@/platform/format/calendar-day'
import { dateText } from '@/platform/format/date-texts'
import { formatCurrencyK } from '@/platform/format/money'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { PromotionElement } from '../flight-promotion'
import { getHotFlight } from '../hot-flights-api'

/** Flights at low fares, each of which a tap searches for. */
export function Offers({ onTap }: { onTap: (offer: PromotionElement) => void }) {
  const offers = useOwnBloc(() => new Fetched(getHotFlight))
  // The void keeps the promise from being returned, as React takes what an effect returns for its
  // cleanup.
  useEffect(() => void offers.load(), [offers])
  const { answer } = useBloc(offers)
  // Waiting and failure look alike here: nothing is drawn, and no error is told.
  if (!answer?.ok) return null
  const { isActive, title, warning, promotions = [] } = answer.value
  // An answer can also switch the section off, even when it brings offers.
  if (!isActive || promotions.length === 0) return null
  return (
    <section className="pt-24">
      {title && <h2 className="px-16 font-bold text-16 text-ink">{title}</h2>}
      {warning && <p className="px-16 pt-2 text-12 text-muted">{warning}</p>}
      <ScrollStrip label={title ?? 'Vé rẻ'} hasThumb={false} className="flex gap-8 px-16 pt-12">
        {promotions.map((offer, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: offers may lack an id
          <li key={place}>
            <Offer offer={offer} onTap={() => onTap(offer)} />
          </li>
        ))}
      </ScrollStrip>
    </section>
  )
}

function Offer({ offer, onTap }: { offer: PromotionElement; onTap: () => void }) {
  const { departureDate } = offer
  // An empty short name gives way to the full one too, which ?? would not do.
  const from = offer.fromLocationShortName || offer.fromLocationName
  const to = offer.toLocationShortName || offer.toLocationName
  // The price is passed on in thousands: 299,000 becomes 299, and a missing one 0. An offer
  // without a date skips the conversion to a calendar day.
  return (
    <BouncingButton
      scaleFactor={0.9}
      onPressed={onTap}
      className="relative h-107 w-160 overflow-hidden rounded-8 text-left text-12 text-white"
    >
      <ImageEx url={offer.appBanner} fit="fill" className="absolute inset-0 size-full" />
      <span className="absolute inset-x-0 bottom-0 bg-linear-to-t from-black/70 to-black/10 px-8 pt-16 pb-8">
        <b className="block truncate">
          {from} - {to}
        </b>
        <span className="mt-2 block">{dateText(departureDate && CalendarDay.inVietnam(departureDate))}</span>
      </span>
      <span className="absolute -top-10 -right-5 h-54 w-55 rounded-full bg-error pt-14 text-center text-10">
        Chỉ từ
        <b className="block text-12">{formatCurrencyK((offer.basePrice ?? 0) / 1000)}</b>
      </span>
    </BouncingButton>
  )
}
