import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult, ok, type Result } from '@/platform/result/result'
import { mayHaveHappened, type WalletFailure } from '../../base/client/open-answer'
import { clientIp } from '../../base/client/wallet-bridge'
import { walletClient } from '../../base/client/wallet-client'
import { fetchLinkedBanks, type LinkedBank } from '../../base/linked-banks/linked-banks'
import { walletSession } from '../../base/session/wallet-session'
import { banks } from '../bank-ids'
import { fetchPaymentSources, type PaymentSource } from './payment-sources'

const Unlinked = record({
  /** 2 when the user still has to agree in the bank's application. */
  confirmationType: strict.int('ConfirmationType'),
  /** A link into that. */
  deepLink: strict.text('Deeplink'),
  /** Viettel Money's own form, see `readPartnerForm`. */
  form: strict.text('FormData'),
})
type Unlinked = Of<typeof Unlinked>

type Answer = Result<Unlinked, WalletFailure>

/** Takes a bank or a card off the wallet. */
export async function unlinkBank(bank: LinkedBank): Promise<Answer> {
  const answer = await (bank.card === 1 && direct.includes(bank.bankID)
    ? confirmUnlink({ BankId: bank.bankID, CardOneClickID: bank.bankListID })
    : removeBank(bank))
  return orLookUp(answer, async () => {
    const links = await fetchLinkedBanks('all')
    return links.ok && links.value.every(({ bankListID }) => bankListID !== bank.bankListID)
  })
}

/** Takes a partner's wallet off. */
export const unlinkPartner = async ({ walletId, oneClickId }: PaymentSource): Promise<Answer> =>
  orLookUp(await confirmUnlink({ WalletId: walletId, CardOneClickID: oneClickId }), async () => {
    const sources = await fetchPaymentSources()
    return (
      sources.ok && !sources.value.some((source) => source.walletId === walletId && source.isLinked === 1)
    )
  })

/** When the answer was lost, the links tell whether it has been done. */
const orLookUp = async (answer: Answer, isGone: () => Promise<boolean>): Promise<Answer> =>
  !answer.ok && mayHaveHappened(answer.failure) && (await isGone()) ? ok({}) : answer

async function removeBank({ bankID, bankListID, card }: LinkedBank): Promise<Answer> {
  const answer = await walletClient('services').post('/api/mobile/link/unlink-linkbank-noOtp', {
    CardOneClickID: bankListID,
    CardType: card,
    BankID: bankID,
    Mobile: walletSession.state.phone,
    AccountId: walletSession.state.accountId,
  })
  return mapResult(answer, (): Unlinked => ({}))
}

async function confirmUnlink(link: object): Promise<Answer> {
  const answer = await walletClient('services').post('/api/mobile/link/do-confirmation-unbind-wallet-noOtp', {
    AccountId: walletSession.state.accountId,
    IP: await clientIp(),
    ...link,
  })
  // Most are taken off without a word about it.
  return mapResult(answer, (data) => Unlinked.read(data ?? {}))
}

/** Banks whose accounts are linked without a card. */
const direct: readonly unknown[] = [
  ...[banks.bidv, banks.mbBank, banks.vietcombank],
  ...[banks.vpBank, banks.tpBank, banks.techcombank],
]
