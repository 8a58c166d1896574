/*
 * Holds the state of the page where the buyer picks a way to pay. Loading starts either from what
 * the checkout hands over or, with an order number, from the repayment data of that order; both
 * ways end in the same request for the methods. Afterwards the installed banks are asked for and
 * added. Choices and newly linked methods change only the payment info inside the state, while the
 * page reads the result from there. Totals are remembered from the first load because a later
 * reload needs them.
 */
import { openTirsel } from '@/common/payment/open-tirsel'
import type { TirselResult } from '@/common/payment/tirsel-result'
import { Domain } from '@/common/services/domain'
import type { MessageEntity } from '@/grocery/base/core/message-entity'
import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import type { Topup } from '@/grocery/base/grelby-wallet/topup'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { Busy } from '@/grocery/base/orders/busy'
import {
  fetchPaymentMethodFromCard,
  type PaymentMethodsByCard,
} from '@/grocery/base/orders/payment-methods-by-card'
import {
  type BankEntity,
  PaymentInfo,
  type PaymentMethodEntity,
  type TirselInfo,
} from '@/grocery/base/orders/payment-records'
import { getRepaymentInfo } from '@/grocery/base/orders/repayment'
import type { TotalInfo } from '@/grocery/base/orders/total-info'
import {
  trackCheckoutPaymentAddNew,
  trackCheckoutPaymentClick,
} from '@/grocery/base/tracking/checkout-events'
import { readInt } from '@/platform/json/readers'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Cubit } from '@/platform/state/cubit'
import { installedBanks } from './installed-banks'

export interface PaymentMethodArguments extends ArgumentsOf<'ogPaymentMethod'> {
  /** An unpaid order: the way goes on to its repayment. */
  orderNumber?: string
  /**
   * Sent along with each request for the methods; it counts as false when left out.
   */
  isFromRepayment?: boolean
}

export interface PaymentMethodState {
  /** "refused" is an order that can't be paid any more. */
  readonly content: 'empty' | 'loaded' | 'failed' | 'refused'
  readonly paymentInfo: PaymentInfo
  readonly tirselInfo?: TirselInfo | undefined
  readonly topMessage?: MessageEntity
  readonly refusal?: ErrorEntity | undefined
  /** Those of VNPay's banks whose application is on the phone. */
  readonly banks: readonly BankEntity[]
  /** Why the buyer can't put money into the grocery's wallet at home. */
  readonly topupRefusal?: Topup | undefined
}

/** The ways to pay for one order, and the buyer's choice among them. */
export class PaymentMethodBloc extends Cubit<PaymentMethodState> {
  readonly busy = new Busy()
  readonly #args: PaymentMethodArguments
  /**
   * Written by #loadMethods and read by #loadAdded. For an order these totals come from the
   * repayment answer, so the arguments can't stand in for them.
   */
  #totalInfo: Partial<Total> = {}

  constructor(args: PaymentMethodArguments) {
    super({ content: 'empty', paymentInfo: PaymentInfo.make(), banks: [] })
    this.#args = args
  }

