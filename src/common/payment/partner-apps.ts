import { detectInstallMomo, detectInstallZaloFamily } from '@/common/payment/partner-wallets'

/** Which partners' applications are on the phone, as far as the host can tell. */
export interface PaymentInstalled {
  isMomoInstalled: boolean
  isZaloPayInstalled: boolean
}

export async function checkPaymentInstalledStatus(): Promise<PaymentInstalled> {
  const [zaloFamily, isMomoInstalled] = await Promise.all([detectInstallZaloFamily(), detectInstallMomo()])
  return { isMomoInstalled, isZaloPayInstalled: zaloFamily !== 'NONE' }
}
