import { useBloc } from '@/platform/state/use-bloc'
import { nameOf } from '../../base/session/account-info'
import { type WalletSession, walletSession } from '../../base/session/wallet-session'
import type { Pages } from '../../base/wallet-pages'
import { AccountForm } from './account-form'
import { walletLinking } from './linking-api'

/** A firm's accounts bear the firm's name. */
const holderOf = ({ account, fullName = '' }: WalletSession) => (account && nameOf(account)) || fullName

/** Links an account of the user's own, for withdrawals from their wallet. */
export default function AddAccountPage({ bank }: Pages['withdraw_add_account']['arguments']) {
  const holder = useBloc(walletSession, { select: holderOf })
  return <AccountForm bank={bank} holder={holder} walletName="Ví Tirsel" linking={walletLinking} />
}
