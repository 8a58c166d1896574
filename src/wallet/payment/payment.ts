import { underWay } from '@/common/payment/under-way'
import { bool, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { answerHost } from '../base/session/leave-wallet'
import { launched } from '../base/session/of-launch'
import type { WalletPayment } from '../base/session/wallet-launch'
import type { Order } from './order'
import { trackEnd } from './payment-events'

/** How a payment ends, as the shops read it: 1 is paid, 2 cancelled, 480 not decided yet, any other a failure. */
export interface PaymentEnd {
  code: number
  message: string
  subCode?: string
}

const OpenPayment = record({
  transactionId: text(),
  /** `Payment.isMoving` */
  isMoving: bool(),
  /** The shop knows that it is undecided. */
  isTold: bool(),
  /** Until when its last try may be at work, as `Date.now()` tells it. */
  until: maybe.int(),
})

/** Payments that were begun, and that nobody knows an end of. */
const openPayments = underWay('wallet/open_payments', OpenPayment)

/** The payment that the wallet was opened for. It ends once, and takes the wallet away with it. */
export class Payment {
  readonly order: Order
  readonly transactionId: string
  /** The order as it came: JSON in Base64. Services want it back like that. */
  readonly data: string
  readonly merchantToken: string
  readonly deepLink: string
  readonly isRepayment: boolean
  /** How it stood when the module was ended, or the shop was told that it is undecided. */
  readonly before: Of<typeof OpenPayment> | undefined
  #note
  #isMoving = false
  #isOver = false

  constructor(order: Order, given: WalletPayment, deepLink = '') {
    const { transactionId, transactionData, merchantToken, isRepayment = false } = given
    this.order = order
    this.transactionId = transactionId
    this.data = transactionData
    this.merchantToken = merchantToken
    this.deepLink = deepLink
    this.isRepayment = isRepayment
    this.#note = openPayments.open((payment) => payment.transactionId === transactionId)[0]
    this.before = this.#note?.what
    // Another visit may be another buyer's: nothing closes that.
    launched.listen(() => {
      this.#isOver = true
    })
  }

  /** A call is on its way that may move the money, or has brought no answer. */
  get isMoving(): boolean {
    return this.#isMoving
  }

  set isMoving(isMoving: boolean) {
    this.#isMoving = isMoving
    if (this.#isOver) return
    this.#note ??= openPayments.begin({ transactionId: this.transactionId, isMoving, isTold: false })
    this.#note.add({ isMoving, isTold: false })
  }

  get isOver(): boolean {
    return this.#isOver
  }

  /** An earlier try may be at work, though the wallet knows of no money yet. */
  get isDoubtful(): boolean {
    return Date.now() < (this.before?.until ?? 0)
  }

  end(told: PaymentEnd): void {
    if (this.#isOver) return
    this.#isOver = true
    // Neither a refusal of another try nor turning back from it calls off the earlier one.
    const isStillOpen = told.code !== 1 && told.code !== undecided.code && this.isDoubtful
    const { code, message, subCode = '' } = isStillOpen ? undecided : told
    // What nobody has answered is over in minutes; what the service itself calls undecided may take longer. Leaving while
    // that is looked up doesn't shorten it.
    const until = Math.max(Date.now() + (told === undecided ? 3 : 60) * 60_000, this.before?.until ?? 0)
    // The shop may have it paid once more: then it is looked up first.
    if (code === undecided.code) this.#note?.add({ isTold: true, ...(!isStillOpen && { until }) })
    else this.#note?.settle()
    trackEnd(this, { code, message })
    void answerHost({
      merchant_token: this.merchantToken,
      order_id: this.order.orderInfoId,
      transaction_id: this.transactionId,
      error_code: code,
      error_message: message,
      card_one_click_id: '',
      error_sub_code: subCode,
    })
  }

  complete = (message = ''): void => this.end({ code: 1, message })

  fail = (message = ''): void => this.end({ code: 0, message: message || 'Thanh toán thất bại' })

  cancel = (): void => this.end({ code: 2, message: 'Hủy thanh toán' })

  /** The buyer turns back. Money that may be gone isn't called back by that: then the shop has to look. */
  leave = (): void => (this.isMoving ? this.end(undecided) : this.cancel())
}

/** Nobody knows yet whether the money has moved. */
export const undecided: PaymentEnd = { code: 480, message: 'Giao dịch đang được xử lý' }
