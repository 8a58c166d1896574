/*
 * Draws the seat map of a coach: one scrollable view per deck, with a tab bar only if there are
 * several, and the service fee above them if there is one. The chosen seats and the tap handler
 * pass unchanged from CoachView through DeckView to each SeatView; nothing here remembers a
 * choice. The deck with number 1 also drives in when it appears, under a cover that shows the
 * steering wheel.
 */
import { useLayoutEffect, useRef } from 'react'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { decelerate } from '@/common/ui/kit/animated-size'
import { Scroller } from '@/common/ui/scroll/scroller'
import { wantsLessMotion } from '@/platform/device/less-motion'
import { formatCurrencyD, formatCurrencyK } from '@/platform/format/money'
import { type CoachSeat, type Deck, type SeatMap, seatKind } from '../seat-map'
import { SeatPicture, SteeringWheel } from './seat-pictures'

interface Seats {
  /**
   * Compared by identity, so these have to be the very objects from the map; an equal copy of a
   * seat would show as not chosen.
   */
  chosen: readonly CoachSeat[]
  /** Also gets the view of the seat. */
  onTap: (seat: CoachSeat, view: HTMLElement) => void
}

/** The decks of a coach, each on a tab. */
export function CoachView({ map: { decks, serviceFee }, ...seats }: Seats & { map: SeatMap }) {
  // Hooks must run on each render, so this stands before the early return and counts at least one
  // tab even when there are no decks.
  const tabs = useTabs(Math.max(decks.length, 1))
  if (decks.length === 0)
    return <p className="grow p-24 text-center text-14 text-muted">Chuyến xe này không còn chỗ để chọn</p>
  return (
    <>
      {decks.length > 1 && (
        <TabBar
          controller={tabs}
          label="Tầng"
          className="h-44 shrink-0 border-line border-b"
          tabClassName="text-14 text-muted aria-selected:font-medium aria-selected:text-brand"
          indicator={<span className="absolute inset-x-0 bottom-0 h-1 bg-brand" />}
        >
          {decks.map((_, place) => `Tầng ${place + 1}`)}
        </TabBar>
      )}
      {serviceFee > 0 && (
        <p className="shrink-0 px-16 pt-12 text-center text-12 text-utility-ink">
          Phí dịch vụ của nhà xe : <span className="text-success">{formatCurrencyD(serviceFee)}</span>/chuyến
        </p>
      )}
      <div className="min-h-0 grow">
        <TabBarViewClone controller={tabs}>
          {decks.map((deck, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: decks never change their places
            <Scroller key={place} className="@container">
              <div className="px-[clamp(24px,calc((100cqw-400px)*32/55+24px),56px)] py-16">
                <DeckView deck={deck} {...seats} />
              </div>
            </Scroller>
          ))}
        </TabBarViewClone>
      </div>
    </>
  )
}

function DeckView({ deck: { number, rows }, chosen, onTap }: Seats & { deck: Deck }) {
  const deck = useRef<HTMLDivElement>(null)
  const cover = useRef<HTMLDivElement>(null)
  // Goes by the number the deck carries, not by its place among the tabs.
  const isFirst = number === 1
  // A layout effect runs before the browser paints, so the deck isn't seen at rest for a moment
  // before it drives in. A deck without rows renders nothing, which leaves both refs null and
  // skips the drive.
  useLayoutEffect(() => {
    if (isFirst && deck.current && cover.current) driveIn(deck.current, cover.current)
  }, [isFirst])
  if (rows.length === 0) return null
  // More rows get less space: up to four rows keep the wide padding, six or more get the narrow
  // one, and exactly five get the narrow one only on screens up to 376px wide.
  const room = rows.length > 5 ? 'py-4' : rows.length === 5 ? 'py-24 max-[376px]:py-4' : 'py-24'
  return (
    <div ref={deck} className="relative rounded-t-[80px] rounded-b-20 bg-[#eeeeee80] px-16 py-32">
      {rows.map((row, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows never change their places
        <div key={place} className="flex items-end">
          {row.map((seat, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: gaps have nothing else
            <div key={place} className={`flex min-w-0 flex-1 justify-center px-4 ${room}`}>
              <SeatView seat={seat} isChosen={chosen.includes(seat)} onTap={onTap} />
            </div>
          ))}
        </div>
      ))}
      {isFirst && (
        <div
          ref={cover}
          className="pointer-events-none absolute inset-0 rounded-t-[80px] rounded-b-20 bg-[#eee] p-32 opacity-0"
        >
          <SteeringWheel />
        </div>
      )}
    </div>
  )
}

/** The deck comes from below like a coach, small and closed, then grows and opens. */
function driveIn(deck: HTMLElement, cover: HTMLElement): void {
  if (wantsLessMotion()) return
  // Shared by both animations, because their offsets have to meet: until 0.75, or 675 ms, the deck
  // rises at 0.6 of its size with the cover opaque; in the last 225 ms it grows while the cover
  // fades.
  const duration = 900
  deck.animate(
    [
      { transform: 'translateY(100%) scale(0.6)', easing: decelerate },
      { transform: 'scale(0.6)', offset: 0.75 },
      { transform: 'none' },
    ],
    { duration },
  )
  // Afterwards the cover falls back to its own opacity of 0, and as it takes no pointer events the
  // seats below can be tapped.
  cover.animate([{ opacity: 1 }, { opacity: 1, offset: 0.75 }, { opacity: 0 }], { duration })
}

interface SeatViewProps {
  seat: CoachSeat
  isChosen: boolean
  onTap: Seats['onTap']
}

function SeatView({ seat, isChosen, onTap }: SeatViewProps) {
  const { code, fare, isFree } = seat
  const kind = seatKind(seat)
  const size = kind === 'chair' || !kind ? 'aspect-square w-58' : 'aspect-45/70 w-45'
  // A place without a kind is a gap in the row; an empty box of a chair's size holds it open.
  if (!kind) return <span className={`max-w-full ${size}`} />
  // Without a fare it would be sold for nothing.
  if (!isFree || fare === undefined) {
    return (
      <span role="img" aria-label={`Ghế ${code}, đã bán`} className={`max-w-full ${size}`}>
        <SeatPicture kind={kind} look="taken" className="size-full" />
      </span>
    )
  }
  // The chosen picture lies over the free one and only changes its opacity, so a choice fades in
  // and out. The price on the seat is in thousands: a fare of 250000 goes to formatCurrencyK as
  // 250.
  return (
    <button
      type="button"
      aria-label={`Ghế ${code}, ${formatCurrencyD(fare)}`}
      aria-pressed={isChosen}
      onClick={({ currentTarget }) => onTap(seat, currentTarget)}
      className={`relative max-w-full transition-transform duration-70 active:scale-90 ${size}`}
    >
      <SeatPicture kind={kind} look="free" className="size-full" />
      <span className={`absolute inset-0 transition-opacity duration-200 ${isChosen ? '' : 'opacity-0'}`}>
        <SeatPicture kind={kind} look="chosen" className="size-full" />
      </span>
      <span
        className={`absolute inset-0 flex flex-col items-center justify-center whitespace-nowrap pb-4 text-12 leading-15 transition-colors duration-200 ${kind === 'chair' ? '' : 'pt-8'} ${isChosen ? 'text-white' : 'text-utility-ink'}`}
      >
        <b className="text-14">{code}</b>
        {formatCurrencyK(fare / 1000)}
      </span>
    </button>
  )
}
