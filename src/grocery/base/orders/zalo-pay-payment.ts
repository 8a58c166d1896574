import { paymentZaloPay } from '@/platform/device/partner-wallets'
import { Countdown } from '@/platform/time/countdown'
import type { ReqCheckoutResultEntity } from './fetch-checkout-result'
import type { SaveOrderEntity } from './save-order-entity'
import { endOfZaloPay } from './zalo-pay'

/** How a payment ended, in the form in which the order's result is asked for. */
export type PaymentEnd = Omit<ReqCheckoutResultEntity, 'orderNumber'>

/**
 * Waits for the ZaloPay application, which can be opened again and tells nothing when the buyer doesn't come back. The
 * wait ends after 15 minutes by the clock, also when the phone sleeps meanwhile.
 */
export class ZaloPayPayment {
  readonly ended: Promise<PaymentEnd>
  readonly #order: SaveOrderEntity
  readonly #timeout: Countdown
  #end: (end: PaymentEnd) => void = () => {}
  #openings = 0

  constructor(order: SaveOrderEntity) {
    this.#order = order
    this.#timeout = new Countdown(Date.now() + 900_000, (left) => {
      if (left === 0) this.#close({ code: -1 })
    })
    this.ended = new Promise((resolve) => {
      this.#end = resolve
    })
  }

  async open(): Promise<void> {
    const opening = ++this.#openings
    const callback = await paymentZaloPay(this.#order.paymentId, this.#order.zaloPayAppId)
    // Only the last opening counts.
    if (opening === this.#openings) this.#close(endOfZaloPay(callback))
  }

  cancel(): void {
    this.#close({ code: 2 })
  }

  #close(end: PaymentEnd): void {
    this.#timeout.stop()
    this.#end(end)
  }
}
