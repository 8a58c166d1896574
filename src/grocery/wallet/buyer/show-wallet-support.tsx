/*
 * Opens a bottom sheet with three rows: what the wallet is, how to top it up, and its terms. The
 * first and last follow addresses from the wallet's loaded configuration, while the guide is a
 * screen pushed from here that leads on to the ways of topping up.
 */
import { Icon } from '@/common/ui/media/icon'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { GrelbyWalletBloc } from './grelby-wallet-bloc'
import { GrelbyWalletHelpScreen } from './guide/grelby-wallet-help-screen'
import { backToWallet, goToTopUpWay } from './wallet-amount'

/** Offers what explains the wallet. */
export const showWalletSupport = (wallet: GrelbyWalletBloc) =>
  showOGBottomSheet(<WalletSupport wallet={wallet} />, { label: title, radius: 10 })

/**
 * Names the sheet and heads its content. The function above may use it before this line because it
 * reads it only when called, after the module has been evaluated.
 */
const title = 'Thông tin hỗ trợ'

function WalletSupport({ wallet }: { wallet: GrelbyWalletBloc }) {
  // Read from the state at render, without subscribing to the wallet. Until the detail is loaded
  // both addresses are empty, and a tap on their rows does nothing.
  const { faqUrl = '', tcUrl = '' } = wallet.state.detail?.config ?? {}
  // A way chosen in the guide gets backToWallet as its way back, so leaving it returns to the
  // wallet's page and skips the guide.
  const showGuide = () =>
    rootNavigator.push(
      <GrelbyWalletHelpScreen onTopUp={(way) => void goToTopUpWay(way, wallet, { onBack: backToWallet })} />,
    )
  return (
    <section className="pt-8 pb-16">
      <SheetHeading title={title} showBottomBorder />
      <ul className="divide-y divide-line px-16">
        <SupportRow
          icon="icon24_grelby_wallet"
          text="Ví Grelby là gì ?"
          onTap={() => faqUrl && void goToInternalDeepLink(faqUrl)}
        />
        <SupportRow icon="icon24_info" text="Hướng dẫn nạp" onTap={() => void showGuide()} />
        <SupportRow
          icon="icon24_policy"
          text="Điều khoản và chính sách"
          onTap={() => tcUrl && void goToUrl(tcUrl)}
        />
      </ul>
    </section>
  )
}

const SupportRow = ({ icon, text, onTap }: { icon: NameImage; text: string; onTap: () => void }) => (
  <li>
    <button type="button" onClick={onTap} className="flex h-56 w-full items-center gap-12 text-left">
      <ZVResourceImage image={icon} width={24} height={24} />
      <span className="grow">{text}</span>
      <Icon name="chevronDown" className="size-16 -rotate-90 text-muted" />
    </button>
  </li>
)
