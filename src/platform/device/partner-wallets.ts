import { channel } from '../host/host'
import { int, oneOf, text } from '../json/fields'
import { readText } from '../json/readers'
import { type Of, record } from '../json/record'
import { setting } from '../settings/setting'

/*
 * The applications of ZaloPay and MoMo. Each payment has been prepared by a server; the host opens the application and
 * answers when the buyer comes back.
 */

const zaloPay = channel(setting('channels.zaloPay', '/channel/zalopay'))
const momo = channel(setting('channels.momo', '/channel/momo'))

/** What ZaloPay tells at its end; it stays empty when it couldn't be opened. */
export const ZaloPayCallbackEntity = record({
  transactionId: text(),
  appTransId: text(),
  zpTranstoken: text(),
  zpPaymentStatus: text(),
  errorCode: int(),
})
export type ZaloPayCallbackEntity = Of<typeof ZaloPayCallbackEntity>

export async function paymentZaloPay(
  transactionToken: string,
  appId: string,
): Promise<ZaloPayCallbackEntity> {
  const params = { transaction_token: transactionToken, app_id: appId }
  const answer = await zaloPay.call('paymentZaloPay', [params])
  return ZaloPayCallbackEntity.read(answer.ok ? answer.value : undefined)
}

/** Answers the link by which MoMo leads back; a host that reports an error may have put it there. */
export async function paymentMomo(url: string): Promise<string> {
  const answer = await momo.call('paymentMomo', [{ url }])
  if (answer.ok) return readText(answer.value)
  return answer.failure.kind === 'hostError' ? readText(answer.failure.details) : ''
}

/** Which applications of the Zalo family are on the phone now. Zalo alone can pay, too. */
export async function detectInstallZaloFamily(): Promise<ZaloPayInstallationType> {
  const answer = await zaloPay.call('detectInstallZaloFamily', [{}])
  return Installed.read(answer.ok ? answer.value : undefined).installationType
}

const Installed = record({ installationType: oneOf(['BOTH', 'ZALOPAY', 'ZALO', 'NONE'], undefined, 'NONE') })
type ZaloPayInstallationType = Of<typeof Installed>['installationType']

export async function detectInstallMomo(): Promise<boolean> {
  const answer = await momo.call('detectInstallMomo', [{}])
  return answer.ok && answer.value === true
}
