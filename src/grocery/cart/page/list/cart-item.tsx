/*
 * Draws a cart row that can be ticked, opened, counted up or down and taken out, and a plainer
 * form of it for rewards. The row changes nothing itself: it sends events to the cart bloc or
 * hands over to removeProduct and chooseTogether, and new numbers come back through the item in
 * its props. The stepper sits in the offers strip, so rewards, which have no strip, have no
 * stepper either. Opening the product page is shared with the row for products that can't be
 * bought.
 */
import { memo, useEffect, useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { Stepper } from '@/common/ui/input/stepper'
import type { CartProduct } from '@/grocery/base/cart/cart-product'
import { isShowMessage, isShowMultiPriceUI } from '@/grocery/base/cart/cart-product-helper'
import { totalCartPrice, totalItems } from '@/grocery/base/cart/saved-cart-totals'
import { isContainOtherNewBuyerProductBefore } from '@/grocery/base/goods/new-buyer-promotion'
import { MOST_UNITS } from '@/grocery/base/goods/validate-update-quantity'
import { openPage } from '@/grocery/base/grocery-pages'
import { BadgeList } from '@/grocery/base/listing/badge-list'
import { ListingMembership } from '@/grocery/base/listing/listing-membership'
import { PriceLine } from '@/grocery/base/listing/price-line'
import { ComboProducts } from '@/grocery/base/ui/combo-products'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { useProvided } from '@/platform/state/provide'
import { debounced } from '@/platform/time/debounce'
import { CartBloc } from '../cart-bloc'
import { TrashIcon } from '../cart-icons'
import { trackRowAdjust } from '../cart-tracking'
import { chooseTogether } from '../rewards/choose-reward'
import { CartItemOffersInfo } from './cart-item-offers-info'
import { CartProductPrices } from './cart-product-prices'
import { removeProduct } from './remove-product'

/**
 * Both kinds of product row take these props, and openProduct takes them as they are.
 */
export interface CartRowProps {
  item: CartProduct
  /** In the list, titles counted. */
  position: number
}

/** A product that can be bought, or one that comes with others at a lower price. */
export const CartItem = memo(function CartItem({ item, position }: CartRowProps) {
  const cart = useProvided(CartBloc)
  // A reward has no checkbox, no link to its page and no stepper; it gets a button to choose
  // another one for the same campaign instead.
  const isReward = item.itemType === 'promotion'
  // When true, CartProductPrices leaves out its first line, and the prices stand in PriceLine
  // below. The trailing button belongs to that first line, so a reward must not have several
  // prices, or its button for another choice would vanish.
  const isMultiPrice = isShowMultiPriceUI(item)
  const { name, labelView, savingPackage, clientSourcingInfo } = item
  // The name's button stretches over the nearest relative box, which holds the picture and the
  // texts. The checkbox and the bin stand outside that box and so keep their own taps.
  return (
    <article aria-label={name} className="flex flex-col gap-8 px-16 py-12">
      <div className="flex">
        <div className="flex h-60 w-36 shrink-0 items-center">
          {!isReward && (
            <span data-testid="cart_select" className="relative flex size-24 items-center justify-center">
              <CheckBox
                label={`Chọn ${name}`}
                isChecked={item.isChecked}
                onChange={(isChecked) => void cart.add({ kind: 'SelectItemEvent', product: item, isChecked })}
              />
            </span>
          )}
        </div>
        <div className="relative flex min-w-0 grow gap-12">
          <GroceryPicture url={item.img} width={60} height={60} className="shrink-0 rounded-4" />
          <div className="min-w-0 grow">
            {labelView.map((labels, row) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a row has nothing else that tells it apart
              <BadgeList key={row} labels={labels} className="mb-4 gap-8" />
            ))}
            {isReward ? (
              <p className="line-clamp-2">{name}</p>
            ) : (
              <button
                type="button"
                onClick={() => openProduct({ item, position })}
                className="text-left after:absolute after:inset-0"
              >
                <span className="line-clamp-2">{name}</span>
              </button>
            )}
            <CartProductPrices
              item={item}
              isMultiPrice={isMultiPrice}
              trailing={
                isReward && (
                  <button
                    type="button"
                    onClick={() => void chooseTogether(cart, item.campaignId)}
                    className="text-info"
                  >
                    Thay đổi
                  </button>
                )
              }
            />
          </div>
        </div>
        <button
          type="button"
          aria-label={`Xóa ${name}`}
          data-testid="cart_remove_product"
          onClick={() => void removeProduct(cart, item)}
          className="relative -mt-4 -mr-8 flex size-32 shrink-0 items-center justify-center text-muted after:absolute after:-inset-4"
        >
          <TrashIcon />
        </button>
      </div>
      {savingPackage && <ListingMembership savingPackage={savingPackage} />}
      {!isReward && (
        <CartItemOffersInfo
          offersInfo={item.offersInfo}
          onTapOffersInfo={() => void chooseTogether(cart, item.offersInfo.campaignId)}
          trailing={<CartStepper item={item} position={position} />}
        />
      )}
      {isMultiPrice && (
        <div className="pl-108">
          <PriceLine quantity={item.quantityInCart} prices={pricesToCalculate(item)} />
        </div>
      )}
      {isShowMessage(item) && <NoticeBar type="info" message={item.messageInfo.content} hasShadow={false} />}
      {item.messages.map((message) => (
        <NoticeBar key={message} type="warning" message={message} />
      ))}
      {clientSourcingInfo && <ComboProducts {...clientSourcingInfo} arrow="middle" />}
    </article>
  )
})

