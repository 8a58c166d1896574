import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { codeOf, dataOfRefusal, mayHaveHappened, type WalletFailure } from '../client/open-answer'
import { clientIp } from '../client/wallet-bridge'
import { walletClient } from '../client/wallet-client'
import { showAlert } from '../kit/show-alert'
import { tellFailure } from '../kit/tell-failure'
import { walletSession } from '../session/wallet-session'
import { askCardCode } from './ask-card-code'
import { checkDevice } from './check-device'
import { openCardChallenge } from './open-card-challenge'

/** An international card as the buyer has typed it. */
export interface NewCard {
  holder: string
  number: string
  /** "09" */
  month: string
  /** "2031" */
  year: string
  /** The three digits on its back. */
  code: string
}

export interface LinkedCard {
  isDebitCard: boolean
}

/**
 * Links a new international card: its bank looks at the device, and asks the holder on a page of its own where it wants
 * to. Nothing comes when the card isn't linked; the buyer has been told why, unless they have turned back. `unknown`: it
 * may be.
 */
export async function linkCard(
  card: NewCard,
  isLeft: () => boolean,
): Promise<LinkedCard | 'unknown' | undefined> {
  const setup = await setUpLink(card)
  if (isLeft()) return undefined
  if (!setup.ok) return void (await tellFailure(setup.failure))
  const { form = '', hashData } = setup.value
  const isGood = await checkDevice(form)
  if (isLeft()) return undefined
  if (!isGood) return void (await showAlert({ message: general }))

  const answer = await confirmLink(hashData)
  if (answer.ok) return { isDebitCard: false }
  if (mayBeLinked(answer.failure)) return 'unknown'
  // Unasked, the bank links nothing.
  if (isLeft()) return undefined
  const challenge = codeOf(answer.failure) === '475' && dataOfRefusal(answer.failure, Enrolment)
  return challenge ? proveHolder(challenge) : void (await tellFailure(answer.failure))
}

/** Checks a card that is linked but can't be used yet, by the code on its back. */
export async function verifyLinkedCard(cardOneClickId: number): Promise<LinkedCard | 'unknown' | undefined> {
  const end = await askCardCode<LinkedCard | 'unknown' | { challenge: Challenge }>(async (code, isLeft) => {
    const enrolment = await confirmLinkedCard(cardOneClickId, code)
    if (enrolment.ok) return { end: { isDebitCard: false } }
    const { failure } = enrolment
    if (mayBeLinked(failure)) return { end: 'unknown' }
    if (isLeft()) return {}
    const challenge = codeOf(failure) === '475' && dataOfRefusal(failure, LinkedEnrolment)
    if (challenge) return { end: { challenge } }
    if (failure.kind === 'refused') return { error: failure.message || general }
    await tellFailure(failure)
    return {}
  })
  return typeof end === 'object' && 'challenge' in end ? proveHolder(end.challenge) : end
}

interface Challenge {
  form?: string
  redirectUrl?: string
  isDebitCard?: boolean
}

/** Whether the service may have linked a card though the call failed. */
export const mayBeLinked = (failure: WalletFailure): boolean =>
  mayHaveHappened(failure) && failure.kind !== 'cancelled'

/** Lets the card's bank ask the holder. */
async function proveHolder({
  form: html,
  redirectUrl: url,
  isDebitCard = false,
}: Challenge): Promise<LinkedCard | 'unknown' | undefined> {
  if (!html && !url) return void (await showAlert({ message: general }))
  const end = await openCardChallenge(html ? { html } : { url }, {
    purpose: 'tokenization',
    title: 'Liên kết thẻ quốc tế',
  })
  if (end?.outcome === 'success') return { isDebitCard }
  if (end?.outcome === 'review') return 'unknown'
  if (end) await showAlert({ message: end.message || general })
  return undefined
}

const general = 'Đã có lỗi xảy ra. Vui lòng thực hiện lại.'

const setUpLink = async ({ holder, number, month, year, code }: NewCard) =>
  walletClient('services', { renews: 'expired' }).post(
    '/api/mobile/cbs-payer/setup',
    {
      AccountID: walletSession.state.accountId,
      CardHolderName: holder,
      CardNumber: number,
      CardMonth: month,
      CardYear: year,
      CardCvn: code,
      ClientIP: await clientIp(),
      ClientPlatform: 'mobileapp',
    },
    { as: record({ form: strict.text('FormData'), hashData: strict.text('HashData') }) },
  )

const confirmLink = (hashData: string | undefined) =>
  walletClient('services', { renews: 'expired' }).post('/api/mobile/cbs-payer/check-enroll', {
    AccountID: walletSession.state.accountId,
    HashData: hashData,
  })

const Enrolment = record({ form: strict.text('FormData'), isDebitCard: strict.bool('IsDebitCard') })

const confirmLinkedCard = (cardOneClickId: number, cardCvn: string) =>
  walletClient('mobile', { renews: 'expired' }).post('/cybersource/check-enroll', { cardOneClickId, cardCvn })

const LinkedEnrolment = record({
  redirectUrl: strict.text(),
  isDebitCard: strict.bool(),
  form: strict.text('formData'),
})
