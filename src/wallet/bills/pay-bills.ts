import { showToast } from '@/common/ui/toast/show-toast'
import { text } from '@/platform/json/fields'
import { tryParseJson } from '@/platform/json/json'
import { record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import type { Result } from '@/platform/result/result'
import {
  dataOfRefusal,
  errorOf,
  isSessionOver,
  mayHaveHappened,
  type WalletFailure,
} from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import type { CodeAnswer } from '../base/confirm/code-answer'
import { openCardPage, wayBack } from '../base/kit/bank-page'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import type { MoneyEnd } from '../base/results/money-end'
import { fetchTransactionStatus } from '../base/results/transaction-status'
import { walletSession } from '../base/session/wallet-session'
import { type BillPayment, confirmPayment, startPayment } from './bills-api'
import type { BillSource } from './sources'

export interface BillsEnd extends MoneyEnd {
  orderId: string
  source: BillSource
}

/** Pays bills, with all that the buyer is asked for. Nothing comes when nothing was paid, and they know why. */
export async function payBills(payment: BillPayment): Promise<BillsEnd | undefined> {
  const { source, cardCode } = payment
  const started = await startPayment(payment)
  if (!started.ok) {
    // With its code, a card may have been charged by this alone.
    if (cardCode && mayHaveHappened(started.failure))
      return { status: 'unknown', transactionId: '', message: '', orderId: '', source }
    await tellFailure(started.failure)
    return undefined
  }
  const { type, url = '', orderId = '', transactionId = '', verifyType = '' } = started.value
  let end: MoneyEnd | undefined
  if (source.type !== 'wallet' && type === '2' && url) end = await payOnPage(url, transactionId)
  else if (source.type === 'wallet' || type === '1') {
    const reference = transactionId || url
    end = await askToConfirm({
      by: 'code',
      length: 6,
      phone: walletSession.state.phone,
      confirm: async (code) =>
        codeEnd(await confirmPayment(payment, reference, code, verifyType), transactionId),
    })
  } else await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
  return end && { ...end, orderId, source }
}

const Verdict = record({ code: text('error_code'), message: text() })

/** What comes of a code: wrong ones may be followed by another, silence may mean that it was paid. */
export async function codeEnd(
  answer: Result<unknown, WalletFailure>,
  transactionId: string,
): Promise<CodeAnswer<MoneyEnd>> {
  if (answer.ok) return { end: { status: 'success', transactionId, message: '' } }
  const { failure } = answer
  if (mayHaveHappened(failure)) return { end: { status: 'unknown', transactionId, message: '' } }
  const { code = '', message = '' } = dataOfRefusal(failure, Verdict) ?? {}
  if (code === '96') return { end: { status: 'failure', transactionId, message } }
  if (message || !isSessionOver(failure))
    return { error: message || (failure.kind === 'refused' && failure.message) || 'Mã xác thực không đúng' }
  await tellFailure(failure)
  return {}
}

/** Lets the buyer pay on a page of the bank's or the card's, which leads back to the wallet with the result. */
async function payOnPage(url: string, transactionId: string): Promise<MoneyEnd | undefined> {
  const address = await openCardPage({
    url,
    headers: { platform: 'tirsel-android-app' },
    isEnd: (address) => isWayBack(address) || hasFailed(address),
  })
  const status = address === undefined ? 'left' : statusOfPage(address)
  if (status !== 'left' && status !== 'nothing') return { status, transactionId, message: '' }
  // Who leaves the page may have paid before.
  const found = await fetchTransactionStatus(transactionId, 'checkout')
  if (found === 'success') return { status: found, transactionId, message: '' }
  if (status === 'nothing') showToast('Đã có lỗi xảy ra, vui lòng thực hiện lại', { status: 'error' })
  return undefined
}

const isWayBack = (address: string): boolean => new RegExp(wayBack, 'i').test(address)

function hasFailed(address: string): boolean {
  const query = parseAddress(address)?.searchParams
  return Boolean(query?.get('error_code')) && query?.get('error_text') === 'Failed'
}

/** What the address says on which a payment page ended; `left` when the buyer went back by the page's own button. */
export function statusOfPage(address: string): MoneyEnd['status'] | 'left' | 'nothing' {
  if (!isWayBack(address)) return 'failure'
  const query = parseAddress(address)?.searchParams
  if (query?.get('navigate') === 'back') return 'left'
  const data = query?.get('data')
  if (!data) return 'nothing'
  const answer = tryParseJson(data)
  if (answer === undefined) return 'unknown'
  return errorOf(answer)?.status === 1 ? 'success' : 'failure'
}
