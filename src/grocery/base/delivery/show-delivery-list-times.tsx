import { Icon } from '@/common/ui/media/icon'
import { useClose } from '@/platform/navigation/use-route'
import { SheetHeading } from '../ui/sheet-heading'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import type { StationDeliveryTimeEntity } from './station-delivery-time-entity'

type Times = readonly StationDeliveryTimeEntity[]

/** Lets the buyer choose another day; nothing when the present one stays. */
export const showDeliveryListTimes = (times: Times) =>
  showOGBottomSheet<StationDeliveryTimeEntity>(<StationDeliveryListTimes times={times} />, {
    label: title,
  })

const title = 'Chọn ngày nhận hàng'

function StationDeliveryListTimes({ times }: { times: Times }) {
  const close = useClose<StationDeliveryTimeEntity>()
  return (
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title={title} showBottomBorder />
      <ul className="flex min-h-0 flex-col gap-12 overflow-y-auto overscroll-contain p-16">
        {times.map((time) => (
          <li key={time.deliveryTimestamp} className="shrink-0 font-bold">
            <Time time={time} onTap={() => close(time)} />
          </li>
        ))}
      </ul>
    </section>
  )
}

function Time({ time, onTap }: { time: StationDeliveryTimeEntity; onTap: () => void }) {
  const { deliveryTimeText, isOffDay, isSelected, messageOff } = time
  const row = 'flex h-40 w-full items-center gap-8 rounded-4 px-8 text-left'
  if (isOffDay)
    return (
      <p data-testid="disable_delivery_time_label" className={`${row} bg-surface text-[#f1893e]`}>
        <span className="min-w-0 grow truncate">{deliveryTimeText}</span>
        {messageOff && (
          <span className="truncate rounded-full bg-line px-12 leading-24 font-normal">{messageOff}</span>
        )}
      </p>
    )
  if (isSelected)
    return (
      <p
        data-testid="selected_delivery_time_label"
        aria-current="true"
        className={`${row} border-2 border-info text-body`}
      >
        <span className="min-w-0 grow truncate">{deliveryTimeText}</span>
        <Icon name="check" className="size-24 text-brand" />
      </p>
    )
  return (
    <button
      type="button"
      data-testid="active_delivery_time_label"
      onClick={onTap}
      className={`${row} border border-line-strong text-body`}
    >
      <span className="truncate">{deliveryTimeText}</span>
    </button>
  )
}
