import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { gameClient } from '../game-client'
import { LuckyMoneyMain } from './lucky-money-main'
import { LuckyMoneyPopupEntity } from './lucky-money-popup-entity'

const LuckyMoneyPopupPick = record({
  /** Not empty when the server refuses. */
  errMsg: text('err_msg'),
  displayMsg: text('display_msg'),
  /** What stands in the envelope's place when the money has run out. */
  imagePickFailed: text('image_pick_failed'),
  buttonPickFailed: text('button_pick_failed'),
})

export const getMainPageInfo = () => gameClient.get('/lucky-money/main', { as: LuckyMoneyMain })

export const getLuckyMoneyPopup = (isFromLandingPage: boolean) =>
  gameClient.get('/lucky-money/set-package', {
    query: { is_from_landing_page: isFromLandingPage, ...getBaseUrlParams() },
    as: LuckyMoneyPopupEntity,
  })

export const pickLuckyMoney = ({ campaignId, packageId }: LuckyMoneyPopupEntity) =>
  gameClient.post(
    '/lucky-money/pick-package',
    { campaign_id: campaignId, package_id: packageId },
    { query: getBaseUrlParams(), as: LuckyMoneyPopupPick },
  )

const failed = 'Có lỗi xảy ra. Vui lòng thử lại!'
/** Without an answer, nobody knows whether the money has been paid. */
const unknown = 'Chưa nhận được phản hồi. Tiền có thể đã vào Ví Grelby, bạn kiểm tra lại nhé.'

/** Pays out what has been collected. The message is for the buyer. */
export async function claimLuckyMoney(): Promise<{ isSuccess: boolean; message: string }> {
  const answer = await gameClient.post('/lucky-money/claim', undefined, {
    query: getBaseUrlParams(),
    as: LuckyMoneyPopupPick,
  })
  if (!answer.ok) return { isSuccess: false, message: answer.failure.kind === 'refused' ? failed : unknown }
  const { errMsg, displayMsg } = answer.value
  return { isSuccess: errMsg === '', message: displayMsg }
}