  async load(): Promise<void> {
    const { orderNumber } = this.#args
    await this.busy.during(orderNumber ? this.#loadForOrder(orderNumber) : this.#loadMethods(this.#args))
    // Read only now, since the getter looks into the state that the load has just filled. The
    // question about installed banks runs outside busy, so a slow host doesn't hold up the list;
    // until it answers, banks stays empty.
    const { vnPayWithBanks } = this
    if (!vnPayWithBanks) return
    const banks = await installedBanks(vnPayWithBanks.vnpayBanks)
    this.update((state) => ({ ...state, banks }))
  }

  get vnPayWithBanks(): PaymentMethodEntity | undefined {
    // An entry counts only if it brings banks of its own. If several do, the last one wins.
    return this.state.paymentInfo.showPaymentMethods.findLast(
      (method) => !method.isNewSectionPayment && isVnPay(method) && method.vnpayBanks.length > 0,
    )
  }

  choose(chosen: PaymentMethodEntity): void {
    // The list entry is found by identity, so the method has to come from the present list. An
    // older copy would still become the current method, but no entry would be marked.
    this.#change(({ showPaymentMethods }) => ({
      currentPaymentMethod: { ...chosen, isSelected: true },
      showPaymentMethods: showPaymentMethods.map((method) => ({ ...method, isSelected: method === chosen })),
    }))
  }

  /** Takes VNPay with one of its banks. */
  chooseBank(method: PaymentMethodEntity, { bankId }: BankEntity): void {
    // The bank id goes on a copy that becomes the current method; the entries of the list and
    // their marks stay as they are.
    this.#change(() => ({ currentPaymentMethod: { ...method, bankId, isSelected: true } }))
  }

  /** Lets the buyer link another card or bank in the e-wallet. True when it is chosen now. */
  async addMethod(): Promise<boolean> {
    const { tirselToken = '', urlAddPayment = '' } = this.state.tirselInfo ?? {}
    const deep_link = urlAddPayment || `${Domain.WEB_URL()}tirsel/tirsel_link?ref=og`
    this.trackClick('add_new')
    const told = openTirsel({ merchant_token: tirselToken, deep_link })
    const callback = await this.busy.during(answerOrSilence(told, rootNavigator.top))
    // No answer, a cancelled visit or a closed page end quietly, without a tracking event for the
    // outcome.
    if (!callback || callback.code === CANCELLED || this.isDisposed) return false
    // The list is reloaded only after the code for success. Any other code, or a reload that
    // fails, is tracked as a failure below.
    const isAdded = callback.code === ADDED && (await this.busy.during(this.#loadAdded(callback)))
    if (!isAdded) {
      trackCheckoutPaymentAddNew({ ...this.#tracking, status: 'fail' })
      return false
    }
    // The reload can succeed without a selected entry. That is still tracked as a pass, but the
    // caller gets false and so knows that nothing is chosen.
    const added = this.state.paymentInfo.showPaymentMethods.find(({ isSelected }) => isSelected)
    trackCheckoutPaymentAddNew({ ...this.#tracking, status: 'pass', paymentMethod: added?.paymentTitle })
    return added !== undefined
  }

  /** Stands above the list until the buyer closes it: then there is none. */
  refuseTopup(topupRefusal?: Topup): void {
    this.#show({ topupRefusal })
  }

  trackClick(buttonName: 'add_new' | 'change_option' | 'confirm'): void {
    trackCheckoutPaymentClick({ ...this.#tracking, buttonName })
  }

  get #tracking() {
    // What goes out under this name is the number of methods in the list.
    const paymentToken = this.state.paymentInfo.showPaymentMethods.length
    return { stationCode: this.#args.stationCode ?? '', paymentToken }
  }

  async #loadForOrder(orderNumber: string): Promise<void> {
    const answer = await getRepaymentInfo(orderNumber)
    if (!answer.ok) return this.#show({ content: 'failed' })
    const { isError, errors, paymentInfo, ...order } = answer.value
    // Only the first error is kept; the methods aren't asked for.
    if (isError) return this.#show({ content: 'refused', refusal: errors[0] })
    const { currentPaymentMethod } = paymentInfo
    // Of the order's payment info only the current method is taken on, not its lists, which have
    // to come from the next request.
    await this.#loadMethods({ ...order, paymentInfo: PaymentInfo.make({ currentPaymentMethod }) })
  }

  async #loadMethods(order: Order): Promise<void> {
    const { paymentInfo = PaymentInfo.make(), totalInfo, tirselInfo, regionId } = order
    // Stored before the request, so the totals are there for linking a method even if this request
    // fails.
    this.#totalInfo = totalInfo ?? {}
    const answer = await fetchPaymentMethodFromCard(
      {
        cardOneClickId: 0,
        grandTotal: totalInfo?.grandTotal,
        extraGrandTotal: totalInfo?.extraGrandTotal,
        currentPaymentMethod: paymentInfo.currentPaymentMethod,
        isFromRepayment: this.#args.isFromRepayment ?? false,
        regionId,
      },
      { isLoadData: true },
    )
    if (answer.ok) {
      const { topMessage } = answer.value
      // The lists of the answer overwrite those handed over, but the current method is kept, even
      // if the answer marks another entry as selected.
      return this.#show({
        ...{ content: 'loaded', tirselInfo, topMessage },
        paymentInfo: { ...paymentInfo, ...listsOf(answer.value) },
      })
    }
    // The checkout has brought its own list, which will do.
    const hasMethods = paymentInfo.showPaymentMethods.length > 0
    // With a list from the checkout a failed request goes unnoticed by the buyer; without one the
    // page shows the failure.
    this.#show({ content: hasMethods ? 'loaded' : 'failed', paymentInfo, tirselInfo })
  }

  /** Takes over the list with the method that was just linked. */
  async #loadAdded({ cardOneClickId: id, paymentType }: TirselResult): Promise<boolean> {
    // The e-wallet's answer may carry the id as text: "77" has to go out as the number 77.
    const cardOneClickId = readInt(id)
    const { grandTotal, extraGrandTotal } = this.#totalInfo
    const { isFromRepayment = false } = this.#args
    const answer = await fetchPaymentMethodFromCard({
      ...{ cardOneClickId, paymentType, grandTotal, extraGrandTotal, isFromRepayment },
    })
    if (!answer.ok) return false
    const lists = listsOf(answer.value)
    const added = lists.showPaymentMethods.find(({ isSelected }) => isSelected)
    // If no entry is marked as selected, the key is left out and the former current method stays.
    this.#change(() => ({ ...lists, ...(added && { currentPaymentMethod: added }) }))
    return true
  }

  #show(changes: Partial<PaymentMethodState>): void {
    this.update((state) => ({ ...state, ...changes }))
  }

  #change(changes: (paymentInfo: PaymentInfo) => Partial<PaymentInfo>): void {
    // Merges one level deep into the payment info of the newest state, so callers name only the
    // fields they change.
    this.update((state) => ({
      ...state,
      paymentInfo: { ...state.paymentInfo, ...changes(state.paymentInfo) },
    }))
  }
}

/** Banks pay through VNPay, each in its own application. */
export const isVnPay = ({ paymentType }: PaymentMethodEntity): boolean => paymentType === 260

/** What the methods depend on. */
interface Order {
  /**
   * All fields are optional so that the page's arguments and the answer for a repayment both fit.
   */
  paymentInfo?: PaymentInfo | undefined
  totalInfo?: Total | undefined
  tirselInfo?: TirselInfo | undefined
  regionId?: number
}

type Total = Pick<TotalInfo, 'grandTotal' | 'extraGrandTotal'>

const listsOf = ({ showPaymentMethods, iconPaymentMethods }: PaymentMethodsByCard) => ({
  showPaymentMethods,
  iconPaymentMethods,
})

// How the e-wallet ends.
const ADDED = 1
const CANCELLED = 2
