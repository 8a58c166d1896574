/*
 * Shows a bag with the cart's count and opens the cart on a tap. The count comes from a shared
 * service, the destination from the shop's details if they name a cart. Taps go through handOver,
 * whose limit of one second is shared with its other callers.
 */
import { useCartCount } from '@/common/services/cart-count'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { router } from '@/platform/navigation/router'
import { useBloc } from '@/platform/state/use-bloc'
import { cartAddress } from '../../base/shop-app-bar'
import { handOver } from './hand-over'
import { isCart, type Shop } from './shop'
import { BagSign } from './signs'

/** The way to the cart, with how many goods lie in it. It has the colour of the texts around it. */
export function CartButton({ shop }: { shop: Shop }) {
  const count = useCartCount()
  const entry = useBloc(shop, { select: ({ details }) => details?.actions?.find(isCart) })
  // Without an entry of the shop's the usual cart opens through the router; an entry with a link
  // is left to the app, and one with an empty link opens nothing. The badge stops at "9+" from 10
  // on, while the label tells the full count.
  const open = () => {
    if (!entry) void router.show(cartAddress())
    else if (entry.link) void actionDeepLinkZorvo(entry.link)
  }
  return (
    <button
      type="button"
      aria-label={count > 0 ? `Giỏ hàng, ${count} sản phẩm` : 'Giỏ hàng'}
      onClick={() => handOver(open)}
      className="relative flex h-56 w-40 shrink-0 items-center justify-center"
    >
      <BagSign />
      {count > 0 && (
        <span className="absolute top-7 left-19 flex size-21 items-center justify-center rounded-full bg-brand text-12 font-medium text-white">
          {count > 9 ? '9+' : count}
        </span>
      )}
    </button>
  )
}
