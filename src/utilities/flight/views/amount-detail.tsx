/*
 * Lists the parts of a booking's total as rows of name and amount. The fares, luggage and
 * insurance come from `amountsOf`, while the service fee is added up here from the flights
 * themselves.
 */
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'
import { amountsOf } from '../flight-amounts'
import { type FlightOrder, wayBackOf } from '../flight-order'

/** What the total of a booking consists of, for the bar that shows it. The passengers are those of the search. */
export function AmountDetail({ order, onClose }: { order: FlightOrder; onClose: () => void }) {
  const { adult, child, infant } = order.search.passengers
  const { adultFare, childFare, infantFare, luggage, insurance } = amountsOf(order)
  // One fee for each flight, not multiplied by the passengers: 50,000 out and 30,000 back make
  // 80,000. A missing flight or fee adds 0.
  const serviceFee = [order.departureFlight, wayBackOf(order)].reduce(
    (sum, flight) => sum + (flight?.priceDetail?.serviceFee ?? 0),
    0,
  )
  // The third entry hides a row when false, and leaving it out means the row is shown. Two adults
  // at 1,200,000 read 2,400,000; with no children that row disappears, but the service fee stays
  // even at 0. The names serve as React keys, so they must differ.
  const rows: readonly [name: string, amount: number, isShown?: boolean][] = [
    [`Người lớn x ${adult}`, adultFare * adult],
    [`Trẻ em x ${child}`, childFare * child, child > 0],
    [`Em bé x ${infant}`, infantFare * infant, infant > 0],
    ['Hành lý ký gửi', luggage, luggage !== 0],
    ['Bảo hiểm', insurance, insurance !== 0],
    ['Phí dịch vụ', serviceFee],
  ]
  return (
    <section className="rounded-t-16 bg-white px-12 text-14 text-utility-ink shadow-[0_-2px_8px_rgb(0_0_0/10%)]">
      <header className="grid grid-cols-[34px_1fr_34px] items-center py-12">
        <button type="button" aria-label="Đóng" onClick={onClose} className="-m-6 p-6 text-muted">
          <Icon name="close" className="size-22" />
        </button>
        <h2 className="text-center font-bold">Chi tiết tổng tiền</h2>
      </header>
      <dl>
        {rows.map(
          ([name, amount, isShown = true]) =>
            isShown && (
              <div key={name} className="flex justify-between border-utility-line border-b py-10">
                <dt>{name}</dt>
                <dd>{formatCurrencyD(amount)}</dd>
              </div>
            ),
        )}
      </dl>
    </section>
  )
}
