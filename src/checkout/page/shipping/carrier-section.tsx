/*
 * Shows the carriers as a row that scrolls sideways, and below it the delivery time of the chosen
 * one. The choice lives in the checkout session: a tap goes through chooseCarrier, and the new
 * carrier code comes back by useBloc. The row follows that code, whether a tap or something else
 * changed it. Without carriers a message takes the place of the row, or the section vanishes.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { checkout } from '@/checkout/base/checkout-session'
import type { Carrier } from '@/checkout/base/shipping'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { CarrierCard } from './carrier-card'
import { chooseCarrier } from './choose-carrier'
import { chosenDeliveryTime, showDeliveryTimes } from './delivery-times'

/** Who brings the order, and when. */
export function CarrierSection() {
  const { model, carrierCode } = useBloc(checkout)
  const row = useRef<HTMLUListElement>(null)
  const { shipping } = model ?? {}
  const carriers = shipping?.carriers ?? []
  // Scrolls the card to 16 pixels from the left edge, matching the row's padding. The list is
  // "relative", so offsetLeft counts from it. An unknown code gives index -1 and no child, and the
  // instanceof check then leaves the row where it is.
  const show = (code: string) => {
    const card = row.current?.children[carriers.findIndex((carrier) => carrier.code === code)]
    if (card instanceof HTMLElement) row.current?.scrollTo({ left: card.offsetLeft - 16, behavior: 'smooth' })
  }
  // As an effect event it sees the carriers of the latest render, so the effect can depend on the
  // code alone. With the list as a dependency, each reload would pull the row back from where the
  // buyer has scrolled it.
  const showCurrent = useEffectEvent(show)
  useEffect(() => showCurrent(carrierCode), [carrierCode])
  // An empty list is left out silently only when the service reported no error; with an error
  // NoCarrier explains it.
  if (shipping && carriers.length === 0 && shipping.error === '') return null
  const current = carriers.find(({ code }) => code === carrierCode)
  // Scrolls at once, and again after the request. The second time it reads checkout.state, because
  // carrierCode in this closure is still the one from the render that was tapped.
  const choose = async (carrier: Carrier) => {
    show(carrier.code)
    await chooseCarrier(carrier)
    // The one before may have stayed.
    show(checkout.state.carrierCode)
  }
  // The current carrier is matched by object, which works because it was found in the very array
  // that is mapped here.
  return (
    <section className="bg-white text-14">
      {shipping?.freeShippingMessage && (
        <HtmlView html={shipping.freeShippingMessage} className="bg-success-tint px-16 py-8 text-12" />
      )}
      {carriers.length === 0 ? (
        <NoCarrier title={shipping?.errorTitle} message={shipping?.errorMessage} />
      ) : (
        <>
          <h2 className="px-16 pt-16 font-bold">Phương thức giao hàng ({carriers.length})</h2>
          <ul
            ref={row}
            className="relative flex snap-x scroll-px-16 gap-8 overflow-x-auto px-16 py-12 [scrollbar-width:none]"
          >
            {carriers.map((carrier) => (
              <li
                key={carrier.code}
                className={`flex shrink-0 snap-start ${carriers.length > 1 ? 'w-[65%]' : 'w-full'}`}
              >
                <CarrierCard
                  carrier={carrier}
                  isCurrent={carrier === current}
                  onChosen={() => void choose(carrier)}
                />
              </li>
            ))}
          </ul>
          {current && current.deliveryTimes.length > 0 && (
            <button
              type="button"
              onClick={() => showDeliveryTimes(current.deliveryTimes)}
              className="flex h-48 w-full items-center border-t border-line px-16 text-left"
            >
              <span className="min-w-0 grow truncate">
                Thời gian muốn nhận:{' '}
                <b>{chosenDeliveryTime(current.deliveryTimes, shipping?.deliveryTimeId)?.shortName}</b>
              </span>
              <Icon name="chevronDown" className="size-20 -rotate-90 text-muted" />
            </button>
          )}
        </>
      )}
    </section>
  )
}

/**
 * The defaults cover undefined and the || covers empty strings, so either way the built-in texts
 * appear.
 */
const NoCarrier = ({ title = '', message = '' }) => (
  <div className="m-16 flex gap-8 rounded-8 bg-warning-tint p-12">
    <StatusIcon status="warning" />
    <div>
      <h2 className="font-bold">{title || 'Rất tiếc, không có phương thức giao hàng'}</h2>
      <HtmlView
        html={
          message ||
          'Bạn không tìm thấy phương thức giao hàng, có thể do: dịch vụ hàng không thể hỗ trợ, đơn hàng quá lớn, hoặc Shop không cài đặt'
        }
        className="mt-4"
      />
    </div>
  </div>
)
