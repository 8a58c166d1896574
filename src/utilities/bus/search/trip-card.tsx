import { BaseCard } from '@/common/ui/kit/base-card'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { isNotEmpty } from '@/platform/format/empty'
import { formatCurrencyD } from '@/platform/format/money'
import { hoursAndMinutes, hoursText } from '@/platform/format/time-texts'
import { decimalText } from '@/platform/json/text-form'
import { BaseTopupBottomSheet } from '../../base/pickers/base-topup-bottom-sheet'
import { openPage } from '../../base/utility-pages'
import { type BusTrip, chargedFare, type Fare } from '../bus-trip'
import { NoticeSign, Star } from './signs'

/** A trip in the list: the operator, when and where it goes, what is free and what it costs. */
export function TripCard({ trip, onTap }: { trip: BusTrip; onTap: () => void }) {
  const { company, route, notice } = trip
  const { schedule } = route
  const { overall, comments = 0 } = company.ratings
  const stations = [route.from.name, route.to.name].filter(isNotEmpty).join(' → ')
  return (
    <BaseCard
      radius={8}
      hasShadow={false}
      className="relative mb-16 transition-transform duration-70 has-[>div>div>.tap:active]:scale-95"
    >
      {/* The whole card is tapped; what lies on it has taps of its own. */}
      <button
        type="button"
        aria-label={`${company.name ?? ''}, ${hoursAndMinutes(schedule.departure?.toLocal())}, ${stations}`}
        onClick={onTap}
        className="tap absolute inset-0 rounded-8"
      />
      <div className="pointer-events-none relative text-14 text-utility-ink">
        <div className="flex items-start justify-between gap-8 px-16 py-10">
          <div className="min-w-0">
            <p className="line-clamp-2 font-bold">{company.name}</p>
            <p className="mt-1 line-clamp-2 text-12 text-muted">{schedule.vehicleType}</p>
          </div>
          {overall !== undefined && (
            <p className="flex shrink-0 items-center gap-2">
              <Star />
              {decimalText(overall)} ({comments})
            </p>
          )}
        </div>
        <hr className="h-1 border-0 bg-line" />
        <div className="grid grid-cols-[1fr_auto] grid-rows-[auto_1fr] gap-x-16 px-16 pt-14">
          <div className="flex items-center gap-10 max-[321px]:col-span-2">
            <Time at={schedule.departure} />
            <Duration minutes={route.duration} />
            <Time at={schedule.arrival} />
          </div>
          <div className="row-span-2 pt-4 text-right max-[321px]:order-1 max-[321px]:row-span-1">
            {schedule.freeSeats !== undefined && <p className="mb-4">Còn {schedule.freeSeats} chỗ trống</p>}
            <FareText fare={schedule.fare} />
          </div>
          <p className="mt-6 line-clamp-2 self-start text-12 leading-17">{stations}</p>
        </div>
        {notice ? <Notice {...notice} /> : <div className="h-8" />}
        {route.detail && <p className="mx-14 my-4 text-11 text-muted italic">{route.detail}</p>}
        <button
          type="button"
          onClick={() =>
            void openPage('busOperator', {
              companyId: company.id,
              seatTemplateId: schedule.seatTemplateId,
              tripCode: schedule.tripCode,
            })
          }
          className="pointer-events-auto block px-16 pt-6 pb-14 text-info active:opacity-60"
        >
          Xem chi tiết
        </button>
      </div>
    </BaseCard>
  )
}

const Time = ({ at }: { at: BusTrip['route']['schedule']['departure'] }) => (
  <span className="font-bold text-18">{hoursAndMinutes(at?.toLocal())}</span>
)

/** Stands on a line between two dots. */
const Duration = ({ minutes = 0 }: { minutes: number | undefined }) => (
  <span className="relative min-w-0 grow border-faint border-b text-center text-11 text-muted before:absolute before:-bottom-3 before:-left-2 before:size-5 before:rounded-full before:bg-line-strong after:absolute after:-right-2 after:-bottom-3 after:size-5 after:rounded-full after:bg-line-strong">
    <span className="block truncate pb-1">{hoursText(minutes)}</span>
  </span>
)

export function FareText({ fare }: { fare: Fare }) {
  const { original, discount = -1, max = 0 } = fare
  if (original === undefined) return null
  return (
    <>
      {discount !== -1 && <s className="mb-4 block text-12 text-muted">{formatCurrencyD(original)}</s>}
      <p className="font-bold text-16 text-primary">
        {original < max && <span className="font-normal text-14 text-muted">Từ </span>}
        {formatCurrencyD(chargedFare(fare))}
      </p>
    </>
  )
}

function Notice({ label = '', content = '' }: { label?: string; content?: string }) {
  const line = (
    <span className="flex items-start gap-4 text-left text-12 text-success">
      <NoticeSign />
      {label}
    </span>
  )
  const open = () =>
    void showSheet(
      <BaseTopupBottomSheet title="Thông báo">
        <div className="min-h-[33vh] p-16 pb-[calc(16px+env(safe-area-inset-bottom))] text-14 text-utility-ink">
          <h3 className="mb-8 font-bold text-16">{label}</h3>
          <p className="whitespace-pre-line">{content}</p>
        </div>
      </BaseTopupBottomSheet>,
    )
  return (
    <div className="mx-16 mt-6">
      <BouncingButton
        scaleFactor={0.9}
        onPressed={content ? open : undefined}
        className="pointer-events-auto block"
      >
        {line}
      </BouncingButton>
    </div>
  )
}
