/*
 * Shows the parts of the cart page one at a time, each with records made up here instead of a
 * loaded cart. Small builders (`row`, `reward`, `order`, `luckyBar`) hold a complete default and
 * take what differs, so a specimen states only its own case. Parts that need the cart's blocs
 * stand inside `Cart`, which seeds a new `CartBloc` with the given piece of state; the others get
 * everything through props. The last group opens dialogs and sheets by tap.
 */
import { type ReactNode, useState } from 'react'
import { CartProduct, type ItemType } from '@/grocery/base/cart/cart-product'
import { CartOrderPaymentEntity, CartPopUp, LWCartInfo } from '@/grocery/base/cart/cart-records'
import { ClientSourcingInfo } from '@/grocery/base/cart/client-sourcing-info'
import { RewardEntity } from '@/grocery/base/cart/reward-entity'
import { showCartPopUpActionsDialog } from '@/grocery/base/dialogs/show-cart-pop-up-actions-dialog'
import { RewardCartProduct } from '@/grocery/base/goods/reward-cart-product'
import { BadgeReward } from '@/grocery/base/ui/badge-reward'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { CartBloc } from '@/grocery/cart/page/cart-bloc'
import { CartCheckout } from '@/grocery/cart/page/cart-checkout'
import { CartPopupPromotion } from '@/grocery/cart/page/cart-popup-promotion'
import type { CartState } from '@/grocery/cart/page/cart-state'
import { keepsOffer } from '@/grocery/cart/page/keeps-offer'
import { CartItem } from '@/grocery/cart/page/list/cart-item'
import { CartItemDisable } from '@/grocery/cart/page/list/cart-item-disable'
import { LWCartInfoBottomBar } from '@/grocery/cart/page/lw-cart-info-bottom-bar'
import { CartOrderPayment } from '@/grocery/cart/page/orders/cart-order-payment'
import { DetailListProductSaleOffPage } from '@/grocery/cart/page/rewards/detail-list-product-sale-off-page'
import { RewardCarousel } from '@/grocery/cart/page/rewards/reward-carousel'
import { Provide } from '@/platform/state/provide'
import { findGoods } from '../../answers/grocery/goods'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

const picture = (name: string) => emoji(name, { background: '#F5F5F5' })

/**
 * Makes a cart line from the first good that matches the name. `more` holds raw fields and is
 * spread last, so `{ quantity_in_cart: 12 }` replaces the default of 2.
 */
const row = (name: string, more: object = {}, itemType: ItemType = 'enable'): CartProduct => {
  const good = findGoods(name)[0]
  // The cart record takes its picture from `image_url`, while a good keeps it under `image`, hence
  // the renaming. With no matching good the spread adds nothing, and the line has only its
  // quantity and `more`.
  const read = CartProduct.read({ ...good, image_url: good?.image, quantity_in_cart: 2, ...more })
  // These two are set after reading, so `more` cannot change them. Only an 'enable' line is
  // checked; 'promotion' and 'disable' lines are not.
  return { ...read, itemType, isChecked: itemType === 'enable' }
}

/**
 * Already read into a record, so it is put on a line after `row` has returned and not passed
 * through `more`, which takes raw fields.
 */
const combo = ClientSourcingInfo.read({
  title: 'Combo gồm <b>2 món</b>',
  products: [
    { product_name: 'Trứng gà tươi vỉ 10 quả', quantity: 1, price: '29.900đ' },
    { product_name: 'Sữa tươi hộp 1 lít', quantity: 2, price: '33.000đ', origin_price: '37.000đ' },
  ],
})

/**
 * The picture's name also serves as the id, which keeps the two products of a reward apart
 * although their texts and prices are the same.
 */
const rewardProduct = (name: string, isSelected = false) =>
  RewardCartProduct.make({
    id: name,
    image: picture(name),
    productName: 'Bánh quy bơ hộp 300g',
    productNameShort: 'Bánh quy bơ',
    price: 58_000,
    subsidyPrice: 29_000,
    labelOrderCount: 'Đã bán 1.200',
    isSelected,
  })

