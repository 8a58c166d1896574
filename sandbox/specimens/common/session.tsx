/*
 * Opens the page for buyers in each of three login states, and the sheets for signing in and
 * linking. The state is written to the shared finalUser before the page is pushed, so what one
 * button sets stays there until another update.
 */
import { showDeveloperLoginPage } from '@/common/session/developer-login-page'
import { finalUser, type UserState } from '@/common/session/final-user'
import { showLinkWalletSheet } from '@/common/session/link-wallet-sheet'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { rootNavigator } from '@/platform/navigation/navigator'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

connectPhone()

/**
 * Takes just the id and the user, because the loading flag is fixed here and not left to the
 * caller.
 */
function open({ id, user }: Pick<UserState, 'id' | 'user'>) {
  // Not as the end of a load: the page would ask at once.
  finalUser.update({ id, user, loadingCompletely: false })
  // Pushed after the update, so the page's first render already finds the chosen status.
  void rootNavigator.push(
    <LinkedBuyerPage title="Đơn hàng của tôi">
      <p className="p-60 text-14">Các đơn hàng của bạn</p>
    </LinkedBuyerPage>,
  )
}

export default {
  'A page for buyers with a linked wallet': (
    <div className="flex flex-wrap gap-8">
      {(['NotLoggedIn', 'NotLinked', 'Linked'] as const).map((userStatus) => (
        <SpecimenButton key={userStatus} onTap={() => open({ id: 'OK', user: { userStatus } })}>
          {userStatus}
        </SpecimenButton>
      ))}
    </div>
  ),
  'Signing in and linking': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={showLinkWalletSheet}>Link the wallet</SpecimenButton>
      <SpecimenButton onTap={showDeveloperLoginPage}>Developer login</SpecimenButton>
    </div>
  ),
}
