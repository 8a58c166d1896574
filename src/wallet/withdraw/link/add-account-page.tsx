import { useBloc } from '@/platform/state/use-bloc'
import { walletSession } from '../../base/session/wallet-session'
import type { Pages } from '../../base/wallet-pages'
import { AccountForm } from './account-form'
import { walletLinking } from './linking-api'

/** Links an account of the user's own, for withdrawals from their wallet. */
export default function AddAccountPage({ bank }: Pages['withdraw_add_account']['arguments']) {
  const holder = useBloc(walletSession, { select: ({ fullName = '' }) => fullName })
  return <AccountForm bank={bank} holder={holder} walletName="Ví Tirsel" linking={walletLinking} />
}
