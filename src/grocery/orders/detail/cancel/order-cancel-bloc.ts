import { groceryMayHaveActed } from '@/grocery/base/core/lost-answer'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import type { OrderCancelInfo } from '../order-detail'
import { cancelOrder, unexplained } from '../order-detail-api'

interface OrderCancelState {
  cancelReason: string
  /** What is wrong with the reason; empty until the buyer has typed. */
  formInvalidMessage: string
  isLoading: boolean
}

/** Takes the buyer's reason and cancels an order. */
export class OrderCancelBloc extends Cubit<OrderCancelState> {
  readonly cancelled = new Signal()
  /** Why the order still stands. */
  readonly refused = new Signal<string>()
  /** No answer came: the order may be cancelled all the same. */
  readonly lost = new Signal()
  readonly #orderNumber: string
  readonly #minLength: number
  readonly #maxLength: number

  constructor(orderNumber: string, { minLength, maxLength }: OrderCancelInfo) {
    super({ cancelReason: '', formInvalidMessage: '', isLoading: false })
    this.#orderNumber = orderNumber
    this.#minLength = minLength >= 1 ? minLength : 10
    this.#maxLength = maxLength >= 1 ? maxLength : 255
  }

  /** A reason that is too long is told, but doesn't hold the buyer up. */
  readonly canSubmit = ({ cancelReason }: OrderCancelState): boolean => cancelReason.length >= this.#minLength

  changeReason(cancelReason: string): void {
    const formInvalidMessage = this.#faultOf(cancelReason)
    this.update((state) => ({ ...state, cancelReason, formInvalidMessage }))
  }

  /** The buyer has left the field. */
  checkReason(): void {
    this.changeReason(this.state.cancelReason)
  }

  async submit(): Promise<void> {
    const { cancelReason, isLoading } = this.state
    if (isLoading || !this.canSubmit(this.state) || this.#orderNumber === '') return
    this.update((state) => ({ ...state, isLoading: true }))
    const answer = await cancelOrder(this.#orderNumber, cancelReason)
    // Nothing else can be done here then, and so it stays busy until the page has gone.
    if (answer.ok && answer.value.isSuccess) return this.cancelled.send()
    this.update((state) => ({ ...state, isLoading: false }))
    if (answer.ok) return this.refused.send(answer.value.errorMessage || unexplained)
    const { failure } = answer
    if (groceryMayHaveActed(failure)) this.lost.send()
    this.refused.send(failure.kind === 'refused' ? failure.message || unexplained : 'Server Failure')
  }

  #faultOf({ length }: string): string {
    if (length < this.#minLength) return `Vui lòng nhập ít nhất ${this.#minLength} ký tự bạn nhé.`
    if (length > this.#maxLength) return `Vui lòng nhập từ ${this.#minLength}-${this.#maxLength} ký tự nhé.`
    return ''
  }
}
