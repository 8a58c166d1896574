import { useRef } from 'react'
import { canGetLocation } from '@/common/location/can-get-location'
import { ConfirmationDialog } from '@/common/ui/kit/confirmation-dialog'
import { MessageBox } from '@/common/ui/kit/message-box'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { geolocator } from '@/platform/device/geolocator'
import { showDialog } from '@/platform/navigation/show-dialog'
import { appInFront, useClose } from '@/platform/navigation/use-route'
import { useBlocListener } from '@/platform/state/use-bloc'
import { canShowMap } from './location-access'

interface MapAccess {
  /** The phone tells where it is: at once, or after the buyer has come back from its settings. */
  onReady: (from: 'tap' | 'settings') => void
  onAnswered?: (answer: 'accept' | 'reject') => void
}

/** Answers what opens a map that needs the phone's position. Where that is missing, the buyer is sent to the settings. */
export function useMapAccess({ onReady, onAnswered }: MapAccess): () => Promise<void> {
  const isInSettings = useRef(false)

  useBlocListener(appInFront, async (isInFront) => {
    if (!isInFront || !isInSettings.current) return
    isInSettings.current = false
    if (await canGetLocation()) onReady('settings')
  })

  return async () => {
    if (!canShowMap()) return void showSheet(<NoMap />)
    if (await canGetLocation()) return onReady('tap')
    const answer = await requestLocation()
    if (!answer) return
    onAnswered?.(answer)
    if (answer === 'reject') return
    isInSettings.current = true
    await geolocator.openLocationSettings()
  }
}

const NoMap = () => (
  <div className="p-8">
    <MessageBox
      style="sectionInformation"
      description="Rất tiếc, điện thoại của bạn không hỗ trợ tính năng định vị trên bản đồ."
    />
  </div>
)

/** Asks whether the buyer wants to allow the location in the phone's settings. */
export const requestLocation = () =>
  showDialog<'accept' | 'reject'>(<RequestLocationPermisionDialog />, {
    overlay: true,
    dismissible: false,
    barrier: 'rgb(0 0 0 / 54%)',
    label: title,
  })

const title = 'Cho phép Zorvo truy cập vị trí của bạn để định vị trên bản đồ?'

function RequestLocationPermisionDialog() {
  const close = useClose<'accept' | 'reject'>()
  return (
    <ConfirmationDialog
      style="Two"
      title={title}
      content="Vị trí của bạn sẽ được xác định chính xác hơn."
      firstButtonLabel="Từ chối"
      secondButtonLabel="Cho phép"
      onTapFirstButton={() => close('reject')}
      onTapSecondButton={() => close('accept')}
    />
  )
}
