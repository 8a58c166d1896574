/*
 * Shows who won which product, day by day. A paged day list feeds DayTickets, and the lower half
 * of each ticket names the winners by phone number. A long list of winners starts folded, and each
 * ticket remembers for itself whether it is open, so opening one leaves the others alone.
 */
import { useState } from 'react'
import { BasePaymentMain } from '@/common/ui/frame/base-payment-main'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { ExpandingButton } from '@/common/ui/kit/expanding-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { fetchWinners, type Winners } from '../sale-api'
import { dayList } from './day-list'
import { DayTickets } from './day-tickets'
import { NothingHere } from './nothing-here'

/** Who has won what, day by day. */
export default function WinnersPage() {
  const days = useOwnBloc(() => dayList(fetchWinners))
  return (
    <BasePaymentMain type="withBar" title="Bảng vàng nhận thưởng">
      <PagedListView
        list={days}
        className="pt-24"
        empty={<NothingHere text="Danh sách trúng giải đang trống" />}
      >
        {(day) => <DayTickets day={day}>{(product) => <LuckyBuyers {...product} />}</DayTickets>}
      </PagedListView>
    </BasePaymentMain>
  )
}

/**
 * Fills two rows of the two-column grid. Four winners are shown without a button; with five, the
 * fifth waits behind it.
 */
const folded = 4

function LuckyBuyers({ winners }: Winners) {
  // When this is true, slice() gets undefined as its end and so returns all the winners.
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <div className="p-16 pt-12">
      <p className="mb-8">Khách hàng may mắn:</p>
      <ul className="grid grid-cols-2 gap-10">
        {winners.slice(0, isExpanded ? undefined : folded).map(({ phone }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: some win more than once
          <li key={place} className="flex items-center gap-8 font-bold">
            <ImageEx url="assets/event1k/no_winner.png" width={24} height={24} className="rounded-full" />
            {phone}
          </li>
        ))}
      </ul>
      {winners.length > folded && (
        <div className="mt-12">
          <ExpandingButton isExpanded={isExpanded} onTap={() => setIsExpanded(!isExpanded)} />
        </div>
      )}
    </div>
  )
}