/**
 * The defaults describe an enabled reward of type 3 with two unselected products. The merge is
 * shallow: passing `products` replaces the whole list.
 */
const reward = (more: Partial<RewardEntity>) =>
  RewardEntity.make({
    type: 3,
    isEnabled: true,
    recommendMessage: 'Mua thêm <b>45.000đ</b> để được chọn một món giảm tới 50%',
    receivedProductTitle: 'Tặng <b>1 túi chanh vàng</b> 200g',
    campaignDescription: '<ul><li>Mua từ 300.000đ.</li><li>Xem <a href="/grelby">thể lệ</a>.</li></ul>',
    products: [rewardProduct('cookie'), rewardProduct('egg')],
    ...more,
  })

/**
 * Each entry changes just what its title says. 'mua kèm, chưa chọn' is the bare default, so an
 * edit to the defaults in `reward` shows there and in the sheet that lists the offered products.
 */
const rewards = {
  'không nhận quà': reward({ type: 1, unreceived: true }),
  'quà, đủ điều kiện': reward({ type: 1 }),
  'quà, chưa đủ': reward({ type: 1, isEnabled: false }),
  'mua kèm, đã chọn': reward({ products: [rewardProduct('cookie', true)] }),
  'mua kèm, chưa chọn': reward({}),
  'mua kèm, chưa đủ': reward({ isEnabled: false }),
}

/**
 * Only the remaining time differs between orders. The specimen passes 885, 14 400 and 0, so a
 * large value, a small one and the end of the countdown stand side by side.
 */
const order = (remainingTime: number) =>
  CartOrderPaymentEntity.make({
    badgeOrderStatus: { text: 'Chờ thanh toán', textColor: '#EE6C0E', backgroundColor: '#FFF3E0' },
    remainingTime,
    remainingTimeText: 'Thanh toán trong',
    orderPaymentInfo: [{ label: 'Cần thanh toán', value: '<b>186.000đ</b>' }],
    productImages: ['mango', 'egg', 'cookie', 'red-apple', 'banana'].map(picture),
    button: { label: 'Thanh toán', deepLink: '' },
  })

/**
 * The raw field is `action`, but the record offers it as `actions`; the one-button specimen relies
 * on that when it keeps `slice(0, 1)` of them.
 */
const popup = CartPopUp.read({
  title: 'Đơn hàng có sản phẩm đặt trước',
  message: 'Các sản phẩm <b>đặt trước</b> sẽ được giao sau.',
  image: emoji('package', { background: '#E8F1FF', width: 640, height: 360 }),
  action: [
    { label: 'Đặt chung', value: 'a', position: 1 },
    { label: 'Xem lại', value: 'b', position: 2 },
  ],
})

/**
 * Called with an empty object it gives the ordinary bar; the second specimen adds `type:
 * 'Lucky-Money'` and keeps the amounts and messages.
 */
const luckyBar = (more: object) =>
  LWCartInfo.make({
    image: picture('ferris-wheel'),
    needNmvOrderAmount: 200_000,
    remindMessage: 'Mua thêm <b>remind_money</b> để nhận 1 lượt quay',
    successMessage: 'Xong',
    ...more,
  })

/**
 * Changes to raw fields go through `row`, while `clientSourcingInfo` and `messages` are members of
 * the finished record and are spread over its result. The carousel titles are generated from the
 * keys of `rewards`, so a new entry there appears here by itself. `since` is taken when the module
 * loads, not when the specimen is shown, so time spent before that already counts.
 */
