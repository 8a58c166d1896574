import { useEffect } from 'react'
import { cartCount } from '@/common/services/cart-count'
import { Domain } from '@/common/services/domain'
import { router } from '@/platform/navigation/router'
import { appInFront } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener } from '@/platform/state/use-bloc'

/** The way to the marketplace's cart, with the number of goods in it. */
export function CartButton() {
  const count = useBloc(cartCount)
  useEffect(() => void cartCount.refresh(), [])
  // Goods are put into the cart by the app's own pages: the way back from one of ours changes nothing.
  useBlocListener(appInFront, (isInFront) => isInFront && void cartCount.refresh())
  return (
    <button
      type="button"
      aria-label={count > 0 ? `Giỏ hàng, ${count} sản phẩm` : 'Giỏ hàng'}
      className="relative flex size-44 shrink-0 items-center justify-center text-ink"
      onClick={() => router.showDelay(`${Domain.WEB_URL()}gio-hang`)}
    >
      <svg
        viewBox="0 0 24 24"
        className="size-24"
        fill="none"
        stroke="currentColor"
        strokeWidth="1.8"
        strokeLinejoin="round"
        strokeLinecap="round"
        aria-hidden="true"
      >
        <path d="M5 8h14l1 13H4zM8.5 11V6.5a3.5 3.5 0 0 1 7 0V11" />
      </svg>
      {count > 0 && (
        <span className="absolute right-2 bottom-6 flex h-17 min-w-17 items-center justify-center rounded-full bg-brand px-4 text-11 font-medium text-white">
          {count > 99 ? '99+' : count}
        </span>
      )}
    </button>
  )
}
