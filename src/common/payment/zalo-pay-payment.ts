import { paymentZaloPay, type ZaloPayCallback } from '@/common/payment/partner-wallets'
import { Countdown } from '@/platform/time/countdown'

/** What ZaloPay told, unless the buyer called the payment off here, or nothing came in time. */
export type ZaloPayEnd = ZaloPayCallback | 'cancelled' | 'silent'

/** An order that a server has prepared for ZaloPay. */
export interface ZaloPayOrder {
  paymentId: string
  zaloPayAppId: string
}

/**
 * Waits for the ZaloPay application, which can be opened again and tells nothing when the buyer doesn't come back. The
 * wait ends after 15 minutes by the clock, also when the phone sleeps meanwhile.
 */
export class ZaloPayPayment {
  readonly ended: Promise<ZaloPayEnd>
  /** Brings ZaloPay's word that the order is paid all the same, when it comes after another end. */
  readonly paidLate: Promise<ZaloPayCallback>
  readonly #order: ZaloPayOrder
  readonly #timeout: Countdown
  #end: (end: ZaloPayEnd) => void = () => {}
  #payLate: (callback: ZaloPayCallback) => void = () => {}
  #hasEnded = false
  #isPaid = false
  #openings = 0

  constructor(order: ZaloPayOrder) {
    this.#order = order
    this.#timeout = new Countdown(Date.now() + 900_000, (left) => {
      if (left === 0) this.#close('silent')
    })
    this.ended = new Promise((resolve) => {
      this.#end = resolve
    })
    this.paidLate = new Promise((resolve) => {
      this.#payLate = resolve
    })
  }

  async open(): Promise<void> {
    const opening = ++this.#openings
    const callback = await paymentZaloPay(this.#order.paymentId, this.#order.zaloPayAppId)
    const isPaid = isPaidByZaloPay(callback)
    // Each opening may answer that the order is paid.
    if (this.#isPaid) return
    this.#isPaid = isPaid
    if (isPaid && this.#hasEnded) this.#payLate(callback)
    // Of several openings the last one counts, or the one that has paid.
    else if (isPaid || opening === this.#openings) this.#close(callback)
  }

  cancel(): void {
    this.#close('cancelled')
  }

  #close(end: ZaloPayEnd): void {
    this.#timeout.stop()
    this.#hasEnded = true
    this.#end(end)
  }
}

/** Every other status, or none, means that nothing is paid. */
export const isPaidByZaloPay = (end: ZaloPayEnd): boolean =>
  typeof end === 'object' && end.zpPaymentStatus.toLowerCase() === 'success'
