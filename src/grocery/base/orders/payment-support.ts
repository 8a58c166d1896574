import { session } from '@/common/session/session'
import { isAppInstalled } from '@/platform/device/installed-apps'
import { isGooglePayAvailable } from './google-pay'

/** What every request about payment tells of the phone. */
export async function paymentSupport() {
  const [is_installed_quilo, is_support_google_pay] = await Promise.all([
    isAppInstalled('Quilo'),
    isGooglePayAvailable(),
  ])
  return { is_support_quilo: true, is_installed_quilo, is_support_google_pay }
}

/** Whether the host has named an application of the Zalo family. The services take its silence differently. */
export function isZaloInstalled({ whenUnknown }: { whenUnknown: boolean }): boolean {
  const apps = session.installedApps.state
  return apps ? apps.zaloAppIsInstalled !== 'NONE' : whenUnknown
}
