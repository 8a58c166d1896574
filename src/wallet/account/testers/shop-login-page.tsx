import { developerLogin } from '@/common/session/developer-login'
import { readText } from '@/platform/json/readers'
import { router } from '@/platform/navigation/router'
import { setting } from '@/platform/settings/setting'
import { showAlert } from '../../base/kit/show-alert'
import { tellFailure } from '../../base/kit/tell-failure'
import { startSession } from '../../base/launch/start-session'
import { walletSession } from '../../base/session/wallet-session'
import { openPageAlone } from '../../base/wallet-pages'
import { TesterForm } from './tester-form'

/** Signs a tester in to an account of the shop's, and to the wallet that is linked to it. */
export default function ShopLoginPage() {
  return (
    <TesterForm
      title="Zorvo Login"
      nameLabel="Username"
      passwordLabel="Password"
      environments={{ production: 'production', staging: 'staging', test: 'test' }}
      account={setting('testers.shop', '')}
      button="Login"
      onSubmit={signIn}
    />
  )
}

async function signIn(name: string, password: string): Promise<void> {
  router.setUsernameAndPassword(name, password)
  const shopToken = readText((await developerLogin(5)).access_token)
  if (!shopToken) return showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
  // Nothing of the app's own user goes along.
  walletSession.update(() => ({ shopToken }))
  const started = await startSession()
  if (started.ok) void openPageAlone('app_in_app_home')
  else if (started.failure.kind !== 'left') await tellFailure(started.failure)
}
