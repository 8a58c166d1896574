import { Domain } from '@/common/services/domain'
import { goodsClient } from '@/common/services/goods-client'
import { session } from '@/common/session/session'
import { createClient } from '@/platform/http/client'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, ok } from '@/platform/result/result'
import { walletServices } from '@/wallet/base/client/wallet-services'
import { fetchMerchantToken, fetchWalletProfile } from '@/wallet/base/client/wallet-tokens'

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
  const merchant = await fetchMerchantToken(accessToken)
  if (!merchant.ok) return merchant
  const { token } = merchant.value
  const wallet = await fetchWalletProfile(token)
  if (!wallet.ok) return wallet
  const accountId = wallet.value.profile?.walletAccount?.accountId
  // Money for account 0 would go to somebody else.
  if (!accountId) return fail({ kind: 'unreadable' as const, error: new Error('There is no wallet account') })

  const body = { AccountId: accountId, Mobile: phone, Timestamp: Math.round(Date.now() / 1000) }
  const account = await goodsClient.post('/api/mobile/grelby-virtual-account/create', body, {
    base: walletServices.open(),
    headers: { Authorization: `Bearer ${token}` },
    as: GrelbyWalletBankTransferResponse,
  })
  return account.ok ? ok({ accountId, account: account.value }) : account
}

const Bank = record({ bankName: text('Bankname'), image: text('Image'), deepLink: text('DeepLink') })
export type Bank = Of<typeof Bank>

/** The banks whose applications can be opened for a transfer; none when they can't be told. */
export async function getListTopupGrelbyWalletBank(): Promise<readonly Bank[]> {
  const answer = await bareClient.get('api/BankAccount/get', { as: list(Bank) })
  return answer.ok ? answer.value.filter(({ deepLink }) => deepLink !== '') : []
}

const bareClient = createClient({ base: Domain.TIRSEL_SERVICES_URL })
