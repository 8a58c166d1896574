/*
 * Turns a sale agreed with the partner into the checkout that the payment pages work with. Making
 * it also starts a request for the held tickets, whose answer reaches the summary through the
 * `held` cubit whenever it comes. The same `order` goes into the quote, the amount and the final
 * request, so they speak of the same price and product. Paying doesn't wait for the ticket details
 * and doesn't need them.
 */
import { extrasInfo } from '@/common/payment/payment-body'
import type { PaymentMethodType } from '@/common/payment/payment-method'
import { getCashbackData } from '@/common/redeem/redeem-code'
import { appliedCode, redeemPayment } from '@/common/redeem/redeem-payment'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { trackingAddToCart } from '@/common/tracking/digital-goods/net-core-tracking'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { formatCurrencyD } from '@/platform/format/money'
import { fail } from '@/platform/result/result'
import { setting } from '@/platform/settings/setting'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import type { Category } from '../../base/catalogue/category'
import type { Checkout } from '../../base/frame/checkout'
import { amountOf } from '../../base/paying/amount-of'
import { isNewCheckout } from '../../base/paying/confirm/method-rules'
import { makeOrder, quoteFees } from '../../base/paying/order-requests'
import { getHeldTickets, type HeldTickets } from '../lottery-api'
import type { SaleOrder } from './sale-order'
import { FactRows } from './ticket-facts'

/** Tickets as they are confirmed and paid. `codeProduct` is what codes know them by. */
export function lotteryCheckout(sale: SaleOrder, category: Category, codeProduct = 'lottery'): Checkout {
  // An undefined `codeProduct` becomes 'lottery' through the parameter's default, so a caller
  // without the configuration can leave it out.
  const { billCode, orderId, checkSum, total, ticketPrice, keepingFee } = sale
  const held = new Cubit<HeldTickets | undefined>(undefined)
  // Not awaited, so the checkout is returned at once and the summary first shows the codes it
  // already has.
  void loadTickets(sale, category, held)
  const order = { category, price: { total, supplierFee: keepingFee }, product: { id: codeProduct } }
  return {
    ...order,
    goods: billCode,
    Summary: summaryOf(sale, held),
    lines: () => [
      { type: 'NoneTitle', title: '', details: new Map([['Tiền vé', formatCurrencyD(ticketPrice)]]) },
    ],
    // Fees are tried in order, and only null or undefined passes on to the next. An `spFee` of 0
    // is therefore shown as 0 and doesn't give way to `serviceFee`; with neither known, 0 is
    // shown.
    fees: ({ spFee, serviceFee }) =>
      new Map([
        ['Phí giao dịch', formatCurrencyD(spFee ?? serviceFee ?? 0)],
        ['Phí lưu vé', formatCurrencyD(keepingFee)],
      ]),
    quote: (choice) => quoteFees(order, choice, { categoryGroupId: category.rootGroupId }),
    async pay(choice) {
      const { method, quote, code } = choice
      // The older checkout gets two checks of its own before anything is sent: the method must be
      // one it has a way for, and the user must have a wallet token. The new checkout skips both.
      if (!isNewCheckout(category)) {
        if (!method || !olderMethods.has(method.type))
          return fail({ kind: 'refused', code: '', message: noSuchMethod, answer: null })
        // Reached only with a supported method, so an unsupported one is refused without asking
        // for the user.
        if (!tirselUserTokenForApiDomain(await payingUser())) return missingToken('Tirsel user')
      }
      // `billCode`, `orderId` and `checkSum` go back just as the partner gave them. The amount is
      // worked out from the choice and the order; for the tests' sale, with no quote or code, it
      // is 22,000. Without a quote the markup is 0 and `feeHash` is undefined. The code's extras
      // are spread last, so they would win over a field of the same name.
      const body = {
        billcode: billCode,
        partnerOrderId: orderId,
        checkSum,
        totalAmount: amountOf(choice, order),
        totalMarkup: quote?.totalMarkup ?? 0,
        feeHash: quote?.feeHash,
        source: 'zorvo-buyer-android-app',
        isExportInvoice: false,
        ...extrasInfo(code?.couponCode),
      }
      // The path is a base to which the payment step is added: in the tests 'pay_process' for the
      // new checkout, 'wallet_account' or 'bank_account' for the older one.
      return makeOrder(path, body, order, choice, path)
    },
    facts: { price: ticketPrice },
  }
}

const path = 'lotte/v1/reservations'

/** The older checkout has no way for the others. */
const olderMethods: ReadonlySet<PaymentMethodType> = new Set(['Tirsel', 'ZaloPay', 'Atm', 'Credit'])
/**
 * Shown to the buyer as the refusal's message, both for an unsupported method and when none is
 * chosen.
 */
const noSuchMethod = 'Nguồn tiền này chưa hỗ trợ mua vé số. Bạn vui lòng chọn nguồn tiền khác.'

/** The buyer can pay without them. */
async function loadTickets(
  { billCode, orderId, ticketPrice, total }: SaleOrder,
  category: Category,
  held: Cubit<HeldTickets | undefined>,
): Promise<void> {
  // A failure ends here quietly: the summary stays without supplier and product, and the cart
  // isn't tracked, since the provider comes from this answer.
  const answer = await getHeldTickets(billCode, orderId)
  if (!answer.ok) return
  // The summary is updated before the tracking, so it doesn't depend on that.
  held.update(answer.value)
  trackingAddToCart({
    item_category: category.id ?? 'none',
    price: ticketPrice,
    amount: total,
    price_before_promo: ticketPrice,
    provider: answer.value.supplier ?? 'none',
    product_img_src: setting('lotteryPicture', 'https://pictures.zorvo.example/utilities/lottery.png'),
    ...getCashbackData(appliedCode(redeemPayment.state)),
  })
}

/**
 * Ties the sale and its cubit to a component without props. It is made once for each checkout; a
 * new function on each render would count as another component to React and remount the summary.
 */
const summaryOf = (sale: SaleOrder, held: Cubit<HeldTickets | undefined>) => () => (
  <Summary sale={sale} held={held} />
)

function Summary({ sale, held }: { sale: SaleOrder; held: Cubit<HeldTickets | undefined> }) {
  // `held` is undefined until the tickets arrive, so the empty object lets the rows render with
  // undefined values. The cubit's update then renders them again.
  const { supplier, ticketDetail } = useBloc(held) ?? {}
  return (
    <div className="flex flex-col gap-8">
      <BaseCardWithTitle title="Thông tin giao dịch" hasShadow={false}>
        <FactRows
          rows={[
            ['Nhà cung cấp', supplier],
            ['Mã đơn hàng', sale.orderId],
            ['Mã hóa đơn', sale.billCode],
          ]}
        />
      </BaseCardWithTitle>
      <BaseCardWithTitle title="Thông tin sản phẩm" hasShadow={false}>
        <FactRows
          rows={[
            ['Tên sản phẩm', ticketDetail?.productName],
            ['Số kỳ quay', ticketDetail?.drawNumber],
          ]}
        />
      </BaseCardWithTitle>
    </div>
  )
}
