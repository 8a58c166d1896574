import { isLogin, login } from '@/grocery/core/buyer'
import { pubSub } from '@/grocery/core/pub-sub'
import { autoRedeemCode } from '@/grocery/core/referral-program'

/** Does what needs an account, after the login where nobody is signed in yet. */
export async function signedIn(act: () => void): Promise<void> {
  if (isLogin()) autoRedeemCode()
  else {
    if (!(await login())) return
    pubSub.syncDataAfterLoggedIn.send({})
  }
  act()
}
