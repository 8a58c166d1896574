/*
 * Turns an order from the florist's shop into the Checkout that is confirmed and paid: price,
 * summary, amount lines, fee quote, payment request and tracking. quote asks for the fees of the
 * buyer's choice, and pay sends the markup and fee hash of the quote that its choice carries. Both
 * start from the same toPay, which keeps category, price and product alike in the two requests.
 */
import type { ReactNode } from 'react'
import { extrasInfo } from '@/common/payment/payment-body'
import { BaseCard } from '@/common/ui/kit/base-card'
import { dateTextIn } from '@/platform/format/date-texts'
import { formatCurrencyD } from '@/platform/format/money'
import { fail } from '@/platform/result/result'
import type { Checkout } from '../base/frame/checkout'
import { makeOrder, quoteFees } from '../base/paying/order-requests'
import type { FlowerOrder } from './flower-order'
import { type FlowerShop, usualSupplier } from './flower-shop'
import { trackCheckout, trackOrder } from './track-flowers'

/** An order of the florist's, as it is confirmed and paid. */
export function flowerCheckout(order: FlowerOrder, shop: FlowerShop): Checkout {
  const { category } = shop
  const { amount, originalAmount, discount } = order
  // The total is what remains after the florist's discount, the original is the price before it:
  // 450 000 and 500 000, say. Without a codeProduct the product is left out altogether, rather
  // than sent with an undefined id.
  const toPay = {
    category,
    price: { total: amount, original: originalAmount },
    ...(shop.codeProduct && { product: { id: shop.codeProduct } }),
  }
  // Runs whenever a checkout is built, not when it is paid, so building it twice for one order
  // calls trackOrder twice.
  trackOrder(order, shop)
  return {
    ...toPay,
    goods: `${order.productCode} ${order.receiverPhone}`,
    Summary: summaryOf(order, shop),
    lines: () => [{ type: 'NoneTitle', title: '', details: amountLines(order) }],
    async quote(choice) {
      const answer = await quoteFees(toPay, choice, { categoryGroupId: category.rootGroupId })
      // Without a total nobody knows what the order would cost.
      if (answer.ok && answer.value.totalAmount === undefined)
        return fail({ kind: 'refused', code: '', message: '', answer: undefined })
      // A failure of quoteFees passes through as it is; only a good answer without a total is
      // turned into a refusal.
      return answer
    },
    // The body is built at the moment of paying, so it takes the quote and the coupon of the
    // choice made by then. Without a quote the markup is 0 and the fee hash undefined. The extras
    // are spread last and would win over a field of the same name.
    pay: (choice) =>
      makeOrder(
        'utilities/v1/flower-online',
        {
          receiverName: order.receiverName,
          receiverPhoneNumber: order.receiverPhone,
          receiverAddress: order.receiverAddress,
          productCode: order.productCode,
          productName: order.productName,
          billCode: order.billCode,
          totalMarkup: choice.quote?.totalMarkup ?? 0,
          discount,
          feeHash: choice.quote?.feeHash,
          source: 'zorvo-buyer-android-app',
          version: '102',
          ...extrasInfo(choice.code?.couponCode),
        },
        toPay,
        choice,
      ),
    facts: { price: originalAmount, quantity: 1 },
    trackMethod: (method) => trackCheckout(order, shop, method),
  }
}

/** The confirm page knows nothing of this order: its summary brings it along. */
const summaryOf = (order: FlowerOrder, shop: FlowerShop) => () => <FlowerSummary order={order} shop={shop} />

/**
 * With 450 000 to pay and 50 000 off, the lines read 500 000 and -50 000. A Map keeps the order of
 * its entries, so the price stays on top; without a discount it stands alone.
 */
function amountLines({ originalAmount, discount }: FlowerOrder): ReadonlyMap<string, string> {
  const total = ['Tổng tiền', formatCurrencyD(originalAmount)] as const
  return new Map(discount > 0 ? [total, ['Giảm giá (đối tác)', `-${formatCurrencyD(discount)}`]] : [total])
}

function FlowerSummary({ order, shop }: { order: FlowerOrder; shop: FlowerShop }) {
  // Name and phone may be missing: the empty one is filtered out before joining, so that the dash
  // only stands between two texts.
  const { receiverName = '', receiverPhone = '', receiverAddress, productName = '', deliverTime = '' } = order
  // A delivery time that dateTextIn gives no text for is shown as it came; an empty one drops the
  // row.
  const day = dateTextIn(deliverTime) || deliverTime
  return (
    <div className="flex flex-col gap-12">
      <Card title="Thông tin nhận hàng">
        <p className="font-bold wrap-anywhere">{[receiverName, receiverPhone].filter(Boolean).join(' - ')}</p>
        <p className="mt-4 line-clamp-4 leading-25 wrap-anywhere">{receiverAddress}</p>
      </Card>
      <Card title="Hoa và Quà">
        <dl className="flex flex-col gap-12">
          <Fact name="Nhà cung cấp" value={shop.supplier || usualSupplier} />
          <Fact name="Sản phẩm" value={productName} />
          {day && <Fact name="Giao hàng dự kiến" value={day} />}
        </dl>
      </Card>
    </div>
  )
}

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <BaseCard hasShadow={false} className="p-16 text-14 text-utility-ink">
    <h2 className="mb-12 font-extrabold text-16">{title}</h2>
    {children}
  </BaseCard>
)

/**
 * The name keeps its width and the value may break anywhere, so a long one without spaces stays
 * inside the row.
 */
const Fact = ({ name, value }: { name: string; value: string }) => (
  <div className="flex justify-between gap-16">
    <dt className="shrink-0">{name}</dt>
    <dd className="min-w-0 text-right wrap-anywhere">{value}</dd>
  </div>
)
