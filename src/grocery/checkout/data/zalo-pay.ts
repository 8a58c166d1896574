import { session } from '@/common/session/session'
import { channel } from '@/platform/host/host'
import { int, oneOf, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { setting } from '@/platform/settings/setting'

const zaloPay = channel(setting('channels.zaloPay', '/channel/zalopay'))

/** What the ZaloPay application tells at its end; it stays empty when it couldn't be opened. */
export const ZaloPayCallbackEntity = record({
  transactionId: text(),
  appTransId: text(),
  zpTranstoken: text(),
  zpPaymentStatus: text(),
  errorCode: int(),
})
export type ZaloPayCallbackEntity = Of<typeof ZaloPayCallbackEntity>

/** Every other status, or none, means that nothing is paid. */
export const isPaidByZaloPay = ({ zpPaymentStatus }: ZaloPayCallbackEntity): boolean =>
  zpPaymentStatus.toLowerCase() === 'success'

/** Opens ZaloPay for a transaction that a server has prepared, and waits until the buyer comes back. */
export async function paymentZaloPay(
  transactionToken: string,
  appId: string,
): Promise<ZaloPayCallbackEntity> {
  const params = { transaction_token: transactionToken, app_id: appId }
  const answer = await zaloPay.call('paymentZaloPay', [params])
  return ZaloPayCallbackEntity.read(answer.ok ? answer.value : undefined)
}

/** Asks anew which applications of the Zalo family are on the phone. */
export async function detectInstallZaloFamily(): Promise<ZaloPayInstallationType> {
  const answer = await zaloPay.call('detectInstallZaloFamily', [{}])
  return Installed.read(answer.ok ? answer.value : undefined).installationType
}

const Installed = record({ installationType: oneOf(['BOTH', 'ZALOPAY', 'ZALO', 'NONE'], undefined, 'NONE') })
export type ZaloPayInstallationType = Of<typeof Installed>['installationType']

/** Takes over what is installed now, if the host has told anything of it at the start. */
export async function refreshZaloApps(): Promise<void> {
  const zaloAppIsInstalled = await detectInstallZaloFamily()
  session.installedApps.update((apps) => apps && { ...apps, zaloAppIsInstalled })
}