export default {
  'CartItem: with an offer and a message': (
    <Cart>
      <CartItem
        item={row('Cà phê', {
          offers_info: {
            label: 'Chọn thêm 1 món <b>giảm 50%</b>',
            label_not_achieved: 'Mua từ 300.000đ để có ưu đãi',
            bg_color: '#E8F8F8',
            images: ['cookie', 'egg', 'glass-of-milk'].map(picture),
            limit_image: 2,
          },
          message_info: { content: 'Giá tốt cho 5 sản phẩm đầu tiên', is_always_show: '1' },
        })}
        position={0}
      />
    </Cart>
  ),
  'CartItem: units that cost differently, a warning, a combo': (
    <Cart>
      <CartItem
        item={{
          ...row('Xoài cát', { quantity_in_cart: 12 }),
          clientSourcingInfo: combo,
          messages: ['Chỉ còn 4 sản phẩm'],
        }}
        position={0}
      />
    </Cart>
  ),
  'CartItem: a reward': (
    <Cart>
      <CartItem item={row('Bánh quy', {}, 'promotion')} position={0} />
    </Cart>
  ),
  CartItemDisable: (
    <Cart>
      <CartItemDisable item={{ ...row('Nấm rơm', {}, 'disable'), clientSourcingInfo: combo }} position={0} />
    </Cart>
  ),
  ...Object.fromEntries(
    Object.entries(rewards).map(([name, one]) => [
      `RewardCarousel: ${name}`,
      <div key={name} className="-m-16 bg-warning-tint pt-16">
        <RewardCarousel rewards={[one]} initialIndex={0} onChangeReward={() => {}} onPageChanged={() => {}} />
      </div>,
    ]),
  ),
  BadgeReward: <BadgeReward />,
  'CartOrderPayment: several, and an empty cart': (
    <Cart state={{ unpaid: { orders: [order(885), order(14_400), order(0)], since: Date.now() } }}>
      <CartOrderPayment />
    </Cart>
  ),
  LWCartInfoBottomBar: (
    <Cart state={{ lwCartInfo: luckyBar({}) }}>
      <LWCartInfoBottomBar />
    </Cart>
  ),
  'LWCartInfoBottomBar: lucky money': (
    <Cart state={{ lwCartInfo: luckyBar({ type: 'Lucky-Money' }) }}>
      <LWCartInfoBottomBar />
    </Cart>
  ),
  'CartPopupPromotion: two buttons': (
    <Cart state={{ popup }}>
      <div className="h-120" />
      <CartPopupPromotion />
    </Cart>
  ),
  'CartPopupPromotion: one button': (
    <Cart state={{ popup: { ...popup, actions: popup.actions.slice(0, 1) } }}>
      <div className="h-120" />
      <CartPopupPromotion />
    </Cart>
  ),
  Popups: (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showCartPopUpActionsDialog(popup)}>Trước khi đặt mua</SpecimenButton>
      <SpecimenButton
        onTap={() =>
          keepsOffer({
            product: row('Cà phê'),
            expectedProduct: row('Cà phê'),
            selectedRewardProduct: rewardProduct('cookie'),
          })
        }
      >
        Giữ ưu đãi?
      </SpecimenButton>
      <SpecimenButton onTap={() => showOGBottomSheet(<DetailListProductSaleOffPage reward={reward({})} />)}>
        Sản phẩm ưu đãi
      </SpecimenButton>
    </div>
  ),
}

/**
 * Provides the blocs that cart parts look up, around whatever is passed as children. `state` is
 * partial and laid over the bloc's own initial state, so members not named keep their initial
 * values.
 */
function Cart({ state, children }: { state?: Partial<CartState>; children: ReactNode }) {
  // The initializer runs once per mount, so a new render keeps the same blocs and whatever a tap
  // has changed in them. For the same reason a later change of the `state` prop has no effect.
  const [blocs] = useState(() => {
    const cart = new CartBloc()
    // Seeding comes before `CartCheckout` is constructed, so the checkout is handed a cart that
    // already holds the specimen's state.
    cart.update((present) => ({ ...present, ...state }))
    // Both entries refer to one cart: a part that changes the provided `CartBloc` changes the one
    // the checkout works with.
    return [cart, new CartCheckout(cart)]
  })
  // The `relative` box is what absolutely positioned children are placed against, and the negative
  // margin lets them reach 16 units further out on each side.
  return (
    <Provide blocs={blocs}>
      <div className="relative -m-16">{children}</div>
    </Provide>
  )
}
