/*
 * Draws the cart row of a product that can't be bought now, faded but for the button that takes it
 * out. The row keeps no state of its own: everything shown comes from the item in its props, and
 * the cart bloc is used only to send the removal event.
 */
import { memo } from 'react'
import { BadgeList } from '@/grocery/base/listing/badge-list'
import { ComboProducts } from '@/grocery/base/ui/combo-products'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'
import { useProvided } from '@/platform/state/provide'
import { CartBloc } from '../cart-bloc'
import { TrashIcon } from '../cart-icons'
import { type CartRowProps, openProduct } from './cart-item'

/** A product that can't be bought now: the buyer may take it out, or look at it. */
export const CartItemDisable = memo(function CartItemDisable(row: CartRowProps) {
  const cart = useProvided(CartBloc)
  // Kept whole beside its parts, since openProduct needs both the item and its position.
  const { item } = row
  // The struck-out price shows only if it is above 0 and differs from the final one: 50000 against
  // 40000 shows both, 0 or 40000 against 40000 shows the final price alone.
  const { name, img, topLabels, labels, price, finalPrice, promotionInfo, clientSourcingInfo } = item
  // The name's button spreads over the whole relative box through its after layer, so a tap on the
  // picture opens the product too. The removal button needs its z-1 to lie above that layer;
  // without it, taps meant for removal could open the product.
  return (
    <article aria-label={name} className="px-16 py-12">
      <div className="relative flex">
        <div className="flex h-60 w-36 shrink-0 items-center opacity-40">
          <span className="m-2 size-20 rounded-4 border border-body" />
        </div>
        <GroceryPicture url={img} width={60} height={60} className="mr-12 shrink-0 rounded-4 opacity-40" />
        <div className="flex min-w-0 grow flex-col items-start justify-between gap-8">
          <div className="max-w-full opacity-40">
            {[topLabels, labels].map(
              (some, line) =>
                // biome-ignore lint/suspicious/noArrayIndexKey: there are two
                some.length > 0 && <BadgeList key={line} labels={some} className="mb-4 gap-8" />,
            )}
            <button
              type="button"
              onClick={() => openProduct(row)}
              className="text-left after:absolute after:inset-0"
            >
              <span className="line-clamp-2">{name}</span>
            </button>
            <p className="flex items-baseline gap-4">
              <span className="text-16 font-bold">{formatCurrencyD(finalPrice)}</span>
              {price > 0 && price !== finalPrice && (
                <del className="text-11 text-faint">{formatCurrencyD(price)}</del>
              )}
              <span className="text-11 text-muted">{promotionInfo?.promotionLabel}</span>
            </p>
          </div>
          <button
            type="button"
            data-testid="cart_remove_item_label"
            onClick={() => void cart.add({ kind: 'UpdateQuantityEvent', product: item, quantity: 0 })}
            className="relative z-1 flex h-32 items-center gap-6 rounded-4 bg-line px-12 text-12 font-bold text-body active:brightness-92"
          >
            <TrashIcon />
            Xóa sản phẩm
          </button>
        </div>
      </div>
      {clientSourcingInfo && <ComboProducts {...clientSourcingInfo} arrow="middle" />}
    </article>
  )
})
