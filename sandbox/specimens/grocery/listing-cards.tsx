/*
 * Shows the product card in the many states a listing can meet, and beside it the stepper, the
 * price line and the membership strip. `card` looks a product up by an unaccented name and lays
 * extra fields over the raw record. `Card` then reads that record into a `ProductEntity` once and
 * counts taps on its own copy, so no cart is involved. As the extras are applied before the
 * reading, they must use the raw names and forms, such as `quantity_in_cart: '14'`.
 */
import { type ReactNode, useState } from 'react'
import { SavingPackage } from '@/grocery/base/goods/card-records'
import { ProductEntity } from '@/grocery/base/goods/product-entity'
import { ListingMembership } from '@/grocery/base/listing/listing-membership'
import { ListingProductItem, type ProductActions } from '@/grocery/base/listing/listing-product-item'
import { ListingStepper } from '@/grocery/base/listing/listing-stepper'
import { PriceLine } from '@/grocery/base/listing/price-line'
import type { JsonObject } from '@/platform/json/json-object'
import { readList } from '@/platform/json/readers'
import { findGoods } from '../../answers/grocery/goods'
import { emoji } from '../../pictures'

/**
 * Takes the first match, and `more` wins where both have a field. With no match the spread of
 * undefined adds nothing, and the card is read from `more` alone.
 */
const card = (name: string, more: JsonObject = {}) => <Card good={{ ...findGoods(name)[0], ...more }} />

/**
 * The second label has `info_content` and the first has none. The long-name card lists the pair
 * twice, which makes four labels in one inner list.
 */
const labels = [
  { text: 'Tươi mỗi ngày', background_color: '#E7F8E8', text_color: '#1C8717' },
  {
    text: 'Giao 2 giờ',
    background_color: '#E8F1FF',
    text_color: '#0F62FE',
    info_content: { title: 'Giao 2 giờ', content: 'Đặt trước 18 giờ, nhận trong hai giờ.' },
  },
]

/**
 * The card with several offers joins the promotion lists of two products into one flat list. In
 * the price line, three units go past the first tier's limit of 2, which leaves one unit for the
 * tier at 75,000.
 */
export default {
  'Card: discount, label, offer that runs out': card('tao do'),
  'Card: in the cart, with an offer for less': card('tao do', {
    quantity_in_cart: '14',
    badge_bottom: { text: 'Hàng tuyển', text_color: '#FFFFFF', bg_color: '#1C8717' },
  }),
  'Card: plain': card('chuoi gia'),
  'Card: a gift comes with it': card('bo sap'),
  'Card: several offers': card('ca phe', {
    promotion_cards: [findGoods('ca phe'), findGoods('bo sap')].flatMap(([good]) =>
      readList(good?.promotion_cards),
    ),
  }),
  'Card: larger packs': card('sua tuoi'),
  'Card: shared for a reward': card('ca chua bi'),
  'Card: sold out for now': card('tra sua'),
  'Card: goes with others': card('tom the', {
    cross_sell_info: {
      text: 'Mua kèm <b>nấu lẩu</b> ngon',
      background: 'linear-gradient(90deg, #FFF4EC 0%, #FFFFFF 100%)',
      border_color: '#F9C9A4',
      paths: ['/product/cross-sell'],
    },
  }),
  'Card: can’t be bought here': card('trung cut', { disable_add_cart: '1', card_background: '#FFFBF0' }),
  'Card: a long name, many labels, a ribbon': card('nuoc rua tay', {
    product_name: 'Nước rửa tay hương chanh sả dịu nhẹ cho cả gia đình chai 500ml tặng kèm túi 450ml',
    label_view: { list: [[...labels, ...labels]], grid: [] },
    top_left_badge: emoji('trophy'),
  }),
  ListingStepper: <Steppers />,
  'PriceLine: three units over two tiers': (
    <PriceLine
      quantity={3}
      prices={[
        { price: 59_000, buyLimit: 2 },
        { price: 75_000, buyLimit: 100 },
      ]}
    />
  ),
  ListingMembership: (
    <ListingMembership
      savingPackage={SavingPackage.read({
        icon_url: emoji('money-bag'),
        text: 'Giảm thêm <b>12.000đ</b> với Gói tiết kiệm tháng',
        background_color: '#FFF6F5',
        button_text: 'Mua gói',
        deep_link: '/grelby/goi-tiet-kiem',
      })}
    />
  ),
} satisfies Record<string, ReactNode>

/** As wide as the phone; it counts by itself. */
function Card({ good }: { good: JsonObject }) {
  // Read on the first render only, so later counts aren't overwritten when the card renders again;
  // a changed `good` wouldn't be picked up either.
  const [product, setProduct] = useState(() => ProductEntity.read(good))
  const actions: ProductActions = {
    onPressed: () => {},
    // Works from the latest state and not from the rendered one, so two quick taps on a card with
    // 14 units give 16, not 15.
    onStep: (_, __, isIncrease) =>
      setProduct((now) => ({ ...now, quantityInCart: now.quantityInCart + (isIncrease ? 1 : -1) })),
    onCrossSell: () => {},
    onShareMission: () => {},
  }
  return (
    <div className="@container -m-16">
      <ListingProductItem product={product} position={0} actions={actions} />
    </div>
  )
}

function Steppers() {
  // Drives the first stepper only. The other three stay at 12, 999 and a disabled 3 to show how
  // wider numbers and the disabled look fit.
  const [quantity, setQuantity] = useState(0)
  return (
    <div className="flex gap-24">
      <ListingStepper
        quantity={quantity}
        onStep={(isIncrease) => setQuantity(quantity + (isIncrease ? 1 : -1))}
      />
      <ListingStepper quantity={12} onStep={() => {}} />
      <ListingStepper quantity={999} onStep={() => {}} />
      <ListingStepper quantity={3} isDisabled onStep={() => {}} />
    </div>
  )
}
