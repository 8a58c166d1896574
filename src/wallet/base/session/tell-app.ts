import { channel } from '@/platform/host/host'
import { writeJson } from '@/platform/json/json'
import { deviceId } from '../client/wallet-bridge'
import { walletSession } from './wallet-session'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The wallet's user has signed in, with who that is as JSON; or the app has to let them sign in anew. */
    '/channel/embedding moveTo'(
      argument: { action: 'login_success'; userInformation: string } | { action: 'force_to_logout' },
    ): void
  }
}

const app = channel('/channel/embedding')

/** Tells the app who uses the wallet. Only the app may know: the text holds a token. */
export function tellUser(): void {
  const { account, fullName = '', phone = '', walletToken = '' } = walletSession.state
  const userId = String(account?.moreInfo?.accountId ?? '')
  const userInformation = { token: walletToken, userId, fullname: fullName, phone, udid: deviceId() }
  void app.call('moveTo', { action: 'login_success', userInformation: writeJson(userInformation) })
}

/** The session is over for good: the app signs the buyer out, and in again. */
export const askForSignIn = (): void => void app.call('moveTo', { action: 'force_to_logout' })
