import { formatCurrencyD } from '@/platform/format/money'
import { Cubit } from '@/platform/state/cubit'
import { Category } from '../../base/catalogue/category'
import type { Checkout } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import { InvoiceCard } from '../../base/invoices/invoice-card'
import type { InvoiceForm } from '../../base/invoices/invoice-form-page'
import type { Invoice } from '../../base/orders/invoice'
import { amountOf } from '../../base/paying/amount-of'
import { makeOrder, quoteTickets } from '../../base/paying/order-requests'
import { Receiver } from '../../base/receiver/receiver'
import { cinemaTotal, priceOf } from '../cinema-amounts'
import { holdOf, type SeatedCinemaOrder } from '../cinema-order'
import { lastPaidCinema } from '../last-paid'
import { trackMethod } from '../track-cinemas'
import { fetchChainProduct } from './chain-product'
import { orderBody } from './order-body'
import { OrderSummary } from './order-summary'

/** Tickets with their seats, as they are confirmed and paid. */
export function cinemaCheckout(order: SeatedCinemaOrder): Checkout {
  const { tickets, snacks, showing } = order
  const receiver = new Receiver()
  const invoice = new Cubit<Invoice | undefined>(undefined)
  const payable = { category, price: { total: cinemaTotal(order), supplierFee: 0 }, product: {} }

  return {
    ...payable,
    goods: `${showing.chainId} ${showing.id}`,
    feeName: 'Phí dịch vụ',
    hold: holdOf(order),
    wayOut(code) {
      switch (code) {
        case '1':
          return { label: 'Về trang chủ', to: 'tien-ich' }
        case '2':
          return { label: 'Chọn lại ghế', to: order.ticketsPage }
        case '3':
          return { label: 'Chọn suất chiếu', to: order.showingsPage }
        default:
          return undefined
      }
    },
    isComplete: receiver.check,
    Summary: withProps(OrderSummary, { order, receiver }),
    Extras: withProps(InvoiceCard, { invoice, form: () => invoiceForm(receiver) }),
    lines: () => [
      {
        type: 'NoneTitle',
        title: '',
        details: new Map([
          ['Giá vé', formatCurrencyD(priceOf(tickets))],
          ...(snacks.length > 0 ? [['Đồ ăn', formatCurrencyD(priceOf(snacks))] as const] : []),
        ]),
      },
    ],
    quote: (choice) => quoteTickets(payable, choice, () => fetchChainProduct(showing)),
    async pay(choice) {
      const answer = await makeOrder(
        'cinema/2.0/reservations',
        {
          ...orderBody(order, choice, { receiver: receiver.state, invoice: invoice.state }),
          totalAmount: amountOf(choice, payable),
        },
        payable,
        choice,
        'cinema/2.0/reservations',
      )
      if (answer.ok) lastPaidCinema.update({ orderId: answer.value.orderId, order, fee: choice.quote })
      return answer
    },
    facts: { price: payable.price.total, quantity: order.seats.length },
    trackMethod: (method) => trackMethod(order, method),
  }
}

/** Cinemas take the older checkout, whatever the catalogue says of their tab. */
const category = Category.make({ id: 'cinema', href: 'tien-ich/ve-xem-phim' })

const invoiceForm = ({ state: { phone, email } }: Receiver): Omit<InvoiceForm, 'invoice'> => ({
  contact: ['contactName', 'contactPhoneNumber', 'contactEmail'],
  hasNote: true,
  receiver: { phoneNumber: phone, email },
})
