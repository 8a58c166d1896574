import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { codeOf, dataOfRefusal, isAnswered, mayHaveHappened } from '../client/open-answer'
import { byUser, walletClient } from '../client/wallet-client'
import { tellFailure } from '../kit/tell-failure'
import { awaitedTopup } from '../results/awaited-topup'
import type { MoneyEnd } from '../results/money-end'
import type { MoneyStatus } from '../results/use-settled'
import { walletSession } from '../session/wallet-session'
import { askCardCode } from './ask-card-code'
import { packedPage } from './card-fields'
import { checkDevice } from './check-device'
import { openCardChallenge } from './open-card-challenge'

/**
 * Tops the wallet up from a saved international card: asks for its code, lets the card's bank look at the device, and
 * shows the bank's own page where it wants one. Nothing comes when the buyer left before any money moved.
 */
export async function topUpByCard(topup: {
  cardOneClickId: number
  amount: number
}): Promise<MoneyEnd | undefined> {
  const end = await askCardCode<MoneyEnd | Challenge>(async (code, isLeft) => {
    const setup = await setUpTopup(topup, code)
    if (!setup.ok) {
      if (!isLeft()) await tellFailure(setup.failure)
      return {}
    }
    const { transactionId = '', form, hashData } = setup.value
    if (!(await checkDevice(form))) return { error: 'Đã có lỗi xảy ra. Vui lòng thực hiện lại.' }
    if (isLeft()) return {}

    const answer = await confirmTopup(hashData)
    if (answer.ok) return { end: endOf('success', answer.value.transactionId ?? transactionId) }
    const { failure } = answer
    if (failure.kind === 'empty') return { end: endOf('success', transactionId) }
    if (mayHaveHappened(failure)) return { end: endOf('unknown', transactionId) }
    const { page = '', transactionId: id = transactionId } = dataOfRefusal(failure, Confirmation) ?? {}
    if (codeOf(failure) === '475') return { end: { page, transactionId: id } }
    const message = failure.kind === 'refused' ? failure.message : ''
    const ended = endings.get(codeOf(failure))
    return ended ? { end: endOf(ended, id, message) } : { error: message || general }
  })
  if (!end || 'status' in end) return end

  const { page, transactionId } = end
  return awaitedTopup.during({ transactionId, amount: topup.amount }, endAtBank(page, transactionId))
}

async function endAtBank(html: string, transactionId: string): Promise<MoneyEnd | undefined> {
  const told = await openCardChallenge({ html }, { purpose: 'topup', title: 'Xác thực nạp tiền' })
  const status = await fetchTopupResult(transactionId)
  // Who left the bank's page has paid only if the service says so.
  return told || status !== 'failure' ? endOf(status, transactionId, told?.message) : undefined
}

interface Challenge {
  page: string
  transactionId: string
}

const endOf = (status: MoneyStatus, transactionId: string, message = ''): MoneyEnd => ({
  status,
  transactionId,
  message,
})

const general = 'Đã có lỗi xảy ra. Vui lòng thử lại!'

/** The refusals that end a top-up. After any other, another code may do. */
const endings = new Map<string, MoneyStatus>([
  ['39', 'unknown'],
  ['43', 'failure'],
  ['44', 'failure'],
  ['45', 'failure'],
])

const setUpTopup = ({ cardOneClickId, amount }: { cardOneClickId: number; amount: number }, code: string) =>
  walletClient('services', { renews: false }).post(
    '/api/mobile/topup/cybersource/setup',
    {
      AccountId: walletSession.state.accountId,
      CardOneClickId: cardOneClickId,
      CardCvn: code,
      Amount: amount,
    },
    { as: Setup },
  )

const confirmTopup = (hashData: string | undefined) =>
  walletClient('services', { renews: false }).post(
    '/api/mobile/topup/cybersource/check-enroll',
    { AccountId: walletSession.state.accountId, HashData: hashData },
    { as: Confirmation },
  )

/** How a top-up stands: `unknown` while its bank waits for the buyer, and when the service can't be asked. */
export async function fetchTopupResult(transactionId: string): Promise<MoneyStatus> {
  const answer = await walletClient('services', { token: 'wallet', renews: false }).post(
    '/api/mobile/v4/checkout/get-payment-transaction',
    { AccountId: walletSession.state.accountId, TransactionID: transactionId },
    { headers: byUser, as: record({ status: strict.int('Status') }) },
  )
  if (!answer.ok) return isAnswered(answer.failure) ? 'failure' : 'unknown'
  return answer.value.status === 1 ? 'success' : answer.value.status === 0 ? 'unknown' : 'failure'
}

const Confirmation = record({
  transactionId: strict.text('TransactionId'),
  page: packedPage('FormData'),
})

const Setup = record({
  transactionId: strict.text('TransactionId'),
  form: packedPage('FormData'),
  hashData: strict.text('HashData'),
})
