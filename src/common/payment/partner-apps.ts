import { channel } from '@/platform/host/host'
import { readMap, readText } from '@/platform/json/readers'
import { setting } from '@/platform/settings/setting'

const zaloPay = channel(setting('channels.zaloPay', '/channel/zalopay'))
const momo = channel(setting('channels.momo', '/channel/momo'))

/** Which partners' applications are on the phone, as far as the host can tell. */
export interface PaymentInstalled {
  isMomoInstalled: boolean
  /** Zalo alone will do: it can pay, too. */
  isZaloPayInstalled: boolean
}

export async function checkPaymentInstalledStatus(): Promise<PaymentInstalled> {
  const [zaloFamily, momoApp] = await Promise.all([
    zaloPay.call('detectInstallZaloFamily', [{}]),
    momo.call('detectInstallMomo', [{}]),
  ])
  const family = zaloFamily.ok ? readText(readMap(zaloFamily.value).installationType).toUpperCase() : ''
  return {
    isMomoInstalled: momoApp.ok && momoApp.value === true,
    isZaloPayInstalled: ['ZALO', 'ZALOPAY', 'BOTH'].includes(family),
  }
}
