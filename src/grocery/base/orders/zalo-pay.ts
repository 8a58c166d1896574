import { detectInstallZaloFamily } from '@/common/payment/partner-wallets'
import { isPaidByZaloPay, type ZaloPayEnd } from '@/common/payment/zalo-pay-payment'
import { session } from '@/common/session/session'
import type { ReportedPayment } from './fetch-checkout-result'

/** How a payment in ZaloPay ended. */
export function endOfZaloPay(end: ZaloPayEnd): ReportedPayment {
  // Who calls it off here may have paid there: ZaloPay hasn't answered.
  if (end === 'cancelled') return { code: CALLED_OFF, isUndecided: true }
  return { code: isPaidByZaloPay(end) ? 200 : -1, isUndecided: end === 'silent' }
}

/** By this code the shop learns that the buyer has called a payment off. */
export const CALLED_OFF = 2

/** Takes over what is installed now, if the host has told anything of it at the start. */
export async function refreshZaloApps(): Promise<void> {
  const zaloAppIsInstalled = await detectInstallZaloFamily()
  session.installedApps.update((apps) => apps && { ...apps, zaloAppIsInstalled })
}
