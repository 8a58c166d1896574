import { Fragment, type ReactNode } from 'react'
import { DashedLineDivider } from '@/common/ui/media/dividers'
import { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { formatCurrencyD, normalizePrice } from '@/platform/format/money'
import { seatLabel } from '../seat'
import type { Train } from '../train'
import { passengerAmount } from '../train-amounts'
import type { FilledTrainOrder, PassengerSeat, TrainPassenger } from '../train-order'
import { TrainRow } from '../train-row'
import { WayStrip } from '../way-strip'

/** The trains, what each passenger pays for, and who books. */
export function OrderSummary({ order }: { order: FilledTrainOrder }) {
  const { departure, return: wayBack, passengers, contact } = order
  const contactRows: readonly Row[] = [
    ['Người liên hệ', contact.name],
    ['Số điện thoại', contact.phone],
    ['Email', contact.email],
    ['CMND/Thẻ căn cước/\nHộ chiếu/GPLX', contact.idNumber],
  ]
  return (
    <div className="flex flex-col gap-8 text-14 text-utility-ink">
      <Card title="Thông tin chuyến tàu">
        <TrainLine train={departure.train} />
        {wayBack && <TrainLine train={wayBack.train} isReturn />}
        <div className="flex flex-col gap-12 p-12">
          {passengers.map((passenger, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they stay as they are
            <PassengerAmounts key={place} passenger={passenger} />
          ))}
        </div>
      </Card>
      <Card title="Thông tin người đặt vé">
        <div className="px-16 pb-4">
          <Rows rows={contactRows} />
        </div>
      </Card>
    </div>
  )
}

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <section aria-label={title} className="bg-white">
    <h2 className="p-16 pb-12 font-bold">{title}</h2>
    {children}
  </section>
)

const TrainLine = ({ train, isReturn = false }: { train: Train; isReturn?: boolean }) => (
  <>
    <WayStrip
      isReturn={isReturn}
      aside={weekdayAndDate(train.departure && CalendarDay.inVietnam(train.departure), ', ')}
    >
      {isReturn ? 'Chiều về' : 'Chiều đi'}
    </WayStrip>
    <TrainRow train={train} />
  </>
)

function PassengerAmounts({ passenger }: { passenger: TrainPassenger }) {
  const { name, idNumber, birthday, type, departure, return: wayBack } = passenger
  const { typeDiscount, total } = passengerAmount(passenger)
  const percent = 100 - (type?.share ?? 100)
  const rows: readonly Row[] = [
    ...(percent >= 1 ? off(`${type?.name ?? ''} (Giảm ${percent}%)`, typeDiscount) : []),
    ...off('Chính sách khuyến mãi chiều đi', departure.promotion?.fare?.discount),
    ...off('Chính sách khuyến mãi chiều về', wayBack?.promotion?.fare?.discount),
    ...above0('Phí bảo hiểm chiều đi', departure.seat.insurance),
    ...above0('Phí bảo hiểm chiều về', wayBack?.seat.insurance),
  ]
  return (
    <section aria-label={name} className="rounded-4 bg-surface px-12 pb-12 text-12">
      <h3 className="py-12 font-bold text-14 wrap-anywhere">
        {name} ({[idNumber, birthday].filter(Boolean).join(' - ')})
      </h3>
      <SeatLine seat={departure} way="Chiều đi" />
      {wayBack && (
        <>
          <DashedLineDivider />
          <SeatLine seat={wayBack} way="Chiều về" />
        </>
      )}
      {rows.length > 0 && <DashedLineDivider />}
      <Rows rows={rows} />
      <p className="flex justify-between border-line-strong border-t pt-12 text-14">
        Thành tiền <b>{money(total)}</b>
      </p>
    </section>
  )
}

const SeatLine = ({ seat, way }: { seat: PassengerSeat; way: string }) => (
  <div className="flex items-center justify-between gap-16 py-8">
    <p>
      <b className="block">{way}</b>
      {seatLabel(seat)} ({seat.description})
    </p>
    <b>{money(seat.seat.price)}</b>
  </div>
)

type Row = readonly [name: string, value: string]

const Rows = ({ rows }: { rows: readonly Row[] }) => (
  <dl>
    {rows.map(([name, value], place) => (
      <Fragment key={name}>
        {place > 0 && <DashedLineDivider />}
        <div className="flex justify-between gap-16 py-8">
          <dt className="whitespace-pre-line">{name}</dt>
          <dd className="min-w-0 text-right wrap-anywhere">{value}</dd>
        </div>
      </Fragment>
    ))}
  </dl>
)

const above0 = (name: string, thousands = 0): readonly Row[] =>
  thousands > 0 ? [[name, money(thousands)]] : []

const off = (name: string, thousands = 0): readonly Row[] =>
  thousands > 0 ? [[name, `- ${money(thousands)}`]] : []

const money = (thousands: number) => formatCurrencyD(normalizePrice(thousands))
