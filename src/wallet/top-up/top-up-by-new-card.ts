import { proveHolder } from '../base/card-check/top-up-by-card'
import { mayHaveHappened } from '../base/client/open-answer'
import { tellFailure } from '../base/kit/tell-failure'
import { endOf, type MoneyEnd } from '../base/results/money-end'
import type { MoneyFlow } from '../base/results/sent-money'
import { openPage } from '../base/wallet-pages'
import { chargeNewCard } from './top-up-api'

/** Tops the wallet up from an international card that the user types, and that isn't kept. */
export async function topUpByNewCard(
  amount: number,
  flow: MoneyFlow<MoneyEnd>,
): Promise<MoneyEnd | undefined> {
  const card = await openPage('topup_card')
  if (!card) return undefined
  const charged = await flow.sending(endOf('unknown', ''), async () => {
    const answer = await chargeNewCard(card, amount)
    return !answer.ok && mayHaveHappened(answer.failure) ? { end: endOf('unknown', '') } : answer
  })
  if ('end' in charged) return charged.end
  if (!charged.ok) return void (await tellFailure(charged.failure))
  const { page = '', transactionId = '' } = charged.value
  return proveHolder({ page, transactionId }, flow)
}
