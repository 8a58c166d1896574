import { useBloc } from '@/platform/state/use-bloc'
import { verificationOf } from '../base/session/account-info'
import { walletSession } from '../base/session/wallet-session'
import type { AccountType } from './type-change-api'

interface TypeChangeLinkProps {
  to: AccountType
  onTap: () => void
}

/** Leads to another kind of account, unless this one is being looked at. */
export function TypeChangeLink({ to, onTap }: TypeChangeLinkProps) {
  const isInReview = useBloc(walletSession, {
    select: ({ account }) => verificationOf(account) === 'inReview',
  })
  if (isInReview) return null
  return (
    <button type="button" onClick={onTap} className="h-48 w-full text-14 font-medium text-wallet">
      {to === 'firm' ? 'Chuyển sang tài khoản doanh nghiệp' : 'Chuyển sang tài khoản cá nhân'}
    </button>
  )
}