/** The first price is the new buyer's, which only the chosen product gets. */
const pricesToCalculate = (item: CartProduct) =>
  (item.promotionInfo?.prices ?? []).slice(isContainOtherNewBuyerProductBefore(item) ? 1 : 0)

/**
 * The totals are read from the saved cart at the moment of the tap. As props they would make each
 * memoized row draw again whenever any other row changed them.
 */
export function openProduct({ item, position }: CartRowProps): void {
  void openPage('ogProductDetail', {
    productId: item.id,
    quantityInCart: item.quantityInCart,
    totalItems: totalItems(),
    totalPrice: totalCartPrice(),
    sourcePosition: position,
    categoryId: item.categoryId,
    sourcePageId: 'og_cart',
  })
}

/** Each tap shows at once; analytics hear of the last one, after a pause. */
function CartStepper({ item, position }: CartRowProps) {
  const cart = useProvided(CartBloc)
  // Made once in the state's initializer, so that all taps share one timer. A new debounced
  // function at each render would have a timer of its own, and every tap would be reported.
  const [track] = useState(() => debounced(trackRowAdjust, 500))
  // The cleanup calls flush when the stepper goes away, so a tap from the last 500 ms does not
  // depend on a row that is gone.
  useEffect(() => track.flush, [track])

  const step = (isIncrease: boolean) => {
    const { quantityInCart, inStock, exceededLimitSnackBar } = item
    // The lower of stock and MOST_UNITS is the limit. With 5 in stock and a higher MOST_UNITS, a
    // plus at 4 goes through and one at 5 only shows the message. The test is >= because the stock
    // may have sunk below the quantity already in the cart; a minus still works then.
    if (isIncrease && quantityInCart >= Math.min(inStock, MOST_UNITS))
      return cart.snackBars.show({ type: 'error', ...exceededLimitSnackBar }, { isForce: true })
    // A minus at 1 would mean 0, which is a removal, so it goes through removeProduct and its
    // question instead of a plain update.
    if (!isIncrease && quantityInCart === 1) {
      // Reported at once and with quantity 1, since the buyer may still decide to keep the
      // product.
      trackRowAdjust(item, { isIncrease, quantity: 1, position })
      return void removeProduct(cart, item)
    }
    // Reckoned from the item and not from a count kept here, so the stepper shows what the cart
    // says: from 3 a tap leads to 4 or 2.
    const quantity = quantityInCart + (isIncrease ? 1 : -1)
    void cart.add({ kind: 'UpdateQuantityEvent', product: item, quantity })
    track(item, { isIncrease, quantity, position })
  }

  return (
    <Stepper value={item.quantityInCart} onStep={step} testIds={{ minus: 'cart_minus', plus: 'cart_add' }} />
  )
}
