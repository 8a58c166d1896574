import { canGetLocation } from '@/common/location/can-get-location'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { geolocator } from '@/platform/device/geolocator'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { genderTitle } from '../core/grocery-shared'
import { showActionDialog } from '../dialogs/show-action-dialog'
import { showSnackBar } from '../ui/show-snack-bar'

/** How the buyer is asked to allow the phone's position. */
export const LocationTopUp = record({ title: text(), message: text() })
export type LocationTopUp = Of<typeof LocationTopUp>

interface Options {
  /** Blocks what asks while the phone looks for its position. */
  during: <T>(task: Promise<T>) => Promise<T>
  /** The server's words for asking the buyer to allow it. */
  wording?: LocationTopUp | undefined
  /** Told whether the buyer agrees, where they had to be asked. */
  onAsked?: (isAllowed: boolean) => void
}

/** Where the buyer is, for the stations near them. Without an answer they know why. */
export async function locateBuyer({
  during,
  wording,
  onAsked,
}: Options): Promise<{ lat: number; long: number } | undefined> {
  const buyer = genderTitle()
  if (!(await canGetLocation())) {
    const answer = await showActionDialog({
      title:
        wording?.title || `Cho phép Zorvo truy cập vị trí của ${buyer} để tiếp tục xem danh sách điểm nạp hộ`,
      message: wording?.message || `Zorvo sẽ gợi ý điểm nạp hộ tiện lợi nhất cho ${buyer}.`,
      labelNegative: 'Từ chối',
      labelPositive: 'Cho phép',
      barrierDismissible: false,
    })
    const isAllowed = answer === 'positive'
    onAsked?.(isAllowed)
    if (isAllowed) void openDeviceSettings('app')
    return undefined
  }
  const position = await during(geolocator.getCurrentPosition({ timeLimit: 15_000 }))
  if (!position.ok) {
    const message = `Chưa thể truy cập vị trí của ${buyer}, kiểm tra kết nối mạng và thử lại ${buyer} nhé.`
    showSnackBar({ type: 'error', message, duration: 2000, bottomPadding: 0 })
    return undefined
  }
  const { latitude: lat, longitude: long } = position.value
  setLatitude(lat)
  setLongitude(long)
  return { lat, long }
}
