import { detectInstallZaloFamily } from '@/common/payment/partner-wallets'
import { isPaidByZaloPay, type ZaloPayEnd } from '@/common/payment/zalo-pay-payment'
import { session } from '@/common/session/session'
import type { ReportedPayment } from './fetch-checkout-result'

/** How a payment in ZaloPay ended. */
export function endOfZaloPay(end: ZaloPayEnd): ReportedPayment {
  if (end === 'cancelled') return { code: 2 }
  return { code: isPaidByZaloPay(end) ? 200 : -1, isUndecided: end === 'silent' }
}

/** Takes over what is installed now, if the host has told anything of it at the start. */
export async function refreshZaloApps(): Promise<void> {
  const zaloAppIsInstalled = await detectInstallZaloFamily()
  session.installedApps.update((apps) => apps && { ...apps, zaloAppIsInstalled })
}
