/*
 * Draws the ways of delivery as a sideways-scrolling row of cards and reports taps to the parent,
 * which owns the selection: nothing here stores which carrier is chosen. The list binds the
 * parent's callbacks to each carrier, and a card draws itself from its carrier. Two effects work
 * beside the rendering: one scrolls the row when the selected kind changes, the other keeps a
 * tooltip on the door card while a dismissal callback is passed down.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { showD2DTooltip } from '@/grocery/base/effects/show-d2d-tooltip'
import {
  addressText,
  type CarrierDeliveryInfo,
  type ShippingDetail,
  selectedCarrier,
} from '@/grocery/base/orders/delivery-records'
import { trackShippingDeliveryInfo } from '@/grocery/base/tracking/shipping-events'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { after } from '@/platform/time/timer'

interface CarrierListProps {
  carriers: readonly CarrierDeliveryInfo[]
  /** Points at the way to the door, for buyers who don't know it yet. */
  isShowD2DTooltip: boolean
  /** Also told of taps on the selected one. */
  onSelected: (carrier: CarrierDeliveryInfo) => void
  onShippingDetail: (detail: ShippingDetail) => void
  onTooltipDismissed: () => void
}

/** The ways in which the order can reach the buyer. The selected one is brought into sight. */
export function CarrierList({
  carriers,
  isShowD2DTooltip,
  onSelected,
  onShippingDetail,
  onTooltipDismissed,
}: CarrierListProps) {
  const list = useRef<HTMLUListElement>(null)
  // Undefined when no carrier is selected, which the effect tells apart from false: undefined
  // leaves the scroll position alone, false scrolls to the start.
  const isD2d = selectedCarrier({ carriers })?.isD2d
  // Depends on the boolean and not on the carriers, so a new array with the same kind selected
  // doesn't pull the row back from where the buyer has scrolled it.
  useEffect(() => {
    const { current } = list
    if (current && isD2d !== undefined)
      current.scrollTo({ left: isD2d ? current.scrollWidth : 0, behavior: 'smooth' })
  }, [isD2d])

  // With several cards each is narrower than the row, so that part of the next one shows; a lone
  // card fills it. With 360px of content width a card gets 0.7 × 360 − 17 = 235px.
  const width = carriers.length > 1 ? 'w-[calc(70%-17px)]' : 'w-full'
  return (
    <ul ref={list} className="flex gap-8 overflow-x-auto overscroll-x-contain px-16 [scrollbar-width:none]">
      {carriers.map((carrier) => (
        <li key={String(carrier.isD2d)} className={`flex shrink-0 ${width}`}>
          <CarrierItem
            carrier={carrier}
            onSelected={() => onSelected(carrier)}
            onShippingDetail={() => {
              trackShippingDeliveryInfo({})
              onShippingDetail(carrier.shippingDetail)
              // A tap on the fee selects the card too, after the details were asked for. On the
              // selected card this is skipped, as onSelected also hears of taps there and would
              // take it for a second choice.
              if (!carrier.isSelected) onSelected(carrier)
            }}
            onTooltipDismissed={isShowD2DTooltip && carrier.isD2d ? onTooltipDismissed : undefined}
          />
        </li>
      ))}
    </ul>
  )
}

interface CarrierItemProps {
  carrier: CarrierDeliveryInfo
  onSelected: () => void
  onShippingDetail: () => void
  /** The tooltip is shown as long as somebody wants to hear of its end. */
  onTooltipDismissed: (() => void) | undefined
}

/**
 * The button that selects is a transparent layer over the whole card, title included. The fee
 * button is positioned and comes later in the DOM, so it lies above that layer and takes its own
 * taps; buttons can't be nested in HTML.
 */
function CarrierItem({ carrier, onSelected, onShippingDetail, onTooltipDismissed }: CarrierItemProps) {
  const { isD2d, isSelected, isError, title, valueShippingFee, shippingDetail } = carrier
  const card = useD2DTooltip(onTooltipDismissed)
  const fee = <LiteHtml html={valueShippingFee || '<strong>---</strong>'} className="truncate text-body" />
  const frame = isSelected ? `border-2 ${isError ? 'border-brand' : 'border-info'}` : 'border border-line'
  return (
    <div ref={card} className="relative flex w-full flex-col pt-20">
      <span
        className={`absolute top-0 left-0 h-32 max-w-full truncate rounded-4 px-8 pt-4 text-12 font-bold text-white ${isD2d ? 'bg-warning' : 'bg-[#133096]'}`}
      >
        {title}
      </span>
      <div className={`relative grow rounded-4 bg-white p-12 ${frame}`}>
        <button
          type="button"
          aria-label={title}
          aria-pressed={isSelected}
          onClick={onSelected}
          className="absolute inset-x-0 -top-20 bottom-0"
        />
        <div data-testid="default_selected_address_label" className="mt-4 flex pr-28">
          {shippingDetail.listDetail.length > 0 ? (
            <button
              type="button"
              onClick={onShippingDetail}
              className="relative -m-8 flex min-w-0 items-center gap-6 p-8"
            >
              {fee}
              <ZVResourceImage image="icon16_info" width={16} height={16} />
            </button>
          ) : (
            fee
          )}
        </div>
        <div className="mt-8 flex items-center gap-8 text-12">
          <LiteHtml html={addressText(carrier)} className="min-w-0 grow truncate text-muted" />
          {isSelected && <span className="shrink-0 text-info">Thay đổi</span>}
        </div>
        {isSelected && (
          <span className="pointer-events-none absolute top-10 right-10">
            {isError ? (
              <StatusIcon status="error" size={24} />
            ) : (
              <Icon name="check" className="size-24 text-brand" />
            )}
          </span>
        )}
      </div>
    </div>
  )
}

/** Points at the element for five seconds, or until a touch: the bubble doesn't move with the page. */
function useD2DTooltip(onDismissed: (() => void) | undefined) {
  const target = useRef<HTMLDivElement>(null)
  // An effect event sees the latest callback, so a new function from the parent neither goes stale
  // nor restarts the five seconds. The effect itself depends only on whether there is a callback.
  const tell = useEffectEvent(() => onDismissed?.())
  const isShown = onDismissed !== undefined
  useEffect(() => {
    if (!isShown || !target.current) return
    // The cleanup sets this before it dismisses, so a tooltip taken down by unmounting or by a
    // withdrawn callback isn't reported to the parent.
    let isLeft = false
    const dismiss = showD2DTooltip(target.current, () => !isLeft && tell())
    const stop = after(5000, dismiss)
    // Capturing on the window hears the touch before elements of the page can stop it. The removal
    // has to name the same capture flag, or the listener would stay.
    addEventListener('pointerdown', dismiss, { capture: true })
    return () => {
      isLeft = true
      stop()
      removeEventListener('pointerdown', dismiss, { capture: true })
      dismiss()
    }
  }, [isShown])
  return target
}
