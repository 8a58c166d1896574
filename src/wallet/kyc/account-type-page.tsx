/*
 * Shows whether the account is a person's or a firm's and how far it is verified, and offers the
 * change to the other kind. All of it is derived from the session's account, so the page follows
 * when that changes. The header's button starts the verification, the footer the change of type.
 */
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { PageFrame } from '../base/kit/page-frame'
import { Picture } from '../base/kit/picture'
import { isFirm, verificationOf } from '../base/session/account-info'
import { verifyIdentity } from '../base/session/verify-identity'
import { walletSession } from '../base/session/wallet-session'
import { verifications } from './account-texts'
import { TypeChangeLink } from './type-change-link'
import { useTypeChange } from './use-type-change'

/** Whether the account is a person's or a firm's, how far that is verified, and the way to the other kind. */
export default function AccountTypePage() {
  const account = useBloc(walletSession, { select: (session) => session.account })
  const isOfFirm = isFirm(account)
  // The kind that the account can change to, which is always the one it isn't. Both the change
  // itself and the link in the footer get it.
  const to = isOfFirm ? 'person' : 'firm'
  const { isLoading, change } = useTypeChange(to)
  const verify = useOneAtATime(() => verifyIdentity())
  const verification = verificationOf(account)
  // Needs a known account with status 1 that is not verified; one still in review gets no button.
  const canVerify = account?.moreInfo?.statusID === 1 && verification === 'notVerified'
  // Undefined while the verification isn't known, and then no line is shown.
  const told = verification && verifications[verification]
  return (
    <PageFrame
      title="Loại tài khoản"
      isLoading={isLoading}
      actions={
        canVerify
          ? [
              <button
                key="verify"
                type="button"
                onClick={verify}
                className="h-44 px-12 text-14 font-medium text-wallet"
              >
                Cập nhật
              </button>,
            ]
          : []
      }
      footer={account && <TypeChangeLink to={to} onTap={change} />}
    >
      <Picture
        url={`assets/images/kyc_${isOfFirm ? 'enterprise' : 'personal'}_picture.svg`}
        className="aspect-375/260 w-full"
      />
      <div className="px-24 pt-40 text-center">
        <h2 className="text-16 font-bold">{isOfFirm ? 'Tài khoản doanh nghiệp' : 'Tài khoản cá nhân'}</h2>
        {told && <p className={`mt-8 text-14 font-medium ${told.className}`}>{told.text}</p>}
      </div>
    </PageFrame>
  )
}
