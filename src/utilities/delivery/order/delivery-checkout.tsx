/*
 * Turns a delivery order into the Checkout that confirm takes: its price, summary, price lines,
 * fee quote, payment request and tracking. One toPay object feeds both quoteFees and makeOrder, so
 * fees are quoted for the same price that is then ordered. DeliverySummary gets the order as its
 * props and draws the receiver and the goods.
 */
import { extrasInfo } from '@/common/payment/payment-body'
import { getBankId } from '@/common/payment/payment-method'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { BaseCard } from '@/common/ui/kit/base-card'
import { formatCurrencyD } from '@/platform/format/money'
import { decimalText } from '@/platform/json/text-form'
import type { Checkout } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import { amountOf } from '../../base/paying/amount-of'
import { makeOrder, quoteFees } from '../../base/paying/order-requests'
import { type Gift, receiverOf } from '../delivery-records'
import { trackMethod } from '../track-deliveries'
import { type DeliveryOrder, deliveryTotal, discountOf, listPriceOf } from './delivery-order'

/** An order of gas or water, as it is confirmed and paid. */
export function deliveryCheckout(order: DeliveryOrder): Checkout {
  const { sort, category, product, address, quantity, gift } = order
  // total is what remains after the discount, original the list price: three waters at 50000 with
  // 5000 off each give 135000 and 150000. Without a codeProduct the product key is absent, not
  // undefined.
  const toPay = {
    category,
    price: { total: deliveryTotal(order), original: listPriceOf(order) },
    ...(order.codeProduct && { product: { id: order.codeProduct } }),
  }
  const discount = discountOf(order)
  return {
    ...toPay,
    goods: `${product.sku} ${address.phone}`,
    Summary: withProps(DeliverySummary, order),
    // The list price comes first and the discount is taken from it, 150000 and then -15000 in the
    // example above. Without a discount there is a single line.
    lines: () => [
      {
        type: 'NoneTitle',
        title: '',
        details: new Map([
          ['Tổng tiền', formatCurrencyD(listPriceOf(order))],
          ...(discount > 0 ? [['Giảm giá', `-${formatCurrencyD(discount)}`] as const] : []),
        ]),
      },
    ],
    quote: (choice) => quoteFees(toPay, choice, { categoryGroupId: category.rootGroupId, supplierFee: 0 }),
    // Markup and fee hash come from the quote inside the same choice; without a quote the markup
    // is 0 and the hash undefined. Coordinates go as decimal texts, or as null when they are
    // undefined, so a coordinate of 0 is still sent. extrasInfo is spread last, so a key it shared
    // with the fields above would win.
    pay: (choice) =>
      makeOrder(
        sort.orders,
        {
          contactPhoneNumber: address.phone,
          contactLastName: address.lastName,
          contactFirstName: address.firstName,
          contactEmail: address.email,
          contactAddress: address.fullAddress,
          sku: product.sku,
          latitude: address.latitude === undefined ? null : decimalText(address.latitude),
          longitude: address.longitude === undefined ? null : decimalText(address.longitude),
          quantity: String(quantity),
          totalAmount: amountOf(choice, toPay),
          totalMarkup: choice.quote?.totalMarkup ?? 0,
          feeHash: choice.quote?.feeHash,
          source: 'zorvo-buyer-android-app',
          bankId: choice.method && getBankId(choice.method),
          version: '102',
          addressId: address.addressId,
          gift: gift ? giftToOrder(gift) : null,
          ...extrasInfo(choice.code?.couponCode),
        },
        toPay,
        choice,
      ),
    facts: { price: listPriceOf(order), quantity: sort.hasQuantity ? quantity : 1 },
    trackMethod: (method) => trackMethod(order, method),
  }
}

/**
 * Gives the gift's products the key names of the request, qty and group_id. A gift without a
 * product list is sent without that key, while an empty list stays an empty list.
 */
const giftToOrder = ({ code, price, title, products }: Gift) => ({
  code,
  price,
  title,
  ...(products && {
    products: products.map(({ sku, quantity, groupId }) => ({ sku, qty: quantity, group_id: groupId })),
  }),
})

const addressTypes = new Map([
  [1, 'Nhà riêng'],
  [2, 'Công ty'],
])

function DeliverySummary(order: DeliveryOrder) {
  const { sort, product, address, quantity, gift, supplier, arrival } = order
  const goBack = useBackOrExit()
  // A missing type is looked up as 0, which has no entry, so the address is shown without a label.
  const kind = addressTypes.get(address.type ?? 0)
  // A row with an empty or missing text is left out below. The gift's title is blanked while the
  // order has a discount, which the price lines already show.
  const facts = [
    ['Nhà cung cấp', supplier],
    ['Sản phẩm', product.name],
    ['Số lượng', quantity],
    ['Quà tặng', discountOf(order) > 0 ? '' : gift?.title],
    ['Giao hàng dự kiến', arrival],
  ] as const
  // Built once and placed by sort.beginsWithGoods: below the goods for gas, above them for water.
  // Its button goes back instead of editing the address here.
  const receiver = (
    <BaseCard hasShadow={false} className="p-16">
      <h2 className="mb-12 flex justify-between font-bold text-16">
        Thông tin nhận hàng
        <button type="button" onClick={goBack} className="font-normal text-14 text-info">
          Thay đổi
        </button>
      </h2>
      <p className="font-bold">{[receiverOf(address), address.phone].filter(Boolean).join(' - ')}</p>
      <p className="mt-4 line-clamp-4">
        {kind && <span className="mr-8 rounded-4 bg-surface px-8 py-2 text-12">{kind}</span>}
        {address.fullAddress}
      </p>
    </BaseCard>
  )
  return (
    <div className="flex flex-col gap-8 text-14 text-utility-ink">
      {!sort.beginsWithGoods && receiver}
      <BaseCard hasShadow={false} className="p-16">
        <h2 className="mb-12 font-bold text-16">{sort.title}</h2>
        <dl className="flex flex-col gap-12">
          {facts.map(
            ([name, value]) =>
              value && (
                <div key={name} className="flex justify-between gap-16">
                  <dt className="shrink-0">{name}</dt>
                  <dd className="min-w-0 text-right wrap-anywhere">{value}</dd>
                </div>
              ),
          )}
        </dl>
      </BaseCard>
      {sort.beginsWithGoods && receiver}
    </div>
  )
}
