/*
 * Requests one permission from the phone and answers whether it was granted. A plain denial ends
 * without a word; any other status leads to a dialog that can open the app's settings.
 */
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { requestPermission } from '@/platform/device/permissions'
import { careApp } from '../../base/care-app'

/** Lets the phone ask for what a photo needs. Where it may no longer ask, the app's settings are offered. */
export async function isAllowed(permission: keyof typeof names): Promise<boolean> {
  const status = await requestPermission(permission)
  if (status === 'granted' || status === 'denied') return status === 'granted'
  const app = { buyer: 'Zorvo', station: 'Đối tác Zorvo' }[careApp]
  const name = names[permission]
  const answer = await showBilvoDialog({
    title: `${app} cần quyền truy cập ${name} để gửi hình ảnh khiếu nại.`,
    content: `Xin hãy cho phép truy cập ${name} để sử dụng tính năng này.`,
    leftButtonBuilder: { buttonText: 'Thoát' },
    rightButtonBuilder: { buttonText: 'Cho Phép' },
  })
  // The answer stays false even after a visit to the settings: nothing here asks for the
  // permission again, so the buyer has to start the action anew.
  if (answer === 'right') await openDeviceSettings('app')
  return false
}

const names = { camera: 'máy ảnh', photos: 'thư viện hình ảnh' }
