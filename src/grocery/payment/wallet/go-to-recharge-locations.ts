/*
 * Leads from a tap to the list of stations in three steps: permission, position, page. Each of the
 * first two can end the way, with a dialog or with a snack bar, and then no position is stored and
 * no page is opened.
 */
import { canGetLocation } from '@/common/location/can-get-location'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { goToPage } from '@/grocery/core/og-router'
import { genderTitle } from '@/grocery/core/og-shared'
import { showActionDialog } from '@/grocery/shared/dialogs/show-action-dialog'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { geolocator } from '@/platform/device/geolocator'
import type { Busy } from '../parts/busy'

/** Shows the stations near the buyer that take money for the wallet. The page that asks is busy meanwhile. */
export async function goToRechargeLocations(busy: Busy): Promise<void> {
  const buyer = genderTitle()
  if (!(await canGetLocation())) {
    const answer = await showActionDialog({
      title: `Cho phép Zorvo truy cập vị trí của ${buyer} để tiếp tục xem danh sách điểm nạp hộ`,
      message: `Zorvo sẽ gợi ý điểm nạp hộ tiện lợi nhất cho ${buyer}.`,
      labelNegative: 'Từ chối',
      labelPositive: 'Cho phép',
      barrierDismissible: false,
    })
    // The way ends here even if the buyer agrees: after allowing it in the settings they have to
    // tap again.
    if (answer === 'positive') void openDeviceSettings('app')
    return
  }
  // Just this wait, limited to 15 seconds, makes the page busy; the dialog before it and the page
  // after it don't.
  const position = await busy.during(geolocator.getCurrentPosition({ timeLimit: 15_000 }))
  if (!position.ok)
    return showSnackBar({
      type: 'error',
      message: `Chưa thể truy cập vị trí của ${buyer}, kiểm tra kết nối mạng và thử lại ${buyer} nhé.`,
      ...{ duration: 2000, bottomPadding: 0 },
    })
  const { latitude: lat, longitude: long } = position.value
  setLatitude(lat)
  setLongitude(long)
  await goToPage('ogNearestRechargeLocation', { lat, long })
}
