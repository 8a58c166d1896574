import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { clientIp } from '../../base/client/wallet-bridge'
import { walletClient } from '../../base/client/wallet-client'
import type { LinkedBank } from '../../base/linked-banks/linked-banks'
import { walletSession } from '../../base/session/wallet-session'
import { banks } from '../bank-ids'
import type { PaymentSource } from './payment-sources'

const Unlinked = record({
  /** 2 when the user still has to agree in the bank's application. */
  confirmationType: strict.int('ConfirmationType'),
  /** A link into that. */
  deepLink: strict.text('Deeplink'),
  /** Viettel Money's own form, see `readPartnerForm`. */
  form: strict.text('FormData'),
})
export type Unlinked = Of<typeof Unlinked>

/** Takes a bank or a card off the wallet. */
export async function unlinkBank({ bankID, bankListID, card }: LinkedBank) {
  if (card === 1 && direct.includes(bankID))
    return confirmUnlink({ BankId: bankID, CardOneClickID: bankListID })
  const answer = await walletClient('services').post('/api/mobile/link/unlink-linkbank-noOtp', {
    CardOneClickID: bankListID,
    CardType: card,
    BankID: bankID,
    Mobile: walletSession.state.phone,
    AccountId: walletSession.state.accountId,
  })
  return mapResult(answer, (): Unlinked => ({}))
}

/** Takes a partner's wallet off. */
export const unlinkPartner = ({ walletId, oneClickId }: PaymentSource) =>
  confirmUnlink({ WalletId: walletId, CardOneClickID: oneClickId })

async function confirmUnlink(link: object) {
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
