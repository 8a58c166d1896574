import { readPage } from '../base/card-check/card-fields'
import { endAtBank } from '../base/card-check/top-up-result'
import { dataOfRefusal, type WalletFailure } from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { payOnBankPage, wayBack } from '../base/kit/bank-page'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { visitBankApp } from '../base/linked-banks/visit-bank-app'
import { endOf, type MoneyEnd, mayHaveMoved, moneyEnd } from '../base/results/money-end'
import type { MoneyFlow } from '../base/results/sent-money'
import { walletSession } from '../base/session/wallet-session'
import {
  finishTopup,
  StartedTopup,
  sendTopupCode,
  startCardTopup,
  startTopup,
  type Topup,
} from './top-up-api'

type Flow = MoneyFlow<MoneyEnd>

/**
 * Tops the wallet up from a linked bank, and lets the user confirm it as the bank wants it: by a code, on the bank's page
 * or in its application. Nothing comes when the user turned away before any money moved.
 */
export async function topUpByBank(topup: Topup, flow: Flow): Promise<MoneyEnd | undefined> {
  // Some banks pay at once, so that silence may hide a top-up.
  const started = await flow.sending(endOf('unknown', ''), async () => {
    const answer = await startTopup(topup)
    if (!answer.ok) return mayHaveMoved(answer.failure) ? { end: unheardOf(answer.failure) } : answer
    const { transactionId = '', state = '', message } = answer.value
    const paid = state.includes('9999') ? 'success' : state.includes('739') ? 'unknown' : undefined
    return paid ? { end: endOf(paid, transactionId, message) } : answer
  })
  if ('end' in started) return started.end
  if (!started.ok) return void (await tellFailure(started.failure))
  if (flow.isLeft()) return undefined

  const { transactionId = '', redirectUrl = '', bankTransactionId, confirmationType } = started.value
  if (/^https?:/i.test(redirectUrl)) return payOnPage({ url: redirectUrl }, transactionId, flow)
  if (redirectUrl) return payInApp(redirectUrl, transactionId, flow)
  const proof = { transactionId, bankTransactionId, confirmationType }
  return askToConfirm({
    by: 'code',
    phone: walletSession.state.phone,
    // The bank has sent the first one by itself.
    isSent: true,
    sendCode: () => sendTopupCode(topup, transactionId),
    confirm: (otp) =>
      flow.sending(endOf('unknown', transactionId), async () =>
        moneyEnd(await finishTopup(topup, { ...proof, otp }), transactionId),
      ),
  })
}

/** The service names the top-up for which it has given up waiting: then it can be looked up. */
const unheardOf = (failure: WalletFailure): MoneyEnd =>
  endOf(
    'unknown',
    dataOfRefusal(failure, StartedTopup)?.transactionId ?? '',
    failure.kind === 'refused' ? failure.message : '',
  )

/** Tops the wallet up from a card of a bank in the country, on a page where the user types its number or its code. */
export async function topUpByLocalCard(topup: Topup, flow: Flow): Promise<MoneyEnd | undefined> {
  const started = await startCardTopup(topup)
  if (flow.isLeft()) return undefined
  if (!started.ok) return void (await tellFailure(started.failure))
  const { transactionId = '', page = '' } = started.value
  const html = readPage(page)
  if (!html) return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' }))
  return payOnPage({ html }, transactionId, flow)
}

async function payInApp(link: string, transactionId: string, flow: Flow): Promise<MoneyEnd | undefined> {
  const { end } = await flow.sending(
    endOf('unknown', transactionId),
    async (): ReturnType<typeof endAtBank> =>
      // Where the application couldn't be opened, nobody has paid.
      (await visitBankApp(link)) ? endAtBank(transactionId, { hasLeft: false }) : {},
  )
  return end
}

async function payOnPage(
  page: { url: string } | { html: string },
  transactionId: string,
  flow: Flow,
): Promise<MoneyEnd | undefined> {
  const { end } = await flow.sending(endOf('unknown', transactionId), async () => {
    const { url, isAtWork } = await payOnBankPage({
      title: 'Xác thực nạp tiền',
      ...page,
      stopAt: `${wayBack}|^[^?#]*/napas/[^?#]*result`,
      quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
    })
    return endAtBank(transactionId, { hasLeft: url === undefined, isAtWork })
  })
  return end
}
