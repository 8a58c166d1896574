import { session } from '@/common/session/session'
import { detectInstallZaloFamily, type ZaloPayCallbackEntity } from '@/platform/device/partner-wallets'

/** Every other status, or none, means that nothing is paid. */
export const isPaidByZaloPay = ({ zpPaymentStatus }: ZaloPayCallbackEntity): boolean =>
  zpPaymentStatus.toLowerCase() === 'success'

/** Takes over what is installed now, if the host has told anything of it at the start. */
export async function refreshZaloApps(): Promise<void> {
  const zaloAppIsInstalled = await detectInstallZaloFamily()
  session.installedApps.update((apps) => apps && { ...apps, zaloAppIsInstalled })
}
