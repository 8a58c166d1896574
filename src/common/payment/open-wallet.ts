import { Domain } from '@/common/services/domain'
import { channel } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { setting } from '@/platform/settings/setting'
import { finalUser } from './final-user'
import { ResultAiaTirselModel } from './wallet-result'

const router = channel(setting('channels.router', '/channel/router'))

/** Lets the buyer add a card or account in the e-wallet; answers when they come back, with nothing if they gave up. */
export async function addInWallet(): Promise<ResultAiaTirselModel | undefined> {
  const params = {
    merchant_token: finalUser.state.user.tirselMerchantToken,
    deep_link: `${Domain.WEB_URL()}tirsel/tirsel_link?ref=vexo`,
  }
  const answer = await router.call('actionGoToTirsel', [{ params }])
  return answer.ok && isJsonObject(answer.value) ? ResultAiaTirselModel.read(answer.value) : undefined
}
