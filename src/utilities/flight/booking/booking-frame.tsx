/*
 * Lays out a booking step: its content scrolls above a footer with the total and the button that
 * leads on. A tap on the total slides the price details up over the content. Whether they are open
 * is the frame's own state, which the backdrop, the back key, the total and the way on all change.
 */
import { type ReactNode, useState } from 'react'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Icon } from '@/common/ui/media/icon'
import { Scroller } from '@/common/ui/scroll/scroller'
import { formatCurrencyD } from '@/platform/format/money'
import { useBackHandler } from '@/platform/navigation/use-route'
import { amountsOf } from '../flight-amounts'
import { type FlightOrder, wayBackOf } from '../flight-order'
import { AmountDetail } from '../views/amount-detail'

interface BookingFrameProps {
  order: FlightOrder
  /** The way on. */
  label: string
  /** Without it there is none yet. */
  onNext: (() => void) | undefined
  children: ReactNode
}

/** A step of the booking, above the total and the button that leads on. */
export function BookingFrame({ order, label, onNext, children }: BookingFrameProps) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  // With the details open, going back closes them and answers true; otherwise it answers false.
  // `isOpen` is the value of this render, so it is still true after `close()`.
  useBackHandler(() => {
    if (isOpen) close()
    return isOpen
  })
  // The frame is a size container, so the footer's query measures the frame and not the window: at
  // a height of 480px or less the footer is hidden. The details stay mounted while closed so that
  // they can slide; `inert` then keeps focus and taps away from them.
  return (
    <div className="relative flex size-full flex-col overflow-clip [container-type:size]">
      <Scroller className="min-h-0 grow p-12">{children}</Scroller>
      {isOpen && (
        <button type="button" aria-label="Thu gọn" onClick={close} className="absolute inset-0 bg-black/51" />
      )}
      {/* With the keyboard there is no room for it. */}
      <div className="relative shrink-0 bg-white [@container(max-height:480px)]:hidden">
        <div className="pointer-events-none absolute inset-x-0 bottom-full overflow-clip pt-8">
          <div
            inert={!isOpen}
            className={`transition duration-400 ${isOpen ? 'pointer-events-auto' : 'invisible translate-y-full'}`}
          >
            <AmountDetail order={order} onClose={close} />
          </div>
        </div>
        <button
          type="button"
          aria-expanded={isOpen}
          onClick={() => setIsOpen(!isOpen)}
          className="flex w-full items-center gap-6 bg-white px-12 pt-16 pb-10 text-14 text-utility-ink"
        >
          <b>Tổng tiền</b>
          <Icon name="chevronDown" className={`size-12 ${isOpen ? '' : 'rotate-180'}`} />
          <b className="grow text-right text-16 text-utility-red">{formatCurrencyD(fareTotal(order))}</b>
        </button>
        <BottomButton
          label={label}
          onTap={
            onNext &&
            (() => {
              // Closed first, so that the details don't stand open when the buyer returns to this
              // step. Without `onNext` the button gets no `onTap` at all.
              close()
              onNext()
            })
          }
        />
      </div>
    </div>
  )
}

/** What the flights cost by their price details, with what was chosen to them. */
function fareTotal(order: FlightOrder): number {
  // The sum starts with the extras and adds the flights. A flight of 1.200.000, one back of
  // 1.000.000 and luggage of 200.000 make 2.400.000. A flight's own total counts only where its
  // price details have none, and a missing flight adds 0.
  const { luggage, insurance } = amountsOf(order)
  const flights = [order.departureFlight, wayBackOf(order)]
  return flights.reduce(
    (sum, flight) => sum + (flight?.priceDetail?.totalAmount ?? flight?.totalAmount ?? 0),
    luggage + insurance,
  )
}
