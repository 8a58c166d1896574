import { goodsFailureText } from '@/common/services/goods-client'
import { buyerChanged } from '@/common/session/buyer'
import { payingUser } from '@/common/session/goods-authorization'
import { isNotEmpty } from '@/platform/format/empty'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { isJsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import { formatMoneyNoPoint } from './code-values'
import { type RedeemPayment, redeemCashback, unholdCashback } from './redeem-api'
import { type AppliedCode, isDiscountVoucher, RedeemCode, RedeemResult } from './redeem-code'

export interface RedeemPaymentState {
  /**
   * `HoldingCode`: chosen for the next payment. `Success`: redeemed for the present one. `Error`: refused for it, or
   * nobody knows.
   */
  id: 'Prompt' | 'Loading' | 'HoldingCode' | 'Success' | 'Error'
  couponCode?: string | undefined
  /** What it is worth, for events: "20000", "10%". */
  couponValue?: string | undefined
  /** The server's words about it, which may hold links. */
  message?: string | undefined
  /** Leads to the conditions of a code that was refused. */
  termsLink?: string | undefined
  /** In đồng, paid back later. */
  cashBackAmount?: number | undefined
  /** In đồng, taken off this payment: the requests for fees tell it. */
  voucherValue: number
  voucherType?: string | undefined
  isFromConfirmCheckout?: boolean | undefined
  /** No answer came: the server may keep the code for this payment all the same. */
  isUnknown?: boolean | undefined
}

/** A code, and its value if that is known. */
export type ChosenCode = Pick<RedeemPaymentState, 'couponCode' | 'couponValue'>

/**
 * The code that the buyer wants to pay with, from the moment it is chosen until the payment is made. Only the newest
 * operation counts: an answer that comes after another one has begun changes nothing.
 */
class RedeemPaymentBloc extends Cubit<RedeemPaymentState> {
  #operation = 0

  /** Keeps a code for the next payment; a blank one clears it. The value stays while the code is the same. */
  hold({ couponCode, couponValue }: ChosenCode = {}): void {
    const known = couponCode === this.state.couponCode ? this.state.couponValue : undefined
    if (!isNotEmpty(couponCode)) this.clear()
    else this.#begin({ id: 'HoldingCode', couponCode, couponValue: couponValue ?? known })
  }

  /** Forgets the code: the payment has been made, or the buyer wants none. */
  clear(): void {
    this.#begin({ id: 'Prompt' })
  }

  /** Redeems a code; a blank one takes away what there was. Without a linked wallet it is held until there is one. */
  async apply(
    code: ChosenCode | undefined,
    payment: RedeemPayment,
    isFromConfirmCheckout = true,
  ): Promise<void> {
    const { couponCode, couponValue } = code ?? {}
    if (!isNotEmpty(couponCode)) return void (await this.release())
    const isNewest = this.#begin({ id: 'Loading', couponCode, couponValue })
    const { userStatus } = await payingUser()
    if (!isNewest()) return
    if (userStatus !== 'Linked') return this.hold({ couponCode })

    const answer = await redeemCashback(couponCode, payment)
    if (!isNewest()) return
    const result = answer.ok ? answer.value : refusedResult(answer.failure)
    const { cbAmount = 0, message, termsLink, voucherValue = 0, voucherType } = result
    const about = {
      couponCode,
      couponValue: formatMoneyNoPoint(cbAmount),
      cashBackAmount: cbAmount,
      isFromConfirmCheckout,
    }
    if (answer.ok) this.#begin({ ...about, id: 'Success', message, voucherValue, voucherType })
    else
      this.#begin({
        ...about,
        id: 'Error',
        message: message || goodsFailureText(answer.failure),
        termsLink,
        isUnknown: answer.failure.kind !== 'refused',
      })
  }

  /** The buyer can pay now: the code that was held is redeemed. */
  async startPayment(payment: RedeemPayment): Promise<void> {
    if (this.state.id === 'HoldingCode') await this.apply(this.state, payment, false)
  }

  /** What a code is worth depends on the payment: another method, or a wallet that has just been linked. */
  async applyAgain(payment: RedeemPayment): Promise<void> {
    if (this.state.couponCode) await this.apply(this.state, payment)
  }

  /** The buyer has left without paying, perhaps while the server was still thinking: the next payment asks anew. */
  leavePayment(): void {
    if (this.state.id !== 'Prompt' && this.state.id !== 'HoldingCode') this.hold(this.state)
  }

  /** Takes the code away from the payment. False when the server keeps it: it then still counts. */
  async release(): Promise<boolean> {
    const { state } = this
    const isRedeemed = state.id === 'Success' && !isDiscountVoucher(state)
    if (isRedeemed || state.isUnknown) {
      const isNewest = this.#begin({ id: 'Loading' })
      const answer = await unholdCashback()
      if (!isNewest()) return true
      if (!answer.ok && isRedeemed) {
        this.emit(state)
        return false
      }
    }
    this.clear()
    return true
  }

  /** Holds the code that a link brings. */
  readDeepLink(query: URLSearchParams | undefined): void {
    const code = query?.get('voucherCode') ?? ''
    if (isNotEmpty(code)) this.hold({ couponCode: code })
  }

  /** Every state is made anew: nothing of an earlier code survives in it. Answers whether it is still the newest. */
  #begin(state: Omit<RedeemPaymentState, 'voucherValue'> & { voucherValue?: number }): () => boolean {
    const operation = ++this.#operation
    this.emit({ voucherValue: 0, ...state })
    return () => operation === this.#operation
  }
}

/** One for the whole module: services, links and payments hand each other the code here. */
export const redeemPayment = new RedeemPaymentBloc({ id: 'Prompt', voucherValue: 0 })

buyerChanged.listen(() => redeemPayment.clear())

/** The code that counts for the present payment, if there is one. */
export function appliedCode(state: RedeemPaymentState): AppliedCode | undefined {
  if (state.id !== 'Success') return undefined
  return {
    ...RedeemCode.make({ couponCode: state.couponCode, amount: state.cashBackAmount }),
    isFromConfirmCheckout: state.isFromConfirmCheckout === true,
    voucherType: state.voucherType,
  }
}

/** What a refusal tells of the code. */
function refusedResult(failure: HttpFailure | Refusal): RedeemResult {
  const answer = failure.kind === 'refused' ? failure.answer : undefined
  return RedeemResult.read(isJsonObject(answer) ? answer.data : undefined)
}
