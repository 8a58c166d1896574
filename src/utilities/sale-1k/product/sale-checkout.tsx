import { BaseCard } from '@/common/ui/kit/base-card'
import { formatCurrencyD } from '@/platform/format/money'
import type { Category } from '../../base/catalogue/category'
import type { Checkout } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import { amountOf } from '../../base/paying/amount-of'
import { makeOrder, quoteFees } from '../../base/paying/order-requests'
import { Receiver } from '../../base/receiver/receiver'
import { ReceiverCard } from '../../base/receiver/receiver-card'
import type { SaleProduct } from '../sale-api'

/** A product of the sale, as it is confirmed and paid. `inviteCode` is that of the friend who invited the buyer. */
export function saleCheckout(product: SaleProduct, category: Category, inviteCode: string): Checkout {
  const { id, price = 0, quantity } = product
  const total = price * quantity
  const receiver = new Receiver({ optional: 'email' })
  const order = { category, price: { total }, ...(id !== undefined && { product: { id: String(id) } }) }
  return {
    ...order,
    goods: product.slug,
    takesCodes: false,
    feeName: 'Phí dịch vụ',
    Summary: withProps(ProductSummary, { product, service: category.shortName ?? '' }),
    Extras: withProps(ReceiverCard, { receiver, title: 'Thông tin nhận sản phẩm' }),
    lines: (choice) => [
      {
        type: 'NoneTitle',
        title: '',
        details: new Map([['Tổng tiền', formatCurrencyD(amountOf(choice, order))]]),
      },
    ],
    isComplete: receiver.check,
    quote: (choice) =>
      quoteFees(order, choice, { categoryGroupId: category.rootGroupId, supplierFee: 0, voucherValue: 0 }),
    pay: (choice) =>
      makeOrder(
        'event-1k/v4/orders',
        {
          itemId: id,
          receiverPhoneNumber: receiver.state.phone,
          receiverEmail: receiver.state.email || undefined,
          source: 'zorvo-buyer-android-app',
          totalAmount: amountOf(choice, order),
          totalMarkup: choice.quote?.totalMarkup ?? 0,
          feeHash: choice.quote?.feeHash,
          quantity,
          isExportInvoice: false,
          inviteCode: inviteCode || undefined,
        },
        order,
        choice,
        'event-1k/v4/orders',
      ),
    facts: { price: total, quantity },
  }
}

const ProductSummary = ({ product, service }: { product: SaleProduct; service: string }) => (
  <BaseCard hasShadow={false} className="p-16 text-14 text-body">
    <h2 className="mb-16 font-extrabold text-16 text-ink">Mua {service}</h2>
    <p className="mb-12 flex justify-between gap-16">
      Tên sản phẩm <span className="min-w-0 text-right wrap-anywhere">{product.name}</span>
    </p>
    <p className="flex justify-between">
      Số lượng <span>{product.quantity}</span>
    </p>
  </BaseCard>
)
