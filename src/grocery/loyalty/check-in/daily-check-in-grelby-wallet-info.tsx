/*
 * Draws the wallet's name and balance as one button that opens the wallet page once the buyer is
 * signed in. An invisible area reaches beyond the row above and below, so it is easier to hit than
 * its height suggests. The ref gives callers the button's place on the screen.
 */
import type { Ref } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { signedIn } from '@/grocery/base/core/buyer'
import { openPage } from '@/grocery/base/grocery-pages'

interface DailyCheckInGrelbyWalletInfoProps {
  ref?: Ref<HTMLButtonElement>
  /** Empty until it is known. */
  amount: string
  /**
   * Switches label and icon from white to dark colours. The chevron follows through currentColor,
   * so its wrapper's text colour decides.
   */
  isOnLightBackground?: boolean
}

/** The balance, and the way to the wallet. */
export const DailyCheckInGrelbyWalletInfo = ({
  ref,
  amount,
  isOnLightBackground = false,
}: DailyCheckInGrelbyWalletInfoProps) => (
  <button
    ref={ref}
    type="button"
    onClick={() => void signedIn(() => void openPage('ogGrelbyWallet'))}
    className={`relative flex min-w-0 items-center text-14 after:absolute after:inset-x-0 after:-inset-y-12 font-normal ${isOnLightBackground ? 'text-ink' : 'text-white'}`}
  >
    <ZVResourceImage
      image="icon24_grelby_wallet"
      width={16}
      height={16}
      iconColor={isOnLightBackground ? undefined : 'white'}
    />
    <span className="ml-8 min-w-0 truncate">Ví Grelby</span>
    <span className="ml-4 font-bold">{amount}</span>
    <span className={`ml-12 max-[340px]:ml-4 ${isOnLightBackground ? 'text-body' : ''}`}>
      <ZVResourceImage image="icon24_chevron_right" width={12} height={12} iconColor="currentColor" />
    </span>
  </button>
)
