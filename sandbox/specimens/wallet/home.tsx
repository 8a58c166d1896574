import type { ReactNode } from 'react'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import Wallet from '@/wallet/entry'
import { walletUser } from '../../answers/wallet/session'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

interface State {
  isLinked?: boolean
  isDeviceTrusted?: boolean
  isSignedIn?: boolean
  hasPassword?: boolean
  hasAcceptedTerms?: boolean
  account?: JsonObject
  failing?: string
}

const states: Readonly<Record<string, State>> = {
  'Trang chủ': {},
  'Chưa liên kết ví': { isLinked: false },
  'Thiết bị mới': { isDeviceTrusted: false },
  'Cần đăng nhập': { isSignedIn: false },
  'Chưa có mật khẩu': { hasPassword: false },
  'Chưa đồng ý điều khoản': { hasAcceptedTerms: false },
  'Chưa chứng thực': { account: { isAuthentication: 2 } },
  'Chưa liên kết ngân hàng': { account: { isBankLink: false } },
  'Tài khoản bị khoá': { account: { statusID: 2, descriptionLock: 'Tài khoản có giao dịch bất thường.' } },
  'Đang chờ duyệt': { account: { statusID: 4 } },
  'Không vào được': { failing: 'm_auth/profile' },
}

const usual = {
  ...{ isLinked: true, isDeviceTrusted: true, isSignedIn: true, hasPassword: true, hasAcceptedTerms: true },
  account: {},
}

const openWallet = ({ failing = '', ...user }: State) => {
  connectPhone()
  choose({ network: 'good', failing, failsOnce: false })
  Object.assign(walletUser, usual, user)
  rootNavigator.restart(<Wallet token="" deepLink="" />)
}

export default {
  'Opening the wallet': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(states).map(([name, state]) => (
        <SpecimenButton key={name} onTap={() => openWallet(state)}>
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
} satisfies Record<string, ReactNode>
