/*
 * Builds the checkout for one course: its summary, the extra cards, the price lines, the fee quote
 * and the order request. The quantity isn't kept here but read from the chosen quantities whenever
 * it is needed, so the total, the lines and the order agree on it. A step in CourseSummary stores
 * the new quantity and then sends `changed`. The receiver and the invoice are created per checkout
 * and shared between the cards that edit them and the request that reads them in pay.
 */
import { extrasInfo } from '@/common/payment/payment-body'
import { Stepper } from '@/common/ui/input/stepper'
import { BaseCard } from '@/common/ui/kit/base-card'
import { formatCurrencyD } from '@/platform/format/money'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { Category } from '../../base/catalogue/category'
import type { Checkout } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import { InvoiceCard } from '../../base/invoices/invoice-card'
import { Invoice } from '../../base/orders/invoice'
import { amountOf } from '../../base/paying/amount-of'
import { makeOrder, quoteFees } from '../../base/paying/order-requests'
import { Receiver } from '../../base/receiver/receiver'
import { ReceiverCard } from '../../base/receiver/receiver-card'
import { chooseQuantity, quantityOf, useQuantity } from '../chosen-quantities'
import { type Course, discountOf, mostOf } from '../course'
import { trackMethod } from '../track-courses'

/** Codes for a course, as they are confirmed and paid. Their number can still be changed there. */
export function courseCheckout(course: Course, category: Category): Checkout {
  // A course without a price counts as 0 here, so the total stays a number.
  const { price = 0 } = course
  const receiver = new Receiver()
  const invoice = new Cubit<Invoice | undefined>(undefined)
  const changed = new Signal()
  // The total is a getter one level down, inside `price`. Spreading `order` below copies the
  // reference to that object, so the total stays live; a getter directly on `order` would be read
  // once by the spread and keep the old quantity. At a price of 200000, going from 1 to 3 codes
  // turns the total from 200000 into 600000.
  const order = {
    category,
    price: {
      get total() {
        return price * quantityOf(course)
      },
    },
    ...(course.codeProduct && { product: { id: course.codeProduct } }),
  }
  const service = (category.shortName ?? 'khóa học').toLowerCase()

  return {
    ...order,
    goods: course.slug,
    feeName: 'Phí dịch vụ',
    changed,
    Summary: withProps(CourseSummary, {
      course,
      service,
      // The quantity must be stored before the signal is sent, since whoever hears it may read the
      // total or the lines at once.
      onStep(quantity: number) {
        chooseQuantity(course, quantity)
        changed.send()
      },
    }),
    Extras: withProps(CourseExtras, { receiver, invoice, service }),
    // A function, so that the lines are worked out anew with the quantity of the moment.
    lines: () => [{ type: 'NoneTitle', title: '', details: linesOf(course) }],
    isComplete: receiver.check,
    // Takes the same `order` object as pay does, so that the fees are quoted for the total that is
    // then ordered.
    quote: (choice) => quoteFees(order, choice, { categoryGroupId: category.rootGroupId, supplierFee: 0 }),
    // Receiver, invoice and quantity are read at the moment of paying, not when the checkout was
    // built. The markup and the fee hash come from the same quote in `choice`; without a quote the
    // markup is 0 and the hash is undefined. The invoice itself is sent only when there is one, in
    // step with isExportInvoice.
    pay(choice) {
      const { phone, email } = receiver.state
      return makeOrder(
        'courses/2.0/orders',
        {
          itemId: course.id,
          receiverPhoneNumber: phone,
          receiverEmail: email,
          source: 'zorvo-buyer-android-app',
          totalAmount: amountOf(choice, order),
          totalMarkup: choice.quote?.totalMarkup ?? 0,
          feeHash: choice.quote?.feeHash,
          quantity: quantityOf(course),
          isExportInvoice: invoice.state !== undefined,
          ...(invoice.state && { invoice: Invoice.write(invoice.state) }),
          ...extrasInfo(choice.code?.couponCode),
        },
        order,
        choice,
        'courses/2.0/orders',
      )
    },
    // A getter like the total: each reading gives the current price and quantity.
    get facts() {
      return { price: order.price.total, quantity: quantityOf(course) }
    },
    trackMethod: (method) => trackMethod(course, category, method),
  }
}

function linesOf(course: Course): ReadonlyMap<string, string> {
  // Without an original price the price itself stands in, so the difference is 0. With 2 codes at
  // 400000 instead of 500000, the first line tells 1000000 and the discount line takes off 200000.
  // The discount line is left out unless discountOf gives more than 0.
  const { price = 0, originalPrice = price } = course
  const quantity = quantityOf(course)
  const discount = discountOf(course) ?? 0
  return new Map([
    [`Giá gốc (${quantity}x${formatCurrencyD(originalPrice)})`, formatCurrencyD(quantity * originalPrice)],
    ...(discount > 0
      ? [[`Chiết khấu ${discount}%`, `-${formatCurrencyD(quantity * (originalPrice - price))}`] as const]
      : []),
  ])
}

interface CourseSummaryProps {
  course: Course
  /** "khóa học" */
  service: string
  /**
   * Gets the new quantity itself, not the difference.
   */
  onStep: (quantity: number) => void
}

function CourseSummary({ course, service, onStep }: CourseSummaryProps) {
  // A hook rather than quantityOf, so that the card is drawn again when the quantity changes.
  const quantity = useQuantity(course)
  const facts = [
    [`Tên ${service}`, course.name],
    [`Danh mục ${service}`, course.category?.name],
    ['SKU', course.sku],
  ] as const
  return (
    <BaseCard hasShadow={false} className="p-16 text-14 text-body">
      <h2 className="mb-16 font-extrabold text-16 text-ink">Mua {service}</h2>
      <dl className="flex flex-col gap-12">
        {facts.map(([name, value]) => (
          <div key={name} className="flex justify-between gap-16">
            <dt className="shrink-0">{name}</dt>
            <dd className="min-w-0 text-right wrap-anywhere">{value}</dd>
          </div>
        ))}
        <div className="flex items-center justify-between">
          <dt>Số lượng</dt>
          <dd>
            <Stepper
              value={quantity}
              min={1}
              max={mostOf(course)}
              onStep={(isIncrease) => onStep(quantity + (isIncrease ? 1 : -1))}
            />
          </dd>
        </div>
      </dl>
    </BaseCard>
  )
}

interface CourseExtrasProps {
  receiver: Receiver
  invoice: Cubit<Invoice | undefined>
  service: string
}

/**
 * The invoice's form is a function, so it takes the receiver's phone and email as they stand when
 * it is called, including what was typed after this card was drawn.
 */
const CourseExtras = ({ receiver, invoice, service }: CourseExtrasProps) => (
  <>
    <ReceiverCard
      receiver={receiver}
      title={`Thông tin nhận mã ${service}`}
      phoneLabel="Số điện thoại nhận mã"
      emailLabel="Email nhận mã"
    />
    <InvoiceCard
      invoice={invoice}
      form={() => ({
        contact: ['contactName', 'contactPhoneNumber', 'contactEmail', 'contactAddress'],
        hasNote: true,
        receiver: { phoneNumber: receiver.state.phone, email: receiver.state.email },
        receiverLabel: 'Người nhận mã',
      })}
    />
  </>
)
