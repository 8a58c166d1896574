import type { KYCMessage } from '@/common/payment/kyc-message'
import { checkPaymentInstalledStatus } from '@/common/payment/partner-apps'
import { checkLimitKYC, getPaymentSourceV3 } from '@/common/payment/payment-api'
import { PaymentMethod } from '@/common/payment/payment-method'
import { paymentMethodOf } from '@/common/payment/payment-method-of'
import { getCurrentPaymentMethod, paymentMethodCache } from '@/common/payment/payment-source-bloc'
import type { PaymentSourceChoice } from '@/common/payment/payment-source-screen'
import type { Common, PaymentMethods } from '@/common/payment/payment-sources'
import { type AppliedCode, isDiscountVoucher } from '@/common/redeem/redeem-code'
import { checkAndDo } from '@/common/session/check-and-do'
import { finalUser } from '@/common/session/final-user'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { reportError } from '@/platform/report/report-error'
import { fail, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { Checkout, Choice } from '../../frame/checkout'
import { amountOf } from '../amount-of'
import { trackConfirmation } from '../track-payment'
import { hasWalletLimit, obstacleTo, stoppedBy } from './method-rules'

export interface PaymentState extends Choice {
  code?: AppliedCode
  /** Whether the wallet lets the amount pass; it is asked anew for each method and amount. */
  limit?: KYCMessage
  isCheckingMethod: boolean
  quoting: 'none' | 'loading' | 'loaded' | { failure: HttpFailure | Refusal }
  /** From the tap that pays until that has ended, well or not: nothing can be chosen meanwhile. */
  isLocked: boolean
  /** The order is on its way to the service. */
  isOrdering: boolean
}

/**
 * What the buyer chooses while confirming an order, and what it costs by that. Of several answers only the newest
 * request's counts.
 */
export class Payment extends Cubit<PaymentState> {
  /** There is no method that could be taken by itself: the buyer has to choose one. */
  readonly methodNeeded = new Signal()
  /** The buyer wanted to pay, but something on the page is missing. */
  readonly incomplete = new Signal()
  readonly checkout: Checkout
  #common: Common | undefined
  #quotes = 0
  #limits = 0

  constructor(checkout: Checkout) {
    super({ isCheckingMethod: true, quoting: 'none', isLocked: false, isOrdering: false })
    this.checkout = checkout
    checkout.changed?.listen(() => {
      if (this.isDisposed) return
      // The old price is no longer true, whatever the new one will be; nor is what the wallet said to it.
      this.update(({ quote: _, newPrices: __, limit: ___, ...state }) => state)
      if (!this.state.method) return
      this.update((state) => ({ ...state, isCheckingMethod: true }))
      void Promise.all([this.#checkLimit(), this.quote()])
    })
  }

  /** What the buyer pays, as far as it is known. */
  get amount(): number {
    return amountOf(this.state, this.checkout)
  }

  /** Takes the method of the last payment, if it can pay this one, too. */
  async open(): Promise<void> {
    if (!(await this.hasWallet())) return this.update((state) => ({ ...state, isCheckingMethod: false }))
    this.update((state) => ({ ...state, isCheckingMethod: true }))
    paymentMethodCache.paymentMethod = undefined
    const method = await this.#lastMethod()
    if (this.isDisposed || this.state.method) return
    if (method) await this.choose(method)
    else {
      this.update((state) => ({ ...state, isCheckingMethod: false }))
      this.methodNeeded.send()
    }
  }

  /** Whether the buyer has a linked wallet, after they could sign in and link it. */
  async hasWallet(): Promise<boolean> {
    await checkAndDo(undefined, this.checkout.category.id)
    return finalUser.state.user.userStatus === 'Linked'
  }

  async #lastMethod(): Promise<PaymentMethod | undefined> {
    const answer = await getPaymentSourceV3(this.amount, this.checkout.category.id ?? '')
    if (!answer.ok) return undefined
    this.#common = answer.value.common
    const last = answer.value.listMethods?.find(({ status }) => status?.lastPayment)
    if (!last?.status?.isActive || last.metadata?.isDisabled) return undefined
    const method = this.#methodOf(last)
    if (method.type === 'Tirsel') return (method.wallet?.totalAmount ?? 0) < this.amount ? undefined : method
    if (method.type !== 'ZaloPay' && method.type !== 'Momoa2a') return method
    const { isZaloPayInstalled, isMomoInstalled } = await checkPaymentInstalledStatus()
    return (method.type === 'ZaloPay' ? isZaloPayInstalled : isMomoInstalled) ? method : undefined
  }

  #methodOf = (row: PaymentMethods) =>
    paymentMethodOf(row, {
      common: this.#common,
      checkoutVersion: this.checkout.category.checkoutVersion,
    })

  /** Takes what the buyer has chosen from all methods. */
  async take(choice: PaymentSourceChoice): Promise<void> {
    const added = choice.kind === 'added' ? getCurrentPaymentMethod(choice.result) : undefined
    const method = choice.kind === 'method' ? choice.method : added && this.#methodOf(added)
    if (method) await this.choose(method, { isByBuyer: true })
  }

  async choose(method: PaymentMethod, { isByBuyer = false } = {}): Promise<void> {
    const { isLocked, method: last } = this.state
    if (isLocked) return
    paymentMethodCache.paymentMethod = method
    // The same wallet may hold more money by now.
    if (last && PaymentMethod.same(method, last)) return this.update((state) => ({ ...state, method }))
    this.update(({ limit: _, ...state }) => ({ ...state, method, isCheckingMethod: true }))
    await Promise.all([this.#checkLimit(), this.quote({ isByBuyer })])
  }

  /** Hears which code counts. A discount changes the price; other codes pay back later. */
  setCode(code: AppliedCode | undefined): void {
    const { code: last } = this.state
    this.update(({ code: _, ...state }) => ({ ...state, ...(code && { code }) }))
    if (isDiscountVoucher(last) || isDiscountVoucher(code)) void this.quote()
  }

  /** Asks what the payment costs by the present choice: after each change, and again after a failure. */
  async quote({ isByBuyer = false } = {}): Promise<void> {
    const { method } = this.state
    if (!method) return
    const number = ++this.#quotes
    const { amount } = this
    this.update((state) => ({ ...state, quoting: 'loading' }))
    const answer = await settled(this.checkout.quote(choiceOf(this.state)))
    if (number !== this.#quotes || this.isDisposed) return
    this.update(({ quote: _, newPrices: __, ...state }) =>
      answer.ok
        ? { ...state, quote: answer.value, quoting: 'loaded' }
        : { ...state, quoting: { failure: answer.failure } },
    )
    if (this.amount !== amount) void this.#checkLimit()
    if (!answer.ok) return
    if (isByBuyer) this.checkout.trackMethod?.(method)
    trackConfirmation(this.checkout, this.state.code)
  }

  async #checkLimit(): Promise<void> {
    const number = ++this.#limits
    const { method } = this.state
    const limit = method && (await this.#limitOf(method))
    if (number !== this.#limits) return
    this.update(({ limit: _, ...state }) => ({ ...state, ...(limit && { limit }), isCheckingMethod: false }))
  }

  async #limitOf(method: PaymentMethod): Promise<KYCMessage | undefined> {
    const { amount } = this
    const isPaidByCashback = (method.wallet?.cashbackAmount ?? 0) >= amount
    if (isPaidByCashback || !hasWalletLimit(method, this.checkout.category)) return undefined
    const answer = await checkLimitKYC(amount)
    return answer.ok ? answer.value : undefined
  }

  /** Sends the order. Its answer may bring new prices, which the buyer agrees to by paying again. */
  async make(choice: Choice): Promise<Awaited<ReturnType<Checkout['pay']>>> {
    this.update((state) => ({ ...state, isOrdering: true }))
    const answer = await settled(this.checkout.pay(choice))
    const failure = answer.ok ? undefined : answer.failure
    const newPrices = failure?.kind === 'priceChanged' ? failure.dataError : undefined
    this.update((state) => ({ ...state, isOrdering: false, ...(newPrices && { newPrices }) }))
    if (newPrices) void this.#checkLimit()
    return answer
  }

  /** Holds all choices still during a task. Nothing happens while there is another one. */
  async whileLocked<T>(task: () => Promise<T>): Promise<T | undefined> {
    if (this.state.isLocked) return undefined
    this.update((state) => ({ ...state, isLocked: true }))
    try {
      return await task()
    } finally {
      this.update((state) => ({ ...state, isLocked: false }))
    }
  }
}

export const choiceOf = ({ method, code, quote, newPrices }: PaymentState): Choice => ({
  ...(method && { method }),
  ...(code && { code }),
  ...(quote && { quote }),
  ...(newPrices && { newPrices }),
})

/** Whether the order can be paid by what is chosen; the limit is told at the tap. */
export function canPay(state: PaymentState, checkout: Checkout): boolean {
  const { method, quoting, isCheckingMethod, isLocked } = state
  if (!method || quoting !== 'loaded' || isCheckingMethod || isLocked) return false
  if (checkout.refusal?.state !== undefined) return false
  // "Thử lại" may be tapped when seats are given up already; the page says so itself.
  if (checkout.hold && checkout.hold.until <= Date.now()) return false
  return obstacleTo(amountOf(state, checkout), method, checkout.category) === undefined
}

export const limitMessage = ({ limit }: PaymentState): string | undefined => {
  const stop = stoppedBy(limit)
  return stop && (stop.errorDescription ?? '')
}

/** A fault in a service's own code ends its request, too. */
async function settled<T, F>(
  answer: Promise<Result<T, F>>,
): Promise<Result<T, F | { kind: 'unreadable'; error: unknown }>> {
  try {
    return await answer
  } catch (error) {
    reportError(error)
    return fail({ kind: 'unreadable', error })
  }
}
