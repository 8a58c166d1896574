/*
 * Shows the unpaid orders from the cart bloc: a single one plainly, several as a strip that
 * scrolls sideways with dots below. The orders and the time they were received travel together
 * down to each item, which needs both for its clock. An item calls back when its time is up or its
 * link has been followed, and the bloc then reloads the orders.
 */
import { useRef, useState } from 'react'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import type { CartOrderPaymentEntity } from '@/grocery/base/cart/cart-records'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { CartBloc } from '../cart-bloc'
import { OrderPaymentItem } from './order-payment-item'

/** The orders that wait for their payment, above the cart or in its place. */
export function CartOrderPayment() {
  const cart = useProvided(CartBloc)
  const { orders, since } = useBloc(cart, { select: ({ unpaid }) => unpaid })
  // Selected as a plain boolean, since only the change between empty and not empty matters here:
  // it adds the line below the orders.
  const isEmptyCart = useBloc(cart, { select: ({ products }) => products.length === 0 })
  if (orders.length === 0) return null
  return (
    <section aria-label="Đơn hàng chờ thanh toán">
      <ExpandableContainer isExpanded isAnimateOnInit>
        <WaitingPaymentOrders
          orders={orders}
          since={since}
          onReload={() => void cart.reloadWaitingForPaymentOrders()}
        />
      </ExpandableContainer>
      {isEmptyCart && <hr className={`mb-52 border-line ${orders.length > 1 ? 'mt-8' : ''}`} />}
    </section>
  )
}

interface WaitingPaymentOrdersProps {
  orders: readonly CartOrderPaymentEntity[]
  /** When the server told how much time each has left. */
  since: number
  onReload: () => void
}

/** One order, or several beside each other. */
function WaitingPaymentOrders({ orders, ...times }: WaitingPaymentOrdersProps) {
  // These hooks must stay above the return for a single order: a reload can change the number of
  // orders, and hooks must run in the same order at every render.
  const strip = useRef<HTMLUListElement>(null)
  const [page, setPage] = useState(0)
  const [only] = orders
  if (only && orders.length === 1) return <OrderPaymentItem order={only} {...times} />

  // Turns the scrolled share of the way into the nearest order, for the dots.
  const findPage = () => {
    const { scrollLeft = 0, scrollWidth = 0, clientWidth = 0 } = strip.current ?? {}
    // Three orders in a strip 948 wide, seen through 360, leave 588 to scroll; at 294 that is 0.5
    // * 2, so page 1, the middle dot. If everything fits there is nothing to scroll, and the 1
    // keeps 0 from being divided by 0.
    setPage(Math.round((scrollLeft / Math.max(scrollWidth - clientWidth, 1)) * (orders.length - 1)))
  }
  return (
    <div className="pb-8">
      <ul
        ref={strip}
        onScroll={findPage}
        className="flex snap-x snap-mandatory gap-8 overflow-x-auto overscroll-x-contain px-16 pt-16 pb-12 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        {orders.map((order, place) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: orders have no name of their own
            key={place}
            className="w-300 shrink-0 snap-center rounded-8 bg-white shadow-[0_-2px_4px_#0000000a,0_4px_8px_#0000001e]"
          >
            <OrderPaymentItem order={order} {...times} />
          </li>
        ))}
      </ul>
      <div aria-hidden="true" className="flex justify-center gap-4">
        {orders.map((_, place) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            key={place}
            className={`h-4 rounded-4 transition-[width,background-color] duration-200 ${place === page ? 'w-16 bg-brand' : 'w-4 bg-faint'}`}
          />
        ))}
      </div>
    </div>
  )
}
