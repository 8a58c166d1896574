import { goodsFailureText } from '@/common/services/goods-client'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { type CardOrder, fetchCards, requestCode, type SentCode } from './card-codes-api'

export interface CodeCheckState {
  /** `wrong`: the same code can be typed again. `late`: only another one helps. */
  step: 'typing' | 'checking' | 'wrong' | 'late' | 'requesting'
  /** When the code ends, in milliseconds since 1970. */
  deadline: number
  message: string
}

/** Exchanges a code from an SMS for the cards of an order. */
export class CodeCheck extends Cubit<CodeCheckState> {
  readonly passed = new Signal<CardOrder>()
  readonly #orderId: string
  #code: SentCode

  constructor(orderId: string, code: SentCode) {
    super({ step: 'typing', deadline: endOf(code), message: '' })
    this.#orderId = orderId
    this.#code = code
  }

  async submit(typed: string): Promise<void> {
    if (this.state.step !== 'typing') return
    this.update((state) => ({ ...state, step: 'checking', message: '' }))
    const answer = await fetchCards(this.#orderId, this.#code, typed)
    if (this.isDisposed) return
    if (answer.ok) return this.passed.send(answer.value)
    this.update((state) => ({ ...state, step: 'wrong', message: goodsFailureText(answer.failure) }))
    if (Date.now() >= this.state.deadline) this.end()
  }

  /** The code's time is over. One that is being checked may still pass. */
  end(): void {
    const { step } = this.state
    if (step === 'typing' || step === 'wrong')
      this.update((state) => ({ ...state, step: 'late', message: lateText(this.#code.ttl) }))
  }

  /** Lets the buyer type the code again, or sends another when its time is over. */
  async tryAgain(): Promise<void> {
    const { step } = this.state
    if (step === 'wrong') this.update((state) => ({ ...state, step: 'typing', message: '' }))
    if (step !== 'late') return
    this.update((state) => ({ ...state, step: 'requesting', message: '' }))
    const answer = await requestCode(this.#orderId)
    if (!answer.ok) {
      this.update((state) => ({ ...state, step: 'late', message: goodsFailureText(answer.failure) }))
      return
    }
    this.#code = answer.value
    this.update({ step: 'typing', deadline: endOf(answer.value), message: '' })
  }
}

const endOf = ({ ttl }: SentCode) => Date.now() + ttl * 1000

function lateText(seconds: number): string {
  const span = seconds % 60 === 0 ? `${seconds / 60} phút` : `${seconds} giây`
  return `Thời gian nhập mã OTP đã hết.\nVui lòng nhập mã trong thời hạn ${span}.`
}
