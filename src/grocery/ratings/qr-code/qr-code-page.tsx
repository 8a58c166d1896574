/*
 * Loads the buyer's code once the page stands and shows one of three bodies for the cubit's state:
 * a spinner, a failure that can be retried, or the picture with two buttons. The buttons take the
 * picture's address and the link from the success state, so they can't be tapped before both are
 * there. A retry runs the same fetch on the same cubit, which brings the spinner back.
 */
import { useEffect } from 'react'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { replacePage } from '@/grocery/base/grocery-pages'
import { type ClickType, trackClick } from '@/grocery/base/tracking/product-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { savePicture } from '@/grocery/base/ui/save-picture'
import { shareToSystem } from '@/platform/device/social-share'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { QRCodeCubit } from './qr-code-cubit'

/** The buyer's own code, to be scanned, kept or sent to friends. */
export default function QRCodePage() {
  const route = useRoute()
  const cubit = useOwnBloc(() => new QRCodeCubit())
  const state = useBloc(cubit)
  // Without void the effect would return the promise, and React expects nothing or a clean-up
  // function there.
  useEffect(() => void cubit.fetchQRCode(), [cubit])
  // Passes this page's own route as the old one, so that home takes its place.
  const goHome = () => void replacePage('ogHomeV2', {}, { old: route })
  const back = useBackOrExit(goHome)
  // Returns true only where no page lies beneath and goHome has been called; otherwise it returns
  // false and leaves the step back to the navigator.
  useBackHandler(() => {
    const isFirst = !rootNavigator.canPop
    if (isFirst) goHome()
    return isFirst
  })

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title={state.kind === 'success' ? state.code.title : ''} showBottomBorder onBack={back} />
      {state.kind === 'loading' && <CentredSpinner />}
      {state.kind === 'error' && <LoadingFailed onRetry={() => void cubit.fetchQRCode()} />}
      {state.kind === 'success' && (
        <Scroller>
          <div className="flex flex-col items-center gap-24 px-16 py-24">
            <GroceryPicture url={state.code.qrCode} alt="Mã QR" height={374} className="max-w-full" />
            <div className="flex gap-24">
              <ActionButton
                label="Tải Hình"
                icon="icon16_download"
                clickType="click_qr_download_image"
                onTap={() => void savePicture(state.code.qrCode)}
              />
              <ActionButton
                label="Chia Sẻ"
                icon="icon16_share"
                clickType="click_qr_share"
                onTap={() => void shareToSystem(state.code.shareLink)}
              />
            </div>
          </div>
        </Scroller>
      )}
    </main>
  )
}

interface ActionButtonProps {
  label: string
  icon: NameImage
  clickType: ClickType
  onTap: () => void
}

const ActionButton = ({ label, icon, clickType, onTap }: ActionButtonProps) => (
  <button
    type="button"
    onClick={() => {
      // Tracked before the action starts, so a tap counts even when saving or sharing fails
      // afterwards.
      trackClick({ clickType, button: label })
      onTap()
    }}
    className="flex flex-col items-center gap-4 px-14 text-12"
  >
    <ZVResourceImage image={icon} width={24} height={24} iconColor="var(--color-body)" />
    {label}
  </button>
)
