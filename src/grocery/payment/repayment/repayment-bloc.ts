import { clearProductsSelected } from '@/grocery/base/cart/saved-cart'
import { reasonOf } from '@/grocery/base/core/grocery-client'
import { Busy } from '@/grocery/base/orders/busy'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import {
  changeRepaymentPaymentMethod,
  getRepaymentInfo,
  type Repayment,
} from '@/grocery/base/orders/repayment'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import { Cubit } from '@/platform/state/cubit'
import { repaymentFailed, repayOrder } from './repay-order'
import type { RepaymentArguments } from './repayment-arguments'

export interface RepaymentState {
  readonly hasFailed: boolean
  /** The order with what it costs now; nothing until it has come. */
  readonly repayment?: Repayment
}

/** An order that was made but isn't paid yet. */
export class RepaymentBloc extends Cubit<RepaymentState> {
  readonly busy = new Busy()
  readonly #args: RepaymentArguments

  constructor(args: RepaymentArguments) {
    super({ hasFailed: false })
    this.#args = args
  }

  async load(): Promise<void> {
    const { orderNumber, currentPaymentMethod } = this.#args
    const answer = await this.busy.during(
      currentPaymentMethod ? changeRepaymentPaymentMethod(this.#args) : getRepaymentInfo(orderNumber),
    )
    this.update(answer.ok ? { hasFailed: false, repayment: answer.value } : { hasFailed: true })
  }

  /** The server prices the order anew for another way to pay. */
  async changeMethod(currentPaymentMethod: PaymentMethodEntity): Promise<void> {
    const { orderNumber } = this.#args
    const answer = await this.busy.during(changeRepaymentPaymentMethod({ orderNumber, currentPaymentMethod }))
    if (answer.ok) this.update({ hasFailed: false, repayment: answer.value })
    else showToastMessage(reasonOf(answer.failure) || 'Unexpected error')
  }

  async pay(): Promise<void> {
    const { repayment } = this.state
    if (!repayment) return
    const { orderNumber, totalInfo, paymentInfo } = repayment
    const { currentPaymentMethod } = paymentInfo
    await repayOrder({
      orderNumber,
      grandTotal: totalInfo.grandTotal,
      page: { currentPaymentMethod },
      busy: this.busy,
      onRefused: (order) =>
        showToastMessage(order?.errors[0]?.message || order?.paymentFailedReason || repaymentFailed),
      onSaved: () => {
        clearProductsSelected()
      },
    })
  }
}
