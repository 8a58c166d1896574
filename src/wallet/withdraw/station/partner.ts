import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { walletClient } from '../../base/client/wallet-client'
import { ofLaunch } from '../../base/session/of-launch'
import { walletSession } from '../../base/session/wallet-session'

/** Who runs a pickup station, and what has come together in the wallet for that. */
export const Partner = record({
  accountId: strict.int('accountID'),
  phone: strict.text('mobile'),
  fullName: maybe.text(),
  /** What can be withdrawn. */
  balance: strict.real('availableBalance'),
  /** What is on its way to a bank. */
  requested: strict.real('totalAmountWithdrawRequest'),
  /** The last day on which money will arrive that is asked for now. */
  expected: maybe.text('expectDateWithdraw'),
})
export type Partner = Of<typeof Partner>

export const partner = ofLaunch(new Cubit<Partner>({}))

const accountId = () => partner.state.accountId ?? walletSession.state.accountId ?? 0

/** Who asks, and when, in seconds. */
export const byPartner = () => ({ AccountId: accountId(), Timestamp: Math.floor(Date.now() / 1000) })

/** Asks for the balance anew. */
export async function refreshPartner() {
  const answer = await walletClient('station').post(
    '/api/mobile/account/get-info',
    { AccountId: accountId() },
    { as: Partner },
  )
  if (answer.ok) partner.update(answer.value)
  return answer
}
