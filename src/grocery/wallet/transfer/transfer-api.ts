import { Domain } from '@/common/services/domain'
import { goodsClient } from '@/common/services/goods-client'
import { session } from '@/common/session/session'
import { createClient } from '@/platform/http/client'
import { list, maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { baseAddress } from '@/platform/settings/environment'

/** The bank account that stands for the buyer's wallet: what is transferred there comes into the wallet. */
export const GrelbyWalletBankTransferResponse = record({
  /** Its code for bank applications, a picture in Base64. */
  qrAccount: text(),
  virtualAccount: text(),
  fullname: text(),
  bankname: text(),
  bankImage: text(),
})
export type GrelbyWalletBankTransferResponse = Of<typeof GrelbyWalletBankTransferResponse>

/** The e-wallet's services behind the account. They want a merchant's token, which lasts for one visit. */
export async function getGrelbyWalletBankTransfer() {
  const { accessToken, phone = '' } = session.user.state ?? {}
  const merchant = await goodsClient.post(
    '/api/mobile/login/aia',
    {},
    {
      base: openIdAddress(),
      headers: { Authorization: accessToken },
      as: record({ token: text() }),
    },
  )
  if (!merchant.ok) return merchant
  const { token } = merchant.value

  const user = await goodsClient.get('api/m_auth/profile', {
    base: Domain.TIRSEL_ID_URL(),
    headers: { Authorization: `TirSel ${token}` },
    as: UserProfile,
  })
  if (!user.ok) return user
  const accountId = user.value.profile?.walletAccount?.accountId ?? 0

  const body = { AccountId: accountId, Mobile: phone, Timestamp: Math.round(Date.now() / 1000) }
  const account = await goodsClient.post('/api/mobile/grelby-virtual-account/create', body, {
    base: openAddress(),
    headers: { Authorization: `Bearer ${token}` },
    as: GrelbyWalletBankTransferResponse,
  })
  return account.ok ? ok({ accountId, account: account.value }) : account
}

const UserProfile = record({
  profile: maybe.one(record({ walletAccount: maybe.one(record({ accountId: maybe.int() })) })),
})

const Bank = record({ bankName: text('Bankname'), image: text('Image'), deepLink: text('DeepLink') })
export type Bank = Of<typeof Bank>

/** The banks whose applications can be opened for a transfer; none when they can't be told. */
export async function getListTopupGrelbyWalletBank(): Promise<readonly Bank[]> {
  const answer = await bareClient.get('api/BankAccount/get', { as: list(Bank) })
  return answer.ok ? answer.value.filter(({ deepLink }) => deepLink !== '') : []
}

const openAddress = baseAddress('addresses.walletOpen', 'https://open.{env}tirsel.example')
const openIdAddress = baseAddress('addresses.walletOpenId', 'https://openid.{env}tirsel.example')

const bareClient = createClient({ base: Domain.TIRSEL_SERVICES_URL })
