import { session } from '@/common/session/session'
import { detectInstallZaloFamily, type ZaloPayCallbackEntity } from '@/platform/device/partner-wallets'
import type { PaymentEnd } from './zalo-pay-payment'

/** Every other status, or none, means that nothing is paid. */
export const isPaidByZaloPay = ({ zpPaymentStatus }: ZaloPayCallbackEntity): boolean =>
  zpPaymentStatus.toLowerCase() === 'success'

/** How a payment in ZaloPay ended. */
export const endOfZaloPay = (callback: ZaloPayCallbackEntity): PaymentEnd => ({
  code: isPaidByZaloPay(callback) ? 200 : -1,
})

/** Takes over what is installed now, if the host has told anything of it at the start. */
export async function refreshZaloApps(): Promise<void> {
  const zaloAppIsInstalled = await detectInstallZaloFamily()
  session.installedApps.update((apps) => apps && { ...apps, zaloAppIsInstalled })
}
