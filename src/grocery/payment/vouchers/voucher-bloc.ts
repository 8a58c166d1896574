import { type CheckoutInfoEntity, copyCheckoutInfo } from '@/grocery/base/orders/checkout-info-entity'
import { getCheckoutInfo } from '@/grocery/base/orders/get-checkout-info'
import type { PaymentInfo } from '@/grocery/base/orders/payment-records'
import { VoucherInfo } from '@/grocery/base/orders/voucher-records'
import { showToastMessage } from '@/grocery/base/ui/show-toast-message'
import type { Voucher } from '@/grocery/base/vouchers/voucher'
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import { mergeVouchers } from './merge-vouchers'

export interface VoucherState {
  readonly isLoading: boolean
  /** The checkout whose vouchers are listed. After a refusal they keep their order, whatever the server made of it. */
  readonly checkoutInfo?: CheckoutInfoEntity
  /** Why the typed code doesn't do. */
  readonly codeError: string
}

/** The vouchers of a checkout. Each choice asks the server for the whole checkout with it. */
export class VoucherBloc extends Cubit<VoucherState> {
  readonly #onAnswer: (checkoutInfo: CheckoutInfoEntity) => void

  /** `onAnswer` hears what the page that has opened the list is to go on with, refusals included. */
  constructor(onAnswer: (checkoutInfo: CheckoutInfoEntity) => void) {
    super({ isLoading: true, codeError: '' })
    this.#onAnswer = onAnswer
  }

  /** The list appears when the sheet has come to its place. */
  open(checkoutInfo: CheckoutInfoEntity): void {
    after(300, () => {
      this.#show({ isLoading: false, checkoutInfo })
      this.#onAnswer(checkoutInfo)
    })
  }

  /** True when the server takes the voucher: then nothing is left to do in the list. */
  async applyVoucher({ voucherCode }: Voucher): Promise<boolean> {
    const answer = await this.#ask({ promotionVoucher: { voucherCode } })
    const error = errorOf(answer)
    if (answer) this.#onAnswer(answer)
    if (answer && error) this.#merge(answer, { isChoice: true })
    if (error) showToastMessage(error)
    return !error
  }

  /** Takes the applied voucher off the order. */
  async dropVoucher(): Promise<void> {
    const answer = await this.#ask({ promotionVoucher: { voucherCode: '' } })
    const error = errorOf(answer)
    if (!answer || error) return showToastMessage(error)
    this.#onAnswer(answer)
    this.#merge(answer, { isChoice: false })
  }

  /** The same as `applyVoucher` for a code that the buyer has typed. */
  async applyCode(voucherCode: string): Promise<boolean> {
    const answer = await this.#ask({ voucherCode })
    const codeError = errorOf(answer)
    if (answer) this.#onAnswer(answer)
    if (answer && codeError) this.#merge(answer, { isChoice: false })
    this.#show({ codeError })
    return !codeError
  }

  clearCodeError(): void {
    this.#show({ codeError: '' })
  }

  /** Pays in the way for which a voucher is. */
  async changePaymentMethod(voucher: Voucher, paymentInfo: PaymentInfo): Promise<boolean> {
    const { voucherCode } = voucher
    const answer = await this.#ask({ promotionVoucher: { voucherCode } }, paymentInfo)
    if (answer) this.#onAnswer(answer)
    else showToastMessage(errorOf(answer))
    return answer !== undefined
  }

  async #ask(
    choice: Partial<VoucherInfo>,
    paymentInfo?: PaymentInfo,
  ): Promise<CheckoutInfoEntity | undefined> {
    const { checkoutInfo = {} } = this.state
    const oldPromotionVoucherCode = checkoutInfo.voucherInfo?.promotionVoucher.voucherCode ?? ''
    const voucherInfo = VoucherInfo.make({ ...choice, oldPromotionVoucherCode })
    this.#show({ isLoading: true })
    const request = copyCheckoutInfo(checkoutInfo, { voucherInfo, paymentInfo })
    const answer = await getCheckoutInfo({ checkoutInfo: request })
    this.#show({ isLoading: false })
    return answer.ok ? answer.value : undefined
  }

  #merge({ voucherInfo: answered }: CheckoutInfoEntity, options: { isChoice: boolean }): void {
    const { checkoutInfo } = this.state
    const shown = checkoutInfo?.voucherInfo
    if (!shown || !answered) return
    const vouchersAvailable = mergeVouchers(shown.vouchersAvailable, answered.vouchersAvailable, options)
    const { promotionVoucher } = answered
    this.#show({
      checkoutInfo: { ...checkoutInfo, voucherInfo: { ...shown, promotionVoucher, vouchersAvailable } },
    })
  }

  #show(changes: Partial<VoucherState>): void {
    this.update((state) => ({ ...state, ...changes }))
  }
}

/** Why a choice doesn't do; empty when it does. */
const errorOf = (answer: CheckoutInfoEntity | undefined): string =>
  answer ? (answer.voucherInfo?.errorMessage ?? '') : 'Có lỗi xảy ra. Vui lòng thử lại.'
