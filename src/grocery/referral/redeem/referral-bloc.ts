import { groceryMayHaveActed } from '@/grocery/base/core/lost-answer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { trackReferralManual, trackReferralSuccess } from '@/grocery/base/tracking/referral-events'
import { Cubit } from '@/platform/state/cubit'
import type { BannerItem } from '../banners/banner-item'
import {
  checkReferralCondition,
  failureText,
  redeemCode,
  redeemedBefore,
  verifyRedemption,
} from '../referral-api'
import type { ReferralData } from './referral-data'

export type ReferralState =
  | { step: 'checking' }
  /** The buyer may enter a code. The message tells what was wrong with the last one. */
  | { step: 'entry'; isBusy: boolean; errorMessage: string }
  /** The buyer may not, and the message tells why. They may try again where nobody could be asked. */
  | { step: 'barred'; errorMessage: string; canRetry: boolean }
  | { step: 'redeemed'; code: string; data: ReferralData }

/** Takes a friend's code from the buyer. */
export class ReferralBloc extends Cubit<ReferralState> {
  /** They stand above the field. */
  banners: readonly BannerItem[] = []

  constructor() {
    super({ step: 'checking' })
  }

  async checkCondition(): Promise<void> {
    this.update({ step: 'checking' })
    const answer = await checkReferralCondition()
    if (this.isDisposed) return
    if (!answer.ok) return this.#bar(failureText, true)
    const { code, message, data } = answer.value
    this.banners = data.banners
    // A code was redeemed before: this is what it brought.
    if (code === redeemedBefore) return this.#finish(data.referralInfo.referralCode, data)
    if (code !== 1) return this.#bar(message)
    trackReferralManual({ action: 'view' })
    this.update({ step: 'entry', isBusy: false, errorMessage: '' })
  }

  /** Answers a warning when the code would bring no reward. */
  async verify(code: string): Promise<string> {
    this.update({ step: 'entry', isBusy: true, errorMessage: '' })
    const warning = await verifyRedemption({ code })
    if (warning !== '') this.update({ step: 'entry', isBusy: false, errorMessage: '' })
    return warning
  }

  async redeem(code: string): Promise<void> {
    this.update({ step: 'entry', isBusy: true, errorMessage: '' })
    const answer = await redeemCode({ code })
    if (!answer.ok) return groceryMayHaveActed(answer.failure) ? this.#lookUp() : this.refuse(failureText)
    const { code: result, data, error } = answer.value
    if (result !== 1) return this.refuse(error.message)
    pubSub.refreshGrelbyWalletBalance.send()
    this.#finish(code, data)
  }

  /** The code may have been redeemed although the answer got lost. */
  async #lookUp(): Promise<void> {
    const answer = await checkReferralCondition()
    if (!answer.ok || answer.value.code !== redeemedBefore) return this.refuse(failureText)
    const { data } = answer.value
    pubSub.refreshGrelbyWalletBalance.send()
    this.#finish(data.referralInfo.referralCode, data)
  }

  refuse(errorMessage: string): void {
    trackReferralManual({ action: 'click', status: 'fail', errorCode: errorMessage })
    this.update({ step: 'entry', isBusy: false, errorMessage: errorMessage || wrongCode })
  }

  /** The buyer begins anew. */
  clear(): void {
    this.update({ step: 'entry', isBusy: false, errorMessage: '' })
  }

  #bar(errorMessage: string, canRetry = false): void {
    trackReferralManual({ action: 'unavailable', errorCode: errorMessage })
    this.update({ step: 'barred', errorMessage, canRetry })
  }

  #finish(code: string, data: ReferralData): void {
    trackReferralManual({ action: 'click', status: 'pass', successCode: code })
    trackReferralSuccess({ action: 'view', sourcePageId: 'og_referral_input' })
    this.update({ step: 'redeemed', code, data })
  }
}

export const wrongCode = 'Mã giới thiệu không hợp lệ hoặc bạn nhập sai'
