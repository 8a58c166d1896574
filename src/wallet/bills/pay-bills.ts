import { askPatiently } from '@/common/payment/ask-patiently'
import { showToast } from '@/common/ui/toast/show-toast'
import { maybe, text } from '@/platform/json/fields'
import { parseJson } from '@/platform/json/json'
import { record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import type { Result } from '@/platform/result/result'
import { dataOfRefusal, errorOf, type WalletFailure } from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import type { CodeAnswer } from '../base/confirm/code-answer'
import { payOnCardPage, wayBack } from '../base/kit/bank-page'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { endOf, isUndecided, type MoneyEnd, type MoneyStatus, mayHaveMoved } from '../base/results/money-end'
import type { MoneyFlow } from '../base/results/sent-money'
import { fetchTransactionStatus } from '../base/results/transaction-status'
import { walletSession } from '../base/session/wallet-session'
import { type BillPayment, confirmPayment, StartedBills, startPayment } from './bills-api'

export interface BillsEnd extends MoneyEnd {
  orderId: string
}

type Flow = MoneyFlow<BillsEnd>

/** Pays bills, with all that the buyer is asked for. Nothing comes when nothing was paid, and they know why. */
export async function payBills(payment: BillPayment, flow: Flow): Promise<BillsEnd | undefined> {
  const { source, cardCode } = payment
  const started = cardCode ? await startByCard(payment, flow) : await startPayment(payment)
  if ('end' in started) return started.end
  if (!started.ok) return void (await tellFailure(started.failure))
  if (flow.isLeft()) return undefined

  const { type, url = '', orderId = '', transactionId = '', verifyType = '' } = started.value
  // A transaction or the address of a page: cards have it in "url", accounts in "transaction_id".
  const isCard = source.type === 'creditCard'
  const next = isCard ? url || transactionId : transactionId || url
  if (source.type === 'wallet' || type === '1')
    return askToConfirm({
      by: 'code',
      length: 6,
      phone: walletSession.state.phone,
      confirm: (code) =>
        flow.sending(unheardOf(orderId, next), async () =>
          codeEnd(await confirmPayment(payment, next, code, verifyType), unheardOf(orderId, next)),
        ),
    })
  if (type === '2' && /^https?:/i.test(next))
    return payOnPage(next, unheardOf(orderId, isCard ? transactionId : ''), flow)
  return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' }))
}

const unheardOf = (orderId: string, transactionId: string): BillsEnd => ({
  ...endOf('unknown', transactionId),
  orderId,
})

/** With its code, a card may be charged by this alone: where no step follows, nobody has told how it ended. */
const startByCard = (payment: BillPayment, flow: Flow) =>
  flow.sending(unheardOf('', ''), async () => {
    const answer = await startPayment(payment)
    const isOpen = answer.ok ? ['1', '2'].includes(answer.value.type ?? '') : !mayHaveMoved(answer.failure)
    if (isOpen) return answer
    const told = answer.ok ? answer.value : dataOfRefusal(answer.failure, StartedBills)
    return { end: unheardOf(told?.orderId ?? '', told?.transactionId ?? '') }
  })

const Verdict = record({ code: text('error_code'), message: text() })

/** What comes of a code: wrong ones may be followed by another, silence may mean that it was paid. */
function codeEnd(answer: Result<unknown, WalletFailure>, unheard: BillsEnd): CodeAnswer<BillsEnd> {
  if (answer.ok) return { end: { ...unheard, status: 'success' } }
  const { failure } = answer
  const { code = '', message = '' } = dataOfRefusal(failure, Verdict) ?? {}
  if (mayHaveMoved(failure) || isUndecided(code)) return { end: { ...unheard, at: Date.now() } }
  if (code === '96') return { end: { ...unheard, status: 'failure', message } }
  if (failure.kind === 'refused') return { error: message || failure.message || 'Mã xác thực không đúng' }
  void tellFailure(failure)
  return {}
}

/** Lets the buyer pay on a page of the bank's or the card's, which leads back to the wallet with the result. */
async function payOnPage(url: string, unheard: BillsEnd, flow: Flow): Promise<BillsEnd | undefined> {
  const { end } = await flow.sending(unheard, async (): Promise<{ end?: BillsEnd | undefined }> => {
    const { url: address, isAtWork } = await payOnCardPage({
      url,
      headers: { platform: 'tirsel-android-app' },
      isEnd: (address) => isWayBack(address) || hasFailed(address),
    })
    const { told, paymentId } = address === undefined ? {} : wordOfPage(address)
    if (told && told !== 'left' && told !== 'nothing')
      return { end: { ...unheard, ...endOf(told, paymentId || unheard.transactionId) } }
    // Who leaves the page may have paid before. Only the page's own way back tells that nothing is underway.
    const { transactionId: transId, orderId } = unheard
    const ask = async () => {
      const status = await fetchTransactionStatus({ transType: 'checkout', transId, orderId })
      // The result's page goes on asking.
      return isAtWork && status === 'failure' ? 'unknown' : status
    }
    const status = await askPatiently(ask, (status) => status === 'failure' && told !== 'left')
    if (status === 'success' || (status === 'unknown' && told !== 'left'))
      return { end: { ...unheard, status, at: Date.now() } }
    if (told === 'nothing') showToast('Đã có lỗi xảy ra, vui lòng thực hiện lại', { status: 'error' })
    return status === 'failure' || told === 'left' ? {} : { end: undefined }
  })
  return end
}

const isWayBack = (address: string): boolean => new RegExp(wayBack, 'i').test(address)

function hasFailed(address: string): boolean {
  const query = parseAddress(address)?.searchParams
  return Boolean(query?.get('error_code')) && query?.get('error_text') === 'Failed'
}

interface PageWord {
  /** `left` when the buyer went back by the page's own button. */
  told: MoneyStatus | 'left' | 'nothing'
  /** By which the history knows the payment. */
  paymentId?: string | undefined
}

/** What the address says on which a payment page ended. */
export function wordOfPage(address: string): PageWord {
  if (!isWayBack(address)) return { told: 'failure' }
  const query = parseAddress(address)?.searchParams
  if (query?.get('navigate') === 'back') return { told: 'left' }
  const data = query?.get('data')
  return data ? readWord(data) : { told: 'nothing' }
}

/** What can't be read may tell of a success. */
function readWord(text: string): PageWord {
  try {
    const answer = parseJson(text)
    const status = errorOf(answer)?.status
    const told = status === undefined ? 'unknown' : status === 1 ? 'success' : 'failure'
    return { told, paymentId: PagePayment.read(answer).data?.paymentId }
  } catch {
    return { told: 'unknown' }
  }
}

const PagePayment = record({ data: maybe.one(record({ paymentId: maybe.text() })) })
