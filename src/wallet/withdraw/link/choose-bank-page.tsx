/*
 * Connects the bank search to the user's own wallet. A bank from the list for account numbers
 * leads to the account form, one that links directly leads to link_bank.
 */
import { useClose } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { isFirm } from '../../base/session/account-info'
import { walletSession } from '../../base/session/wallet-session'
import { openPage, type Pages } from '../../base/wallet-pages'
import { BankSearchPage } from './bank-search-page'
import { type BankToAdd, fetchBanksToAdd } from './linking-api'

/** Chooses the bank of an account that money is to be withdrawn to. */
export default function ChooseBankPage({ linked = [] }: Pages['withdraw_choose_bank']['arguments']) {
  const close = useClose<boolean>()
  const account = useBloc(walletSession, { select: (session) => session.account })
  const choose = useOneAtATime(async (bank: BankToAdd) => {
    // Passes the form's true on to whoever opened this page. Backing out of the form leaves the
    // search open for another choice.
    if (await openPage('withdraw_add_account', { bank })) close(true)
  })
  // The result of link_bank isn't looked at, so the search stays open afterwards. A bank without
  // an id opens nothing.
  const link = useOneAtATime(async ({ id }: BankToAdd) => {
    if (id !== undefined) await openPage('link_bank', { bankId: id })
  })
  return (
    <BankSearchPage
      fetchOffer={fetchBanksToAdd}
      onChoose={choose}
      // Banks link people only.
      onChooseDirect={isFirm(account) ? undefined : link}
      linked={linked}
    />
  )
}
