import { session } from '@/common/session/session'
import { rootNavigator } from '@/platform/navigation/navigator'
import { drawBelowStatusBar, restartBridge } from '../client/wallet-bridge'
import { leaveWallet } from '../session/leave-wallet'
import { launched } from '../session/of-launch'
import { type WalletLaunch, walletLaunch } from '../session/wallet-launch'
import { updateSession } from '../session/wallet-session'
import { readLaunch, type WalletRoute } from './read-launch'

/** The app has opened the wallet: whatever the last visit left is gone, and new keys are being agreed on. */
export function beginVisit(route: WalletRoute): WalletLaunch {
  launched.send()
  rootNavigator.onExit = () => void leaveWallet()
  const launch = readLaunch(route)
  const { accessToken, phone, fullName } = session.user.state ?? {}
  walletLaunch.update(launch)
  updateSession({
    shopToken: route.token || accessToken,
    phone,
    fullName,
    merchantToken: launch.payment?.merchantToken.replace(/^TirSel\s+/, ''),
  })
  drawBelowStatusBar(true)
  void restartBridge()
  return launch
}
