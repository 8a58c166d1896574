import { readPage } from '../base/card-check/card-fields'
import { fetchTopupResult } from '../base/card-check/top-up-by-card'
import { mayHaveHappened } from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { openBankPage, wayBack } from '../base/kit/bank-page'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { visitBankApp } from '../base/linked-banks/visit-bank-app'
import { awaitedTopup } from '../base/results/awaited-topup'
import { type MoneyEnd, moneyEnd } from '../base/results/money-end'
import { walletSession } from '../base/session/wallet-session'
import { finishTopup, sendTopupCode, startCardTopup, startTopup, type Topup } from './top-up-api'

/**
 * Tops the wallet up from a linked bank, and lets the user confirm it as the bank wants it: by a code, on the bank's page
 * or in its application. Nothing comes when the user turned away before any money moved.
 */
export async function topUpByBank(topup: Topup, isLeft: () => boolean): Promise<MoneyEnd | undefined> {
  const started = await startTopup(topup)
  if (!started.ok) {
    // Some banks pay at once, so that silence may hide a top-up.
    if (mayHaveHappened(started.failure)) return { status: 'unknown', transactionId: '', message: '' }
    return void (await tellFailure(started.failure))
  }
  const { transactionId = '', redirectUrl = '', state = '', message = '', ...asked } = started.value
  if (state.includes('9999')) return { status: 'success', transactionId, message }
  if (state.includes('739')) return { status: 'unknown', transactionId, message }
  if (isLeft()) return undefined
  if (redirectUrl) {
    const isPage = /^https?:/i.test(redirectUrl)
    const end = isPage ? endOnPage({ url: redirectUrl }, transactionId) : endInApp(redirectUrl, transactionId)
    return awaitedTopup.during({ transactionId, amount: topup.amount }, end)
  }

  return askToConfirm({
    by: 'code',
    phone: walletSession.state.phone,
    // The bank has sent the first one by itself.
    isSent: true,
    sendCode: () => sendTopupCode(topup, transactionId),
    confirm: async (otp) =>
      moneyEnd(await finishTopup(topup, { ...asked, transactionId, otp }), transactionId),
  })
}

/** Tops the wallet up from a card that isn't linked, on a page where the user types its number. */
export async function topUpByUnlinkedCard(
  amount: number,
  isLeft: () => boolean,
): Promise<MoneyEnd | undefined> {
  const started = await startCardTopup(amount)
  if (isLeft()) return undefined
  if (!started.ok) return void (await tellFailure(started.failure))
  const { transactionId = '', page = '' } = started.value
  const html = readPage(page)
  if (!html) return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' }))
  return awaitedTopup.during({ transactionId, amount }, endOnPage({ html }, transactionId))
}

/** What the user has done at the bank isn't to be seen from here: the service knows. */
async function endInApp(link: string, transactionId: string): Promise<MoneyEnd | undefined> {
  // Where the application couldn't be opened, nobody has paid.
  if (!(await visitBankApp(link))) return undefined
  return { status: await fetchTopupResult(transactionId), transactionId, message: '' }
}

async function endOnPage(
  page: { url: string } | { html: string },
  transactionId: string,
): Promise<MoneyEnd | undefined> {
  const end = await openBankPage({
    title: 'Xác thực nạp tiền',
    ...page,
    stopAt: `${wayBack}|^[^?#]*/napas/[^?#]*result`,
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  const status = await fetchTopupResult(transactionId)
  // Who left the page has paid only if the service says so.
  return end !== undefined || status !== 'failure' ? { status, transactionId, message: '' } : undefined
}
