import type { ReactNode } from 'react'
import { UserInfo } from '@/common/session/host-records'
import { restartBridge } from '@/wallet/base/client/wallet-bridge'
import { askToConfirm } from '@/wallet/base/confirm/ask-to-confirm'
import { confirmByBiometrics } from '@/wallet/base/confirm/biometrics'
import { checkPin } from '@/wallet/base/confirm/login-password'
import { updateSession } from '@/wallet/base/session/wallet-session'
import { openPage } from '@/wallet/base/wallet-pages'
import { walletUser } from '../../answers/wallet/session'
import { otherUser, wrongCode } from '../../answers/wallet/sign-in'
import { connectPhone } from '../../connect-phone'
import { buyer } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

const { phone, fullName } = UserInfo.read(buyer)

/** Any code is right but one. */
const checkCode = async (code: string) =>
  code === wrongCode ? { error: 'Mã OTP không đúng' } : { end: 'paid' }

const shown: Readonly<Record<string, Readonly<Record<string, () => unknown>>>> = {
  [`Signing in: ${phone} by password, ${otherUser.phone} by code, others get a wallet`]: {
    'By phone number': () => openPage('user_registerPhoneNum'),
    'By password': () => openPage('sign_in', { phone, fullName }),
    'Without a name': () => openPage('complete_details'),
    Terms: () => openPage('accept_terms'),
    'Linked merchants': () => openPage('linked_merchants'),
  },
  'Passwords: "sai" is wrong, and the code 000000': {
    Forgotten: () => openPage('forgotten_password', { phone }),
    First: () => openPage('create_login_password', { phone }),
    Another: () => openPage('change_login_password'),
    'Wanted by the wallet': () => openPage('change_login_password', { isForced: true }),
    'For transactions': () => openPage('create_transaction_password'),
    'Another for transactions': () => openPage('change_transaction_password'),
    Biometrics: () => openPage('biometric_setting'),
  },
  Confirming: {
    'By code': () => askToConfirm({ by: 'code', phone, sendCode: sendNothing, confirm: checkCode }),
    'By password': () => askToConfirm({ by: 'password', confirm: checkCode, button: 'Rút tiền' }),
    'By PIN': () => askToConfirm({ by: 'pin', confirm: checkPin }),
    'By finger or face': () => confirmByBiometrics(),
  },
}

const sendNothing = async () => ({ ok: true, value: undefined }) as const

async function begin(open: () => unknown): Promise<void> {
  connectPhone()
  await restartBridge()
  const { accountId } = walletUser
  updateSession({ merchantToken: 'merchant', walletToken: 'wallet', accountId, phone, fullName })
  await open()
}

export default Object.fromEntries(
  Object.entries(shown).map(([title, buttons]) => [
    title,
    <div key={title} className="flex flex-wrap gap-8">
      {Object.entries(buttons).map(([name, open]) => (
        <SpecimenButton key={name} onTap={() => begin(open)}>
          {name}
        </SpecimenButton>
      ))}
    </div>,
  ]),
) satisfies Record<string, ReactNode>
