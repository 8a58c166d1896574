import { rootNavigator } from '@/platform/navigation/navigator'
import { answerHost } from '../../base/session/leave-wallet'
import { goHome } from '../../base/wallet-pages'

/** What the app gets when it had opened the wallet for a withdrawal. */
interface Outcome {
  error_code: number
  pay_withdraw_id: number
  error_message: string
}

/** Leads back to the wallet's home, or to the app, if that had opened the withdrawal itself. */
export async function leaveWithdrawal(outcome: Outcome): Promise<void> {
  if (rootNavigator.state.some(({ name }) => name === 'app_in_app_home')) goHome()
  else await answerHost(outcome)
}
