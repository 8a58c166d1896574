/*
 * Lets the buyer pick a delivery time from a sheet and settles which time counts as chosen. The
 * same lookup serves the sheet and the carrier section, so both mark the same one. A tap writes
 * the id into the shipping part of the shared checkout model and closes the sheet, without waiting
 * for any request.
 */
import { checkout } from '@/checkout/base/checkout-session'
import { SheetHeader } from '@/checkout/base/sheet-header'
import type { DeliveryTime } from '@/checkout/base/shipping'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'

/** The buyer's time, or the service's proposal while they have chosen none. */
export const chosenDeliveryTime = (times: readonly DeliveryTime[], chosenId = 0): DeliveryTime | undefined =>
  times.findLast(({ id, isSelected }) => (chosenId > 0 ? id === chosenId : isSelected))

/** Lets the buyer say when the order should come. */
export const showDeliveryTimes = (times: readonly DeliveryTime[]) =>
  showSheet(<DeliveryTimes times={times} />, { label: title })

/**
 * Declared below its first use, which works because showDeliveryTimes reads it only when called,
 * after the module has run.
 */
const title = 'Chọn thời gian muốn nhận hàng'

function DeliveryTimes({ times }: { times: readonly DeliveryTime[] }) {
  // The list is fixed when the sheet opens, but the id is read live. With times 1 and 2, of which
  // 2 is preselected, an id of 1 gives time 1 and an id of 0 or none gives time 2; an id not in
  // the list marks nothing.
  const chosen = chosenDeliveryTime(times, useBloc(checkout).model?.shipping?.deliveryTimeId)
  const close = useClose()
  return (
    <div className="flex min-h-0 flex-col px-16 pb-16">
      <SheetHeader title={title} />
      <ul className="min-h-0 divide-y divide-line overflow-y-auto">
        {times.map((time) => (
          <li key={time.id}>
            <button
              type="button"
              aria-pressed={time === chosen}
              onClick={() => {
                // The update is synchronous, so the sheet can close right after it.
                chooseDeliveryTime(time.id)
                close()
              }}
              className="flex w-full gap-8 py-16 text-left"
            >
              <Icon
                name={time === chosen ? 'radioOn' : 'radioOff'}
                className={`size-24 ${time === chosen ? 'text-brand' : 'text-faint'}`}
              />
              <span>
                <b>{time.title}</b>
                <HtmlView html={time.subTitle} className="text-12 text-muted" />
              </span>
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}

/** It changes no price, and so travels with the next request. */
const chooseDeliveryTime = (deliveryTimeId: number): void =>
  checkout.update((state) => {
    // Without shipping there is nowhere to keep the id, and the same state is handed back.
    // Otherwise each level down to shipping is copied, and the old state stays as it was.
    const { model } = state
    if (!model?.shipping) return state
    return { ...state, model: { ...model, shipping: { ...model.shipping, deliveryTimeId } } }
  })
