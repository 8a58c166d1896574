import { checkConnectivity } from '@/platform/device/connectivity'
import { showAlert } from '../base/kit/show-alert'

/** Tells who is offline before they photograph anything. */
export async function isOnline(): Promise<boolean> {
  if ((await checkConnectivity()) !== 'none') return true
  await showAlert({ message: 'Không có kết nối internet, vui lòng thử lại.' })
  return false
}
