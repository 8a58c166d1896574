import { useBackOrExit } from '@/common/ui/frame/back-button'
import { actionDeepLinkZorvo, actionShareZorvo } from '@/platform/host/native-methods'
import { cartAddress } from '../../base/shop-app-bar'
import type { WheelKind } from '../base/wheel-kind'
import { PictureButton } from './picture-button'
import { voucherWalletAddress, wheelAddress } from './wheel-addresses'

interface WheelAppBarProps {
  wheel: WheelKind
  /** Whether cart or wallet, and sharing, stand at its end. */
  hasActions?: boolean
  /** Where the pack's settings put the wallet of vouchers. */
  walletAddress?: string | undefined
  /** Besides going back. */
  onBack?: () => void
  /** Told which button was pressed. */
  track?: (button: 'back' | 'cart' | 'share') => void
  className?: string
}

/** The way back, to cart or vouchers, and to the app's sharing, over a wheel's page. */
export function WheelAppBar({
  wheel,
  hasActions = true,
  walletAddress,
  onBack,
  track,
  className = '',
}: WheelAppBarProps) {
  const goBack = useBackOrExit()
  const button = { wheel, width: 32, height: 32, margin: -6 }
  return (
    <header
      className={`relative flex h-[calc(56px+env(safe-area-inset-top))] shrink-0 items-center pt-[env(safe-area-inset-top)] ${wheel === 'sale' ? 'gap-16 px-16' : 'gap-12 px-12'} ${className}`}
    >
      <PictureButton
        {...button}
        name="back"
        label="Quay lại"
        onPressed={() => {
          track?.('back')
          goBack()
          onBack?.()
        }}
      />
      <span className="grow" />
      {hasActions && (
        <>
          <PictureButton
            {...button}
            name="store"
            label={wheel === 'sale' ? 'Giỏ hàng' : 'Ví ưu đãi'}
            onPressed={() => {
              track?.('cart')
              return actionDeepLinkZorvo(
                wheel === 'sale' ? cartAddress() : voucherWalletAddress(walletAddress),
              )
            }}
          />
          <PictureButton
            {...button}
            name="share"
            label="Chia sẻ"
            onPressed={() => {
              track?.('share')
              return actionShareZorvo(wheelAddress(wheel))
            }}
          />
        </>
      )}
    </header>
  )
}
