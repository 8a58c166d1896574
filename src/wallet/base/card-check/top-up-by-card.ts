import { maybe } from '@/platform/json/fields'
import { type Codec, record } from '@/platform/json/record'
import { fail } from '@/platform/result/result'
import { codeOf, dataOfRefusal, type WalletFailure } from '../client/open-answer'
import { walletClient } from '../client/wallet-client'
import { codeAnswer } from '../confirm/code-answer'
import { tellFailure } from '../kit/tell-failure'
import { endOf, type MoneyEnd, mayHaveMoved } from '../results/money-end'
import type { MoneyFlow } from '../results/sent-money'
import { walletSession } from '../session/wallet-session'
import { askCardCode } from './ask-card-code'
import { packedPage } from './card-fields'
import { checkDevice } from './check-device'
import { openCardChallenge } from './open-card-challenge'
import { endAtBank } from './top-up-result'

/**
 * Tops the wallet up from a saved international card: asks for its code, lets the card's bank look at the device, and
 * shows the bank's own page where it wants one. Nothing comes when the buyer left before any money moved.
 */
export async function topUpByCard(
  topup: { cardOneClickId: number; amount: number },
  flow: MoneyFlow<MoneyEnd>,
): Promise<MoneyEnd | undefined> {
  const end = await askCardCode<MoneyEnd | Challenge>(async (code, isLeft) => {
    const setup = await setUpTopup(topup, code)
    if (!setup.ok) {
      if (!isLeft()) await tellFailure(setup.failure)
      return {}
    }
    const { transactionId = '', form, hashData } = setup.value
    if (!(await checkDevice(form))) return { error: 'Đã có lỗi xảy ra. Vui lòng thực hiện lại.' }
    if (isLeft()) return {}

    const charged = await flow.sending(endOf('unknown', transactionId), async () => {
      const answer = await confirmTopup(hashData)
      if (answer.ok) return { end: endOf('success', answer.value.transactionId ?? transactionId) }
      if (answer.failure.kind === 'empty') return { end: endOf('success', transactionId) }
      return whyNotCharged(answer.failure, transactionId, Confirmation)
    })
    if ('failure' in charged) return codeAnswer(fail(charged.failure))
    return 'challenge' in charged ? { end: charged.challenge } : charged
  })
  return end && 'page' in end ? proveHolder(end, flow) : end
}

/** Lets the card's bank ask the holder, where it has a page for that, and finds out whether the money has come. */
export async function proveHolder(
  { page, transactionId }: Challenge,
  flow: MoneyFlow<MoneyEnd>,
): Promise<MoneyEnd | undefined> {
  // Unasked, the bank takes nothing.
  if (page && flow.isLeft()) return undefined
  const { end } = await flow.sending(endOf('unknown', transactionId), async () => {
    if (!page) return endAtBank(transactionId, { hasLeft: false })
    const told = await openCardChallenge({ html: page }, { purpose: 'topup', title: 'Xác thực nạp tiền' })
    const isAtWork = told?.outcome === 'review'
    return endAtBank(transactionId, { hasLeft: told === undefined, isAtWork, message: told?.message })
  })
  return end
}

interface Challenge {
  /** The bank's, as HTML. */
  page: string
  transactionId: string
}

/**
 * What has come of a card that the gateway didn't simply charge: an end, or a page on which its bank asks the holder.
 * After any other failure nothing was taken, and another try may do.
 */
export function whyNotCharged(
  failure: WalletFailure,
  transactionId: string,
  as: Codec<Partial<Challenge>>,
): { end: MoneyEnd } | { challenge: Challenge } | { failure: WalletFailure } {
  const { page = '', transactionId: id = transactionId } = dataOfRefusal(failure, as) ?? {}
  if (codeOf(failure) === '475') return { challenge: { page, transactionId: id } }
  const message = failure.kind === 'refused' ? failure.message : ''
  if (mayHaveMoved(failure)) return { end: endOf('unknown', id, message) }
  return declined.includes(codeOf(failure)) ? { end: endOf('failure', id, message) } : { failure }
}

/** The refusals that end a top-up. */
const declined = ['43', '44', '45']

const setUpTopup = ({ cardOneClickId, amount }: { cardOneClickId: number; amount: number }, code: string) =>
  walletClient('services', { renews: 'expired' }).post(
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
  walletClient('services', { renews: 'expired' }).post(
    '/api/mobile/topup/cybersource/check-enroll',
    { AccountId: walletSession.state.accountId, HashData: hashData },
    { as: Confirmation },
  )

const Confirmation = record({
  transactionId: maybe.text('TransactionId'),
  page: packedPage('FormData'),
})

const Setup = record({
  transactionId: maybe.text('TransactionId'),
  form: packedPage('FormData'),
  hashData: maybe.text('HashData'),
})
