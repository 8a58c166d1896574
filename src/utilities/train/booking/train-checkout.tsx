/*
 * Turns a filled order into what the shared checkout needs: the price, the summary, the invoice
 * card, the quote and the payment. Quote and payment both work from one `payable`, so they start
 * from the same total. The order is noted before it is sent, and the note is taken back only when
 * the failure shows that nothing was booked at that price.
 */
import { mayHaveActed } from '@/platform/http/outcome-of'
import { setting } from '@/platform/settings/setting'
import { Cubit } from '@/platform/state/cubit'
import type { Checkout } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import { InvoiceCard } from '../../base/invoices/invoice-card'
import type { InvoiceForm } from '../../base/invoices/invoice-form-page'
import type { Invoice } from '../../base/orders/invoice'
import { amountOf } from '../../base/paying/amount-of'
import { makeOrder, quoteTickets } from '../../base/paying/order-requests'
import { fetchProductId } from '../../base/paying/product-id'
import { lastPaidTrain } from '../last-paid'
import { noteOrder } from '../sent-orders'
import { trackMethod } from '../track-trains'
import { trainTotal } from '../train-amounts'
import { type FilledTrainOrder, holdOf } from '../train-order'
import { orderBody } from './order-body'
import { OrderSummary } from './order-summary'

/** A trip for all its passengers, as it is confirmed and paid. */
export function trainCheckout(order: FilledTrainOrder): Checkout {
  const { category } = order.search
  // Shared by the card, which receives the cubit, and by `pay`, which reads its state only when
  // paying, so an invoice filled in later still counts.
  const invoice = new Cubit<Invoice | undefined>(undefined)
  const payable = { category, price: { total: trainTotal(order.passengers) }, product: {} }

  return {
    ...payable,
    goods: `${order.departure.train.code} ${order.search.departure} ${order.contact.phone}`,
    hold: holdOf(order),
    Summary: withProps(OrderSummary, { order }),
    Extras: withProps(InvoiceCard, { invoice, form: invoiceForm }),
    lines: () => [],
    // There is no more to tell of it than its amount.
    fees: () => new Map(),
    // The product id is passed as a function, so nothing is fetched by setting up the checkout.
    quote: (choice) => quoteTickets(payable, choice, () => fetchProductId('train')),
    async pay(choice) {
      // Comes before the request, so that the order is already noted while the answer is
      // outstanding.
      const takeBack = noteOrder(order)
      const answer = await makeOrder(
        'train/4.5/reservations',
        { ...orderBody(order, choice, invoice.state), totalAmount: amountOf(choice, payable) },
        payable,
        choice,
        'train/2.0/reservations',
      )
      // After success the note stays. It goes on a changed price, or on a failure that can't have
      // acted; if the reservation may have gone through despite the failure, it stays too.
      if (answer.ok) lastPaidTrain.update({ orderId: answer.value.orderId, order, fee: choice.quote })
      else if (answer.failure.kind === 'priceChanged' || !mayHaveActed(answer.failure)) takeBack()
      // Failures are returned as well, for the checkout to deal with.
      return answer
    },
    facts: { price: payable.price.total, quantity: order.passengers.length },
    // The inner call is the imported `trackMethod`, not this property, and adds the order to it.
    trackMethod: (method) => trackMethod(order, method),
  }
}

/** The railway only wants to know the company. */
const invoiceForm = (): Omit<InvoiceForm, 'invoice'> => ({
  title: 'Vui lòng điền đầy đủ thông tin xuất hóa đơn như bên dưới',
  note: 'Zorvo sẽ chuyển thông tin của bạn đến nhà cung cấp. Từ 3-7 ngày làm việc kể từ lúc giao dịch hoàn tất bạn vui lòng tham khảo thông tin chi tiết hóa đơn tại website:',
  link: { text: invoiceSite, address: invoiceSite },
})

/** Where the railway shows its invoices. */
const invoiceSite = setting('trains.invoices', 'https://invoices.railway.example')
