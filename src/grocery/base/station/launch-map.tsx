/*
 * Opens a map search at a pair of coordinates, but only after the host has confirmed that the map
 * app is there. When either the check or the launch answers false, a dialog explains it to the
 * buyer.
 */
import { ConfirmationDialog } from '@/common/ui/kit/confirmation-dialog'
import { launchUrl } from '@/platform/device/launch-url'
import { channel, inPassing } from '@/platform/host/host'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'

/**
 * Adds this plugin call to the host's contract, which gives its argument and its answer their
 * types.
 */
declare module '@/platform/host/contract' {
  interface HostCalls {
    'zorvo_core_plugin isAppInstalled'(argument: { package_name: string }): boolean
  }
}

/** Shows a place in Google Maps. Where the phone lacks it, the buyer is told, and the answer is false. */
export async function launchMap(latitude: number, longitude: number): Promise<boolean> {
  // URLSearchParams escapes the comma: 21 and 105 become api=1&query=21%2C105.
  const query = new URLSearchParams({ api: '1', query: `${latitude},${longitude}` })
  const isOpened = (await hasGoogleMaps()) && (await launchUrl(`${webMap()}?${query}`))
  // Not awaited, so the caller has its answer while the dialog is still open.
  if (!isOpened) void showMissingMapDialog()
  return isOpened
}

const webMap = () => setting('addresses.mapSearch', 'https://www.google.com/maps/search/')

async function hasGoogleMaps(): Promise<boolean> {
  const plugin = channel('zorvo_core_plugin')
  const answer = await plugin.call(
    'isAppInstalled',
    { package_name: 'com.google.android.apps.maps' },
    inPassing,
  )
  // A call that fails counts as a missing app.
  return answer.ok && answer.value === true
}

/**
 * Serves both as the dialog's label and as the first line of its text.
 */
const title = 'Chưa thể chỉ đường cho bạn do thiếu Google Map'

const showMissingMapDialog = () =>
  showDialog(<MissingMapDialog />, {
    overlay: true,
    dismissible: false,
    barrier: 'rgb(0 0 0 / 54%)',
    label: title,
  })

function MissingMapDialog() {
  const close = useClose()
  return (
    <ConfirmationDialog
      style="Three"
      content={`${title}\n\nTải Google Map để dùng tính năng này bạn nhé.`}
      firstButtonLabel="Hiểu rồi nha"
      onTapFirstButton={() => close()}
    />
  )
}
