/*
 * Runs one top-up from the typed card to its outcome. The charge is sent inside the flow, and its
 * answer becomes a failure to tell, a challenge for the card's holder, or an end to return. The
 * caller gets undefined when no card came back from the page, and also once a failure has been
 * told.
 */
import { proveHolder, whyNotCharged } from '../base/card-check/top-up-by-card'
import { tellFailure } from '../base/kit/tell-failure'
import { endOf, type MoneyEnd } from '../base/results/money-end'
import type { MoneyFlow } from '../base/results/sent-money'
import { openPage } from '../base/wallet-pages'
import { ChargedCard, chargeNewCard } from './top-up-api'

/** Tops the wallet up from an international card that the user types, and that isn't kept. */
export async function topUpByNewCard(
  amount: number,
  flow: MoneyFlow<MoneyEnd>,
): Promise<MoneyEnd | undefined> {
  const card = await openPage('topup_card')
  if (!card) return undefined
  const charged = await flow.sending(endOf('unknown', ''), async () => {
    const answer = await chargeNewCard(card, amount)
    if (!answer.ok) return whyNotCharged(answer.failure, '', ChargedCard)
    // Either field may be absent from a good answer; the challenge then carries an empty text in
    // its place.
    const { page = '', transactionId = '' } = answer.value
    return { challenge: { page, transactionId } }
  })
  if ('failure' in charged) return void (await tellFailure(charged.failure))
  return 'challenge' in charged ? proveHolder(charged.challenge, flow) : charged.end
}
