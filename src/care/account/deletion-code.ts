import { baseFailureText } from '@/care/account/account-envelope'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { careMayHaveActed } from '../base/services/care-failure'
import { type CodeRequest, type Outcome, requestCode, sendCode } from './account-api'

export interface CodeState {
  /** Stands below the field. */
  error: string
  /** No code may be typed or asked for any more. */
  isLocked: boolean
  isBusy: boolean
}

/** Checks codes, and has new ones sent. */
export class DeletionCode extends Cubit<CodeState> {
  /** The code that stands in the field is of no use any more. */
  readonly refused = new Signal()
  readonly renewed = new Signal()
  readonly #phone: string
  #request: CodeRequest

  constructor(phone: string, request: CodeRequest) {
    super(stateOf(request))
    this.#phone = phone
    this.#request = request
  }

  /**
   * Answers with what the service says of the deletion, if the code was right. Without an answer from it the account may
   * be gone: that is "unknown".
   */
  async check(otp: string): Promise<Outcome | 'unknown' | undefined> {
    if (this.state.isBusy || this.state.isLocked) return undefined
    this.#begin()
    const answer = await sendCode({ otp, phone: this.#phone, loginToken: this.#request.loginToken })
    if (!answer.ok && careMayHaveActed(answer.failure)) {
      this.emit({ ...this.state, isBusy: false })
      return 'unknown'
    }
    if (!answer.ok) return this.#fail(baseFailureText(answer.failure))
    const { isRefused, errorMessage, isLocked } = answer.value
    if (isRefused) return this.#fail(errorMessage || this.#request.errorMessage, isLocked)
    this.emit({ ...this.state, isBusy: false })
    return answer.value
  }

  async sendAgain(): Promise<void> {
    if (this.state.isBusy || this.state.isLocked) return
    this.#begin()
    const answer = await requestCode(this.#phone, true)
    if (!answer.ok) return this.#fail(baseFailureText(answer.failure))
    this.#request = answer.value
    this.emit(stateOf(answer.value))
    this.renewed.send()
  }

  /** The buyer begins another code. */
  forgetError(): void {
    if (!this.state.isLocked) this.emit({ ...this.state, error: '' })
  }

  #begin(): void {
    this.emit({ ...this.state, error: '', isBusy: true })
  }

  #fail(error: string, isLocked = false): undefined {
    this.emit({ error: error || unknownError, isLocked, isBusy: false })
    this.refused.send()
  }
}

const unknownError = 'Đã có lỗi xảy ra. Vui lòng thử lại'

const stateOf = ({ isLocked, errorMessage }: CodeRequest): CodeState => ({
  error: errorMessage || (isLocked ? unknownError : ''),
  isLocked,
  isBusy: false,
})
