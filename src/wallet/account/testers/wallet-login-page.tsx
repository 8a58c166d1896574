import { useEffect } from 'react'
import { setting } from '@/platform/settings/setting'
import { codeAnswer } from '../../base/confirm/code-answer'
import { showAlert } from '../../base/kit/show-alert'
import { refreshAccount } from '../../base/session/session-api'
import { walletSession } from '../../base/session/wallet-session'
import { openPageAlone } from '../../base/wallet-pages'
import { checkPhone } from '../account-api'
import { signInByPassword } from '../sign-in'
import { chooseEnvironment, TesterForm } from './tester-form'

/** Signs a tester in to a wallet, by its phone number. */
export default function WalletLoginPage() {
  useEffect(() => chooseEnvironment('test'), [])
  return (
    <TesterForm
      title="Tirsel"
      nameLabel="Số điện thoại"
      passwordLabel="Mã PIN"
      environments={{ test: 'Test', pilot: 'Pilot', production: 'Production' }}
      account={setting('testers.wallet', '')}
      button="Đăng nhập"
      onSubmit={signIn}
    />
  )
}

async function signIn(phone: string, pin: string): Promise<void> {
  // With the token of the app's own user, their wallet would open in place of this one.
  walletSession.update(() => ({}))
  const owner = await checkPhone(phone)
  if (owner.ok && !owner.value.hasWallet)
    return showAlert({ message: `SĐT ${phone} chưa đăng ký Ví điện tử Tirsel` })
  const told = await codeAnswer(owner.ok ? await signInByPassword(phone, pin) : owner)
  if ('end' in told && told.end === true) {
    await refreshAccount()
    void openPageAlone('app_in_app_home')
  } else if ('error' in told) await showAlert({ message: told.error })
}
