import { channel, inPassing } from '@/platform/host/host'
import { int, oneOf, text } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { mayOpen } from '@/platform/navigation/address'

/*
 * The applications of ZaloPay and MoMo. Each payment has been prepared by a server; the host opens the application and
 * answers when the buyer comes back.
 */

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Opens ZaloPay, and answers when the buyer has paid or comes back. */
    '/channel/zalopay paymentZaloPay'(argument: [{ transaction_token: string; app_id: string }]): {
      transactionId?: string
      appTransId?: string
      zpTranstoken?: string
      zpPaymentStatus?: string
      errorCode?: string | number
    }
    '/channel/zalopay detectInstallZaloFamily'(argument: [object]): {
      installationType: 'BOTH' | 'ZALOPAY' | 'ZALO' | 'NONE'
    }
    /** Opens MoMo, and answers the link by which it leads back. */
    '/channel/momo paymentMomo'(argument: [{ url: string }]): string
    '/channel/momo detectInstallMomo'(argument: [object]): boolean
  }
}

const zaloPay = channel('/channel/zalopay')
const momo = channel('/channel/momo')

/** What ZaloPay tells at its end; it stays empty when it couldn't be opened. */
export const ZaloPayCallback = record({
  transactionId: text(),
  appTransId: text(),
  zpTranstoken: text(),
  zpPaymentStatus: text(),
  errorCode: int(),
})
export type ZaloPayCallback = Of<typeof ZaloPayCallback>

export async function paymentZaloPay(transactionToken: string, appId: string): Promise<ZaloPayCallback> {
  const params = { transaction_token: transactionToken, app_id: appId }
  const answer = await zaloPay.call('paymentZaloPay', [params])
  return ZaloPayCallback.read(answer.ok ? answer.value : undefined)
}

/** Answers the link by which MoMo leads back; a host that reports an error may have put it there. */
export async function paymentMomo(url: string): Promise<string> {
  if (!mayOpen(url)) return ''
  const answer = await momo.call('paymentMomo', [{ url }])
  if (answer.ok) return readText(answer.value)
  return answer.failure.kind === 'hostError' ? readText(answer.failure.details) : ''
}

/** Which applications of the Zalo family are on the phone now. Zalo alone can pay, too. */
export async function detectInstallZaloFamily(): Promise<ZaloPayInstallationType> {
  const answer = await zaloPay.call('detectInstallZaloFamily', [{}], inPassing)
  return Installed.read(answer.ok ? answer.value : undefined).installationType
}

const Installed = record({ installationType: oneOf(['BOTH', 'ZALOPAY', 'ZALO', 'NONE'], undefined, 'NONE') })
type ZaloPayInstallationType = Of<typeof Installed>['installationType']

export async function detectInstallMomo(): Promise<boolean> {
  const answer = await momo.call('detectInstallMomo', [{}], inPassing)
  return answer.ok && answer.value === true
}
