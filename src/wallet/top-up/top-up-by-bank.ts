import { textFromBase64 } from '@/platform/format/base64'
import { fetchTopupResult } from '../base/card-check/top-up-by-card'
import { mayHaveHappened } from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { openBankPage, wayBack } from '../base/kit/bank-page'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { visitBankApp } from '../base/linked-banks/visit-bank-app'
import { type MoneyEnd, moneyEnd } from '../base/results/money-end'
import { walletSession } from '../base/session/wallet-session'
import { finishTopup, sendTopupCode, startCardTopup, startTopup, type Topup } from './top-up-api'

/**
 * Tops the wallet up from a linked bank, and lets the user confirm it as the bank wants it: by a code, on the bank's page
 * or in its application. Nothing comes when the user turned away before any money moved.
 */
export async function topUpByBank(topup: Topup): Promise<MoneyEnd | undefined> {
  const started = await startTopup(topup)
  if (!started.ok) {
    // Some banks pay at once, so that silence may hide a top-up.
    if (mayHaveHappened(started.failure)) return { status: 'unknown', transactionId: '', message: '' }
    return void (await tellFailure(started.failure))
  }
  const { transactionId = '', redirectUrl = '', state = '', message = '', ...asked } = started.value
  if (state.includes('9999')) return { status: 'success', transactionId, message }
  if (state.includes('739')) return { status: 'unknown', transactionId, message }
  if (redirectUrl) {
    const isPage = /^https?:/i.test(redirectUrl)
    const isDone = isPage ? await followPage({ url: redirectUrl }) : await visitBankApp(redirectUrl)
    return endAtBank(isDone, transactionId)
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
export async function topUpByUnlinkedCard(amount: number): Promise<MoneyEnd | undefined> {
  const started = await startCardTopup(amount)
  if (!started.ok) return void (await tellFailure(started.failure))
  const { transactionId = '', page = '' } = started.value
  const html = readPage(page)
  if (!html) return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' }))
  return endAtBank(await followPage({ html }), transactionId)
}

/** Comes as HTML or as Base64 of that. */
function readPage(page: string): string {
  if (page.includes('<')) return page
  try {
    return textFromBase64(page)
  } catch {
    return ''
  }
}

/** What the user has done at the bank isn't to be seen from here: the service knows. */
async function endAtBank(isDone: boolean, transactionId: string): Promise<MoneyEnd | undefined> {
  const status = await fetchTopupResult(transactionId)
  return isDone || status !== 'failure' ? { status, transactionId, message: '' } : undefined
}

/** Whether the bank's page was followed to its end. */
async function followPage(page: { url: string } | { html: string }): Promise<boolean> {
  const end = await openBankPage({
    title: 'Xác thực nạp tiền',
    ...page,
    stopAt: `${wayBack}|^[^?#]*/napas/[^?#]*result`,
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  return end !== undefined
}
