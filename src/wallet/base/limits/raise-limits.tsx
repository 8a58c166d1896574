import { useBloc } from '@/platform/state/use-bloc'
import { verificationOf } from '../session/account-info'
import { verifyIdentity } from '../session/verify-identity'
import { walletSession } from '../session/wallet-session'
import { openPage } from '../wallet-pages'

/** Stands behind what is wrong with an amount, and leads to what would raise the user's limits, if anything does. */
export function RaiseLimits({ kycLevel = 0 }: { kycLevel?: number | undefined }) {
  const account = useBloc(walletSession, { select: (session) => session.account })
  if (!account?.moreInfo || !raisable.includes(kycLevel)) return
  if (verificationOf(account) !== 'verified')
    return (
      <Way
        text="Vui lòng chứng thực tài khoản để nâng hạn mức giao dịch"
        link="Chứng thực ngay"
        onTap={verifyIdentity}
      />
    )
  if (account.moreInfo.isBankLink) return
  return (
    <Way
      text="Vui lòng liên kết tài khoản để nâng hạn mức giao dịch"
      link="Liên kết ngay"
      onTap={() => openPage('bank_linking')}
    />
  )
}

/** The levels of verification above which there is another one. */
const raisable = [2, 4, 6]

interface WayProps {
  text: string
  link: string
  onTap: () => Promise<unknown>
}

const Way = ({ text, link, onTap }: WayProps) => (
  <>
    {` ${text}. `}
    <button type="button" onClick={() => void onTap()} className="-my-8 py-8 font-medium text-wallet">
      {link}
    </button>
  </>
)
