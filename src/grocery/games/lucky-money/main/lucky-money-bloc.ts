import { Cubit } from '@/platform/state/cubit'
import { claimLuckyMoney, getMainPageInfo } from '../lucky-money-api'
import type { LuckyMoneyMain } from '../lucky-money-main'

interface LuckyMoneyState {
  /** Absent until it has been loaded once. */
  info?: LuckyMoneyMain
  /** The first load has failed. */
  hasFailed?: boolean
  /** The page can't be used meanwhile. */
  isBusy: boolean
}

/** The buyer's collected lucky money. What was loaded stays when it can't be loaded anew. */
export class LuckyMoneyBloc extends Cubit<LuckyMoneyState> {
  constructor() {
    super({ isBusy: false })
  }

  async reloadPage({ isShowLoadingSpinner = false } = {}): Promise<void> {
    if (isShowLoadingSpinner) this.#setBusy(true)
    const answer = await getMainPageInfo()
    this.update(({ info }) => {
      const next = answer.ok ? answer.value : info
      return next ? { isBusy: false, info: next } : { isBusy: false, hasFailed: true }
    })
  }

  /** Claims the money, and answers what went wrong; nothing to say is an empty text. */
  async claim(): Promise<string> {
    this.#setBusy(true)
    const { isSuccess, message } = await claimLuckyMoney()
    this.#setBusy(false)
    void this.reloadPage()
    return isSuccess ? '' : message
  }

  /** Asks again after the first load has failed. */
  async retry(): Promise<void> {
    this.update({ isBusy: false })
    await this.reloadPage()
  }

  #setBusy(isBusy: boolean): void {
    this.update((state) => ({ ...state, isBusy }))
  }
}
