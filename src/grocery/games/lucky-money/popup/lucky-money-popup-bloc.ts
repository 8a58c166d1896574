/*
 * Holds the popup's data, its busy flag and the pictures for an empty stock, and makes the
 * requests that change them. fetchData has to succeed before pickLuckyMoney can do anything, as
 * picking needs the loaded popup; claim doesn't look at it. Failed answers become return values,
 * and only an empty stock is put into the state.
 */
import { isJsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import { claimLuckyMoney, getLuckyMoneyPopup, pickLuckyMoney } from '../lucky-money-api'
import { LuckyMoneyPopupEntity } from '../lucky-money-popup-entity'

interface LuckyMoneyPopupState {
  /** Absent until it has been loaded. */
  popup?: LuckyMoneyPopupEntity
  /** The popup can't be used meanwhile. */
  isBusy: boolean
  /** Nothing is left; these pictures say so. */
  outOfStock?: { picture: string; button: string }
}

/** What came of opening the envelope. One that stays closed may say why. */
interface Picked {
  isOpened: boolean
  message: string
}

const failed = 'Có lỗi xảy ra. Vui lòng thử lại!'

export class LuckyMoneyPopupBloc extends Cubit<LuckyMoneyPopupState> {
  constructor() {
    super({ isBusy: false })
  }

  /** False when there is no envelope that can be opened. */
  async fetchData(isFromLandingPage: boolean, preloadedData?: unknown): Promise<boolean> {
    // A JSON object that was passed in spares the request. Anything else, undefined included,
    // leads to a fetch.
    const popup = isJsonObject(preloadedData)
      ? LuckyMoneyPopupEntity.read(preloadedData)
      : await load(isFromLandingPage)
    // A failed load, an envelope without its boxBottom picture and one that is already opened all
    // count as no envelope, and leave the state without a popup.
    if (!popup?.images.boxBottom || popup.isOpened) return false
    this.#change({ popup })
    return true
  }

  async pickLuckyMoney(): Promise<Picked> {
    const { popup, isBusy } = this.state
    // The empty message tells the caller to stay silent: a second tap during a request is no error
    // to show.
    if (!popup || isBusy) return { isOpened: false, message: '' }
    this.#change({ isBusy: true })
    const answer = await pickLuckyMoney(popup)
    this.#change({ isBusy: false })
    if (!answer.ok) return { isOpened: false, message: failed }
    const { errMsg, displayMsg, imagePickFailed: picture, buttonPickFailed: button } = answer.value
    // An empty errMsg means success. Otherwise the picture decides: with one, the state turns to
    // out of stock and no message is needed; without one, displayMsg is returned, or the general
    // text if that is empty.
    if (errMsg === '') return { isOpened: true, message: '' }
    if (picture === '') return { isOpened: false, message: displayMsg || failed }
    this.#change({ outOfStock: { picture, button } })
    return { isOpened: false, message: '' }
  }

  async claim(): Promise<{ isSuccess: boolean; message: string }> {
    this.#change({ isBusy: true })
    const result = await claimLuckyMoney()
    this.#change({ isBusy: false })
    return result
  }

  /**
   * Merges into the current state, so setting isBusy keeps the popup and the stock pictures.
   */
  #change(change: Partial<LuckyMoneyPopupState>): void {
    this.update((state) => ({ ...state, ...change }))
  }
}

async function load(isFromLandingPage: boolean): Promise<LuckyMoneyPopupEntity | undefined> {
  const answer = await getLuckyMoneyPopup(isFromLandingPage)
  return answer.ok ? answer.value : undefined
}
