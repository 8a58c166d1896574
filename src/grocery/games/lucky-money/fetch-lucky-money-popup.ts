/*
 * Gets an envelope and reshapes it for the home; a failed request becomes undefined.
 */
import type { LuckyMoneyPopup } from '@/grocery/base/home/home-services'
import { getLuckyMoneyPopup } from './lucky-money-api'
import { LuckyMoneyPopupEntity } from './lucky-money-popup-entity'

/** The envelope that the home may offer. */
export async function fetchLuckyMoneyPopup(): Promise<LuckyMoneyPopup | undefined> {
  const answer = await getLuckyMoneyPopup(false)
  if (!answer.ok) return undefined
  const { isOpened, errMsg, greetingMsg } = answer.value
  // The data is written back to the server's field names, the form the popup takes as
  // preloadedData.
  return {
    isOpened,
    errorMessage: errMsg,
    greetingMessage: greetingMsg,
    data: LuckyMoneyPopupEntity.write(answer.value),
  }
}
