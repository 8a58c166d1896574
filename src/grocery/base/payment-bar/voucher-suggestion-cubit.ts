import { buyerPreferences, ofBuyer } from '@/common/session/buyer'
import { readPatiently } from '@/platform/http/read-patiently'
import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { isLogin } from '../core/buyer'
import { wholeGroceryClient } from '../core/grocery-client'
import { nested } from '../goods/product-fields'

/** Name and end are short HTML. */
export const VoucherAvailable = record({
  voucherIcon: text('voucher_icon'),
  voucherName: text('voucher_name'),
  endTime: text('end_time'),
  actionIcon: text('action_icon'),
})
export type VoucherAvailable = Of<typeof VoucherAvailable>

export const VoucherSuggestionEntity = record({
  vouchers: list(nested(VoucherAvailable)),
  /** Told to who puts the suggestion aside. */
  hiddenMessage: text('hidden_message'),
  /** It then stays away until this moment, in seconds since 1970. */
  hiddenMessageUntil: int('hidden_message_until'),
  deeplink: text(),
})
export type VoucherSuggestionEntity = Of<typeof VoucherSuggestionEntity>

export interface VoucherSuggestionState {
  /** Hidden by the buyer; with an error there is nothing to show. */
  readonly status: 'init' | 'success' | 'error' | 'hidden'
  readonly suggestion: VoucherSuggestionEntity
}

const hiddenUntil = 'voucher_suggestion_hidden_until'

class VoucherSuggestionCubit extends Cubit<VoucherSuggestionState> {
  #requests = 0

  constructor() {
    super({ status: 'init', suggestion: VoucherSuggestionEntity.make() })
  }

  /** Asks the server once, or again when it is forced to. */
  async init({ isForceFetchVoucher = false } = {}): Promise<void> {
    if (isForceFetchVoucher || this.state.status === 'init') await this.fetchVoucher()
  }

  async fetchVoucher(): Promise<void> {
    const request = ++this.#requests
    // Every page with a payment bar asks, and offline they all wait.
    const isLatest = () => request === this.#requests
    const suggestion = isLogin() && !isPutAside() ? await fetchVoucherSuggestion(isLatest) : undefined
    if (!suggestion && !isLatest()) return
    // The buyer may have put the one before aside while this one was on its way.
    const isWanted = suggestion && !isPutAside()
    this.update((state) => (isWanted ? { status: 'success', suggestion } : { ...state, status: 'error' }))
  }

  /** The buyer doesn't want to see it for a while. */
  hiddenSuggestion(): void {
    buyerPreferences.set(hiddenUntil, this.state.suggestion.hiddenMessageUntil)
    this.update((state) => ({ ...state, status: 'hidden' }))
  }
}

/** One suggestion for all pages. What floats above the payment bar follows it: `useBloc(voucherSuggestion, { select: isShowing })`. */
export const voucherSuggestion = ofBuyer(new VoucherSuggestionCubit())

export const isShowing = ({ status }: VoucherSuggestionState): boolean => status === 'success'

/** One that the buyer puts aside folds away first. */
export const isDrawn = (state: VoucherSuggestionState): boolean =>
  isShowing(state) || state.status === 'hidden'

const isPutAside = () => buyerPreferences.number(hiddenUntil, -1) > Math.floor(Date.now() / 1000)

/** Nothing unless the first voucher can be shown. */
async function fetchVoucherSuggestion(isWanted: () => boolean): Promise<VoucherSuggestionEntity | undefined> {
  // The service sends its suggestion with any code.
  const ask = () =>
    wholeGroceryClient.get('/customer-wallet/voucher-suggestion', {
      as: record({ data: nested(VoucherSuggestionEntity) }),
    })
  const answer = await readPatiently(ask, isWanted)
  const suggestion = answer.ok ? answer.value.data : undefined
  const first = suggestion?.vouchers[0]
  return first && Object.values(first).every((part) => part !== '') ? suggestion : undefined
}
