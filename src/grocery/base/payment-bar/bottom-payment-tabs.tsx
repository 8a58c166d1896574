import { type ReactNode, useEffect, useRef } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { savedCart } from '../cart/saved-cart'
import {
  getAmountProductsSelected,
  getProductsSelectedFinalPrices,
  totalItems,
} from '../cart/saved-cart-totals'
import { BottomTab } from '../ui/bottom-tab'
import { unreadMessages } from './unread-messages'

/** The way to support, with the messages that wait there. */
export function ItemBottomChat({ onTap }: { onTap: () => void }) {
  const count = useBloc(unreadMessages)
  return (
    <BottomTab
      title="Hỗ trợ"
      icon="icon24_chat_default"
      badge={<CountBadge count={count} most={9} className="-top-6 left-16" />}
      onTap={onTap}
      label="support_label"
    />
  )
}

/** The way to the cart, with the units in it. It jolts when they or their price have changed. */
export function ItemBottomCart({ onTap }: { onTap: () => void }) {
  const icon = useRef<HTMLSpanElement>(null)
  const totals = useBloc(savedCart, {
    select: (cart) => [
      totalItems(cart),
      getAmountProductsSelected(cart),
      getProductsSelectedFinalPrices(cart),
    ],
  })
  const first = useRef(totals)
  useEffect(() => {
    if (totals === first.current) return
    return after(700, () => icon.current?.animate(jolt, 300))
  }, [totals])

  return (
    <BottomTab
      title="Giỏ hàng"
      customIcon={
        <span ref={icon} className="relative block">
          <ZVResourceImage image="icon24_cart" width={24} height={24} iconColor="var(--color-muted)" />
          <CountBadge count={totals[0] ?? 0} most={99} className="-top-4 left-12" />
        </span>
      }
      onTap={onTap}
      label="cart_label"
    />
  )
}

interface CountBadgeProps {
  count: number
  /** More are written as this number and a plus. */
  most: number
  /** Its place on the icon. */
  className: string
}

const CountBadge = ({ count, most, className }: CountBadgeProps): ReactNode =>
  count > 0 && (
    <span
      className={`absolute h-18 rounded-full bg-brand text-center text-12 leading-18 text-white ${count > most ? 'w-24' : 'w-18'} ${className}`}
    >
      {count > most ? `${most}+` : count}
    </span>
  )

/** A spring that is let go 8 pixels beside its place. */
const jolt = Array.from({ length: 16 }, (_, step) => {
  const time = step / 15
  const offset = step === 15 ? 0 : 8 * 2 ** (-10 * time) * Math.cos(5 * Math.PI * time)
  return { transform: `translateX(${offset}px)` }
})
