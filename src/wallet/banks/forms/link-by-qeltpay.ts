/*
 * Posts the card to the wallet's service and sorts the outcome: a linked card, 'unknown' where the
 * link may exist without proof, or undefined where nothing was linked. One kind of refusal is no
 * end but carries a form, which is opened as a card challenge, and the outcome of that challenge
 * then decides in the same three ways.
 */
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { type LinkedCard, mayBeLinked, type NewCard } from '../../base/card-check/link-card'
import { openCardChallenge } from '../../base/card-check/open-card-challenge'
import { codeOf, dataOfRefusal } from '../../base/client/open-answer'
import { clientIp } from '../../base/client/wallet-bridge'
import { walletClient } from '../../base/client/wallet-client'
import { showAlert } from '../../base/kit/show-alert'
import { tellFailure } from '../../base/kit/tell-failure'
import { walletSession } from '../../base/session/wallet-session'

/** Links an international card by the gateway of the pay-later service, and answers as `linkCard` does. */
export async function linkByQeltPay(
  card: NewCard,
  isLeft: () => boolean,
): Promise<LinkedCard | 'unknown' | undefined> {
  const answer = await walletClient('services', { renews: 'expired' }).post('/api/mobile/qeltpay/lienket', {
    AccountID: walletSession.state.accountId,
    CardHolderName: card.holder,
    CardNumber: card.number,
    CardMonth: card.month,
    CardYear: card.year,
    CardCvn: card.code,
    ClientIP: await clientIp(),
    ClientPlatform: 'mobileapp',
  })
  if (answer.ok) return { isDebitCard: false }
  // Asked before `isLeft`, so that a link that may exist is reported even when the user has gone.
  // What follows only concerns a user who is still here.
  if (mayBeLinked(answer.failure)) return 'unknown'
  if (isLeft()) return undefined
  // Of the failures left, only code '475' goes on to the challenge; any other is told and ends as
  // undefined.
  if (codeOf(answer.failure) !== '475') return void (await tellFailure(answer.failure))

  // Data that can't be read leaves `html` undefined, which ends in the general alert just as an
  // empty form does.
  const { form: html, isDebitCard = false } = dataOfRefusal(answer.failure, Challenge) ?? {}
  const general = 'Đã có lỗi xảy ra. Vui lòng thực hiện lại.'
  if (!html) return void (await showAlert({ message: general }))
  const end = await openCardChallenge({ html }, { purpose: 'tokenization', title: 'Liên kết thẻ quốc tế' })
  if (end?.outcome === 'success') return { isDebitCard }
  if (end?.outcome === 'review') return 'unknown'
  // No `end` at all means there is no outcome to tell, so nothing is shown.
  if (end) await showAlert({ message: end.message || general })
  return undefined
}

const Challenge = record({ form: strict.text('FormData'), isDebitCard: strict.bool('IsDebitCard') })
