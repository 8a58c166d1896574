import { underWay } from '@/common/payment/under-way'
import { showToast } from '@/common/ui/toast/show-toast'
import { text } from '@/platform/json/fields'
import { parseJson } from '@/platform/json/json'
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
import { showDecision } from '../base/kit/show-decision'
import { tellFailure } from '../base/kit/tell-failure'
import type { MoneyEnd } from '../base/results/money-end'
import { walletSession } from '../base/session/wallet-session'
import { type BillPayment, confirmPayment, findPayment, startPayment } from './bills-api'
import type { BillSource } from './sources'

export interface BillsEnd extends MoneyEnd {
  orderId: string
  source: BillSource
}

/** Bills that may have been paid, and whose result the buyer hasn't seen. */
export const openBills = underWay('wallet/open_bills', record({ customerId: text(), transactionId: text() }))

/**
 * Pays bills, with all that the buyer is asked for. Nothing comes when nothing was paid, and they know why. Once `isLeft`
 * says that they have gone back, nothing more is begun: a code from an SMS would confirm it by itself.
 */
export async function payBills(payment: BillPayment, isLeft: () => boolean): Promise<BillsEnd | undefined> {
  const { source, cardCode } = payment
  const customerId = payment.bills.list[0]?.customerId ?? ''
  const before = openBills.open((bills) => bills.customerId === customerId)
  if (before.length > 0 && !(await wantsAnother())) return undefined
  const started = await startPayment(payment)
  if (!started.ok) {
    // With its code, a card may have been charged by this alone.
    if (cardCode && mayHaveHappened(started.failure))
      return { status: 'unknown', transactionId: '', message: '', orderId: '', source }
    await tellFailure(started.failure)
    return undefined
  }
  if (isLeft()) return undefined
  const { type, url = '', orderId = '', transactionId = '', verifyType = '' } = started.value
  let end: MoneyEnd | undefined
  if (source.type !== 'wallet' && type === '2' && url) end = await payOnPage(url, transactionId)
  else if (source.type === 'wallet' || type === '1') {
    // For a card, the transaction's number stands where others have their page.
    const reference = source.type === 'creditCard' ? url || transactionId : transactionId || url
    end = await askToConfirm({
      by: 'code',
      length: 6,
      phone: walletSession.state.phone,
      async confirm(code) {
        const sent = openBills.begin({ customerId, transactionId: reference })
        const end = await codeEnd(await confirmPayment(payment, reference, code, verifyType), reference)
        if (!('end' in end) || end.end?.status === 'failure') sent.settle()
        return end
      },
    })
  } else await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' })
  return end && { ...end, orderId, source }
}

/** A second payment may be one too many. */
const wantsAnother = () =>
  showDecision({
    title: 'Thanh toán lại?',
    message: 'Lần trước có thể đã thành công. Nếu thanh toán lại, bạn có thể trả tiền hai lần.',
    yes: 'Thanh toán lại',
    no: 'Đóng',
  })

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
  const told = address === undefined ? undefined : statusOfPage(address)
  if (told && told !== 'left' && told !== 'nothing') return { status: told, transactionId, message: '' }
  // Who leaves the page may have paid before. Only the page's own way back tells that nothing is underway.
  const status = await findPayment(transactionId)
  if (status === 'success' || (status === 'unknown' && told !== 'left'))
    return { status, transactionId, message: '' }
  if (told === 'nothing') showToast('Đã có lỗi xảy ra, vui lòng thực hiện lại', { status: 'error' })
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
  return data ? statusIn(data) : 'nothing'
}

/** What can't be read may tell of a success. */
function statusIn(data: string): MoneyEnd['status'] {
  try {
    const status = errorOf(parseJson(data))?.status
    return status === undefined ? 'unknown' : status === 1 ? 'success' : 'failure'
  } catch {
    return 'unknown'
  }
}
