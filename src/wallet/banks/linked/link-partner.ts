import { openBankPage } from '../../base/kit/bank-page'
import { showAlert } from '../../base/kit/show-alert'
import type { Send } from '../../base/kit/use-request'
import { askOtherApp } from '../../base/launch/ask-wallet-app'
import { openPage } from '../../base/wallet-pages'
import { partners } from '../bank-ids'
import { startWalletLink } from '../link-api'
import { openPartnerForm, readPartnerForm } from '../partner-form'
import type { PaymentSource } from './payment-sources'

/**
 * Links a partner's wallet, in its application or on its page. True when the user has been there: the list then tells
 * whether it worked.
 */
export async function linkPartner({ walletId = 0 }: PaymentSource, send: Send): Promise<boolean> {
  if (walletId === partners.smartPay) return (await openPage('link_smartpay')) === true
  const started = await send(() => startWalletLink(walletId))
  if (!started?.ok) return false
  const { form, redirectUrl, deepLink, token } = started.value

  if (walletId === partners.viettelMoney) {
    const read = readPartnerForm(form)
    if (read) return (await openPartnerForm(read, 'Liên kết')) !== undefined
  } else if (redirectUrl) {
    await openBankPage({ title: 'Liên kết', url: redirectUrl })
    return true
  } else if (deepLink) {
    // ZaloPay is opened by the app itself.
    await askOtherApp(names.get(walletId) ?? '', deepLink, {
      token,
      isOpenedByHost: walletId === partners.zaloPay,
    })
    return true
  }
  await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
  return false
}

/** As the app knows the partners. */
const names = new Map<number, string>([
  [partners.momo, 'momo'],
  [partners.zaloPay, 'zalopay'],
  [partners.wendle, 'wendle'],
])
