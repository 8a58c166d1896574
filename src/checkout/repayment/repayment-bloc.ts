import { CheckoutError } from '@/checkout/base/checkout-error'
import { trackRepaymentClick, trackRepaymentView } from '@/checkout/base/order-tracking'
import { isPlaced, type SavedOrder } from '@/checkout/base/saved-order'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { fetchRepayment, type Repayment, repay } from './repayment-api'

interface RepaymentState {
  repayment: Repayment | undefined
  isLoading: boolean
  /** Nothing has been loaded yet, and the last try has failed. */
  hasFailed: boolean
  /** HTML; what the buyer has to know now. */
  notice: string
}

/** An order that was placed and not paid. */
export class RepaymentBloc extends Cubit<RepaymentState> {
  readonly orderNumber: string
  /** The order can't be paid again: it is paid, or unknown, or the service has given up on it. */
  readonly ended = new Signal<CheckoutError>()
  #isFirst = true

  constructor(orderNumber: string) {
    super({ repayment: undefined, isLoading: false, hasFailed: false, notice: '' })
    this.orderNumber = orderNumber
  }

  async load(asked = fetchRepayment(this.orderNumber)): Promise<void> {
    this.#change({ isLoading: true, hasFailed: false })
    const answer = await asked
    if (!answer.ok) {
      const { repayment, notice } = this.state
      this.#change({ isLoading: false, hasFailed: !repayment, notice: repayment ? notice || tryAgain : '' })
      return
    }
    const { value } = answer
    const [error] = value.errors
    if (this.#isFirst) trackView(value)
    this.#isFirst = false
    if (value.orderNumber === 0 || (error && isFinal(error))) this.ended.send(error ?? notFound)
    this.#change({ isLoading: false, repayment: value, ...(error && { notice: error.message }) })
  }

  /** Answers the order, to be paid now; nothing when that isn't possible, and the buyer has been told why. */
  async repay(): Promise<SavedOrder | undefined> {
    const { repayment, isLoading } = this.state
    if (!repayment || repayment.isDisabled || isLoading) return undefined
    this.#change({ isLoading: true, notice: '' })
    const answer = await repay(this.orderNumber, repayment)
    if (answer.ok && isPlaced(answer.value)) {
      trackRepaymentClick('repayment', 'pass')
      this.#change({ isLoading: false })
      return { ...answer.value, orderNumber: answer.value.orderNumber || this.orderNumber }
    }
    // Another buyer has taken this one's place: the order is none of theirs.
    if (!answer.ok && answer.failure.kind === 'cancelled') return undefined
    const [error] = answer.ok ? answer.value.errors : []
    if (error && isFinal(error)) {
      this.ended.send(error)
      this.#change({ isLoading: false })
      return undefined
    }
    trackRepaymentClick('repayment', 'fail')
    const isUnknown = !answer.ok && mayHaveActed(answer.failure)
    this.#change({ notice: error?.message || (isUnknown ? unknown : tryAgain) })
    // The service tells how the order stands: it may have been paid.
    await this.load()
    return undefined
  }

  closeNotice(): void {
    this.#change({ notice: '' })
  }

  #change(changes: Partial<RepaymentState>): void {
    this.update((state) => ({ ...state, ...changes }))
  }
}

const tryAgain = 'Có lỗi xảy ra, bạn vui lòng thử lại.'
const unknown = 'Chưa rõ kết quả thanh toán. Bạn vui lòng kiểm tra đơn hàng trước khi thanh toán lại.'

/** The order is paid, unknown, or past paying. */
const isFinal = ({ code }: CheckoutError): boolean => ['201', '404', '500'].includes(code)

const notFound = CheckoutError.make({ code: '404', message: 'Không tìm thấy đơn hàng' })

function trackView({ errors, isError, payment }: Repayment): void {
  if (errors.length > 0) trackRepaymentView('other_error')
  else if (!isError) trackRepaymentView('no_error')
  else if (payment.needsCard) trackRepaymentView('card_expire')
}
