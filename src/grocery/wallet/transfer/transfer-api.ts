import { goodsClient } from '@/common/services/goods-client'
import { session } from '@/common/session/session'
import { text } from '@/platform/json/fields'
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
