import { openDeviceSettings } from '@/platform/device/device-settings'
import { checkPermission, requestPermission } from '@/platform/device/permissions'
import { askUser } from '../../base/kit/show-alert'

const title = 'Yêu cầu truy cập danh bạ'

/** Whether the phone's book may be read already. */
export const mayReadContacts = async () => (await checkPermission('contacts')) === 'granted'

/**
 * Lets the buyer allow the phone's book to be read, and answers whether they did. Where the system no longer asks, only
 * its settings help: the buyer is led there if they `insist`, and comes back later.
 */
export async function askForContacts({ insists = false } = {}): Promise<boolean> {
  const status = await checkPermission('contacts')
  if (status === 'granted') return true
  if (status === 'denied') {
    const agrees = await askUser({
      title,
      message: 'Giúp bạn nhanh chóng nạp tiền điện thoại cho bạn bè & người thân',
    })
    return agrees === true && (await requestPermission('contacts')) === 'granted'
  }
  if (!insists) return false
  const goes = await askUser({
    title,
    message: 'Để tiếp tục, vui lòng câp quyền truy cập danh bạ',
    yes: 'Cài đặt',
    no: 'Hủy bỏ',
  })
  if (goes) await openDeviceSettings('app')
  return false
}
