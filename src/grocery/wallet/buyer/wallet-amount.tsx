import { withSpinner } from '@/common/ui/state/with-spinner'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { locateBuyer } from '@/grocery/base/grelby-wallet/locate-buyer'
import { openPage, popUntil } from '@/grocery/base/grocery-pages'
import { trackWalletStationInit, trackWalletViewAction } from '@/grocery/base/tracking/grelby-wallet-events'
import type { RouteOptions } from '@/platform/navigation/route'
import { useClose } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import type { GrelbyWalletBloc } from './grelby-wallet-bloc'
import type { TopUpWay } from './top-up-ways'
import { TopupTabBar } from './topup-tab-bar'
import { WalletBalances } from './wallet-balances'
import { WalletMessage } from './wallet-message'

interface WalletAmountProps {
  wallet: GrelbyWalletBloc
  /** The way of topping up that stands below. */
  way: TopUpWay
}

/** What is in the wallet, and how it is topped up: the head of the wallet's page and of the other ways' own pages. */
export function WalletAmount({ wallet, way }: WalletAmountProps) {
  const info = useBloc(wallet).detail?.walletInfo
  const close = useClose()
  useSignal(pubSub.refreshGrelbyWalletBalance, () => {
    // From the wallet's own page it is told to the others.
    if (way === 'online') void wallet.reload()
  })
  const choose = async (next: TopUpWay) => {
    if (next === way) return
    const isOpened = await goToTopUpWay(next, wallet, { onBack: leaveWallet, transition: 'none' })
    // The ways lie beside each other, above the wallet's page.
    if (isOpened && way !== 'transfer') close()
  }
  return (
    <div className="shrink-0 bg-linear-to-b from-white to-[#d7efdc] pt-16">
      <div className="flex flex-col gap-12 px-16">
        <WalletBalances info={info} />
        {info?.typeMessage && <WalletMessage message={info.typeMessage} onAction={showTransactions} />}
      </div>
      <h2 className="px-16 pt-20 pb-12 text-16 font-bold">Chọn nguồn tiền nạp ví Grelby</h2>
      <TopupTabBar selected={way} onTap={(next) => void choose(next)} />
    </div>
  )
}

function showTransactions(action: string): void {
  if (action === 'transaction-extra-grelby-wallet') void openPage('ogListTransactionGrelbyWallet', { tab: 3 })
}

/** Back to what lies below the wallet. */
function leaveWallet(): void {
  backToWallet()
  void pop()
}

export const backToWallet = (): void => popUntil('ogGrelbyWallet')

interface WayOptions extends Pick<RouteOptions, 'transition'> {
  onBack: () => void
}

/** Shows a way of topping up; false when the buyer couldn't be located for it. */
export async function goToTopUpWay(
  way: TopUpWay,
  wallet: GrelbyWalletBloc,
  { onBack, ...route }: WayOptions,
): Promise<boolean> {
  trackWalletViewAction({ action: way === 'station' ? 'station' : 'quick_recharge' })
  const frame = { title: 'Ví Grelby', header: <WalletAmount wallet={wallet} way={way} />, onBack }
  if (way === 'transfer') backToWallet()
  if (way === 'online') void openPage('GrelbyWalletTopup', { ...frame, isWithinWallet: true }, route)
  if (way !== 'station') return true

  const place = await locateBuyer({
    during: withSpinner,
    wording: wallet.state.detail?.locationTopUp,
    onAsked: (isAllowed) => trackWalletStationInit({ locationPermission: isAllowed ? 'True' : 'False' }),
  })
  if (place) void openPage('ogNearestRechargeLocation', { ...frame, ...place }, route)
  return place !== undefined
}
