import { askPatiently } from '@/common/payment/ask-patiently'
import { channel } from '@/platform/host/host'
import { mayOpen } from '@/platform/navigation/address'
import { appInFront } from '@/platform/navigation/use-route'
import { Cubit } from '@/platform/state/cubit'
import { Countdown } from '@/platform/time/countdown'
import { after, pause } from '@/platform/time/timer'
import { codeOf, isUnheard, type WalletFailure } from '../../base/client/open-answer'
import { fetchSessionMerchantToken } from '../../base/client/wallet-tokens'
import { showAlert } from '../../base/kit/show-alert'
import { updateSession } from '../../base/session/wallet-session'
import { type Payment, undecided } from '../payment'
import { failureOf, tell } from '../payment-failure'
import { type Arrival, fetchAccount, fetchArrival, resultOf, type TransferAccount } from './transfer-api'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Opens a bank's application by a link that was made for one payment. Nothing is answered. */
    '/channel/tirsel actionOpenBankWithScheme'(argument: [{ scheme: string }]): void
  }
}

interface TransferState {
  readonly account?: TransferAccount
  /** Until when the money has to be there, as `Date.now()` tells it. */
  readonly deadline?: number
  /** From when on the buyer can say that it is sent. */
  readonly readyAt?: number
  /** Leads into the bank's application, which makes the transfer by itself. */
  readonly bankLink?: string
  /** Nobody could be asked for the account. */
  readonly hasFailed?: boolean
}

/** A payment by bank transfer: opens an account for the order, and waits for the money until its time is over. */
export class TransferPayment extends Cubit<TransferState> {
  readonly #payment: Payment
  readonly #isOpenedAgain: boolean
  #isLeaving = false
  #stopCounting = () => {}
  #stopWaiting = () => {}
  readonly #stopHearing = appInFront.subscribe((isInFront) => {
    // A phone that slept has missed some of the questions.
    if (isInFront) this.#later(this.state.bankLink ? 2000 : 1000)
  })

  /** With `isOpenedAgain` the buyer may just come from the bank's application: it isn't opened unasked. */
  constructor(payment: Payment, isOpenedAgain = false) {
    super({})
    this.#payment = payment
    this.#isOpenedAgain = isOpenedAgain
  }

  async start(): Promise<void> {
    this.emit({})
    const merchant = await fetchSessionMerchantToken()
    if (this.#isOver) return
    if (!merchant.ok) return this.#refuse(merchant.failure, 29)
    updateSession({ merchantToken: merchant.value.token })

    let answer = await fetchAccount(this.#payment)
    // The account of a new order takes its time.
    for (let count = 0; !answer.ok && codeOf(answer.failure) === notReady && count < 12; count++) {
      await pause(5000)
      if (this.#isOver) return
      answer = await fetchAccount(this.#payment)
    }
    if (this.#isOver) return
    if (!answer.ok) return this.#refuse(answer.failure, 33)
    const { isVNPay, vnPay } = answer.value
    if (isVNPay === 1 && vnPay?.link && mayOpen(vnPay.link)) {
      this.emit({ bankLink: vnPay.link })
      if (!this.#isOpenedAgain) this.openBank()
      return
    }
    this.emit({ account: answer.value, readyAt: Date.now() + 7000 })
    await this.#follow()
  }

  openBank(): void {
    const { bankLink: scheme } = this.state
    if (scheme) void channel('/channel/tirsel').call('actionOpenBankWithScheme', [{ scheme }])
  }

  /** The buyer says that the money is sent. */
  async check(): Promise<void> {
    const arrival = await this.#lookPatiently()
    if (this.#isOver) return
    // It may be on its way all the same: the questions go on. Whoever comes back again reads this once.
    if (!arrival) return showAlert({ message: 'Kiểm tra kết nối mạng và thử lại bạn nhé.', code: 34 })
    const { message, status } = arrival
    const result = resultOf(arrival)
    // The money may be on its way: called a failure, it would be sent again.
    if (result === undefined)
      return showAlert({ message: message || 'Chưa nhận được tiền. Bạn vui lòng chờ trong giây lát.' })
    this.#payment.end({
      // Here 1 is a failure, which to the shop means "paid".
      code: result === 1 ? 0 : result,
      message: message || 'Thanh toán thất bại',
      subCode: status === undefined ? '' : String(status),
    })
  }

  /** The buyer gives up. Money that has arrived by now pays the order all the same. */
  async cancel(): Promise<void> {
    this.#isLeaving = true
    const { account, bankLink } = this.state
    // Nobody has sent money to an account that they haven't seen.
    if (!account && !bankLink && !this.#payment.before) return this.#payment.cancel()
    const arrival = await this.#lookPatiently()
    if (arrival) this.#payment.cancel()
    else this.#payment.end(undecided)
  }

  override dispose(): void {
    super.dispose()
    this.#stopHearing()
    this.#stopCounting()
    this.#stopWaiting()
  }

  get #isOver(): boolean {
    return this.isDisposed || this.#payment.isOver || this.#isLeaving
  }

  /** Asks whether the money is there, which ends the payment. Nothing when nobody can tell. */
  async #look(): Promise<Arrival | undefined> {
    const answer = await fetchArrival(this.#payment)
    if (answer.ok && resultOf(answer.value) === 0) this.#payment.complete()
    return answer.ok ? answer.value : undefined
  }

  /** The same where a "no" is to count: the bank may just be sending the money. */
  #lookPatiently(): Promise<Arrival | undefined> {
    return askPatiently(
      async () => (this.#payment.isOver ? undefined : this.#look()),
      (arrival) => arrival !== undefined && resultOf(arrival) !== 0,
    )
  }

  /** Looks, and counts down from what is left now. */
  async #follow(): Promise<void> {
    const arrival = await this.#look()
    if (this.#isOver) return
    if (!arrival) return this.#later(10_000)
    const deadline = Date.now() + (arrival.timeRemain ?? 0) * 1000
    this.emit({ ...this.state, deadline })
    this.#stopCounting()
    const countdown = new Countdown(deadline, (left) => {
      if (this.#isOver) countdown.stop()
      else if (left === 0) void this.#expire()
      else if (left % 10_000 === 0) void this.#look()
    })
    this.#stopCounting = () => countdown.stop()
  }

  #later(milliseconds: number): void {
    this.#stopWaiting()
    this.#stopWaiting = after(milliseconds, () => {
      if (this.#isOver) return
      if (this.state.bankLink) void this.check()
      else if (this.state.account) void this.#follow()
    })
  }

  async #expire(): Promise<void> {
    const arrival = await this.#lookPatiently()
    if (!arrival) return this.#payment.end(undecided)
    this.#payment.fail('Thời hạn thanh toán chuyển khoản đã hết. Xin vui lòng thực hiện lại.')
  }

  async #refuse(answer: WalletFailure, place: number): Promise<void> {
    if (isUnheard(answer)) return this.emit({ hasFailed: true })
    // An account that the buyer had before may be closed because the money has come.
    const { before } = this.#payment
    const arrival = before && (await this.#lookPatiently())
    if (this.#isOver) return
    const failure = failureOf(answer, place)
    const message = codeOf(answer) === notReady ? neverReady : failure.message
    await tell({ ...failure, message })
    if (before && !arrival) this.#payment.end(undecided)
    else this.#payment.fail(message)
  }
}

const notReady = '480'

const neverReady =
  'Khởi tạo giao dịch thanh toán với phương thức chuyển khoản thất bại. Vui lòng thử lại sau hoặc chọn phương thức thanh toán khác'
