/*
 * Shows the parts of the wallet's balance, the holder's details and the links to the account's
 * settings, and lets the user sign out. Everything shown is read from `walletSession`; the page
 * keeps only its loading state. The account is refreshed when the page opens, profile and account
 * together when the user pulls down, and the rows follow the session rather than the answers of
 * these calls. Signing out runs in a fixed order: ask, tell the service, and only after its
 * consent end the session here.
 */
import { useEffect, useState } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { dateText } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { PageFrame } from '../base/kit/page-frame'
import { askUser } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { DailyLimits } from '../base/limits/daily-limits'
import { nameOf, type Verification, verificationOf } from '../base/session/account-info'
import { cancelWallet } from '../base/session/leave-wallet'
import { launched } from '../base/session/of-launch'
import { refreshAccount, refreshProfile } from '../base/session/session-api'
import { verifyIdentity } from '../base/session/verify-identity'
import { balanceOf, type WalletProfile } from '../base/session/wallet-profile'
import { walletSession } from '../base/session/wallet-session'
import { type PageType, push } from '../base/wallet-pages'
import { signOut } from './home-api'
import { WalletSign, type WalletSignName } from './wallet-sign'

/** What the balance is made of, whose account it is, and what can be set there. */
export default function WalletInfoPage() {
  const { profile, account, phone, email } = useBloc(walletSession)
  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void refreshAccount(), [])
  // Until the profile is there, the empty object leaves `amount` and `cashbackWallet` undefined,
  // while the frozen amount counts as 0 so that the sum below stays a number.
  const { amount, freezeAmount = 0, cashbackWallet } = profile?.profile?.walletAccount ?? {}
  const verification = verificationOf(account)
  const [isLoading, setIsLoading] = useState(false)
  const leaveAccount = useOneAtATime(async () => {
    // Declining ends it here, before anything was sent or shown as loading.
    if (!(await askUser({ message: 'Bạn muốn đăng xuất khỏi tài khoản này?' }))) return
    setIsLoading(true)
    const answer = await signOut()
    // Comes before the check of the answer, so that the page is usable again after a failure, too.
    setIsLoading(false)
    // On a failure the session stays as it is, and the user can try again.
    if (!answer.ok) return tellFailure(answer.failure)
    // Wherever in the wallet they are by now, and whatever the app answers: the session is over.
    void cancelWallet()
    // Reached only after a successful sign-out, and without waiting for cancelWallet to finish.
    launched.send()
  })
  return (
    <PageFrame title="Thông tin ví" isStill isLoading={isLoading}>
      <Scroller className="bg-surface">
        <RefreshIndicator onRefresh={() => Promise.all([refreshProfile(), refreshAccount()])} />
        <dl className="bg-white px-16 text-14">
          <Row label="Số dư khả dụng" value={formatCurrencyD(balanceOf(profile))} isStrong />
          <Row label="Tài khoản chính" value={formatCurrencyD(amount)} />
          <Row label="Tài khoản hoàn tiền" value={formatCurrencyD(cashbackWallet?.availableBalance)} />
          <Row
            label="Số tiền đóng băng"
            value={formatCurrencyD(freezeAmount + (cashbackWallet?.freezeBalance ?? 0))}
          />
        </dl>
        <ExpiryNotice profile={profile} />
        <dl className="mt-8 bg-white px-16 text-14">
          <Row label="Chủ tài khoản" value={account && nameOf(account)} />
          <Row label="Số điện thoại" value={phone} />
          <Row label="Email" value={email} />
          <Row label="Chứng thực" value={verification && verifications[verification]} />
        </dl>
        {verification === 'notVerified' && (
          <button
            type="button"
            className="h-48 w-full bg-white text-14 font-medium text-wallet"
            onClick={() => void verifyIdentity()}
          >
            Chứng thực ngay
          </button>
        )}
        <DailyLimits />
        <nav aria-label="Tài khoản" className="mt-8 bg-white">
          {links
            .filter(({ page }) => page !== changePassword || account?.moreInfo?.isActivePwd2)
            .map(({ label, sign, page }) => (
              <LinkRow key={page} label={label} sign={sign} onTap={() => void push({ page, args: {} })} />
            ))}
          <LinkRow label="Đăng xuất" sign="signOut" onTap={leaveAccount} />
        </nav>
      </Scroller>
    </PageFrame>
  )
}

/**
 * Typed by `Verification`, so a new state there doesn't compile until it has a text here.
 */
const verifications: Record<Verification, string> = {
  verified: 'Đã chứng thực',
  inReview: 'Đang chờ duyệt',
  notVerified: 'Chưa chứng thực',
}

/**
 * Has a name because the page compares with it: this link is left out unless the account's
 * `isActivePwd2` is truthy, and so also while the account isn't known.
 */
const changePassword = 'change_transaction_password'

/**
 * Shown in this order. `page` also serves as the React key, so no page may stand here twice. Each
 * page is opened with empty arguments; one that needs some can't simply be added.
 */
const links: readonly { label: string; sign: WalletSignName; page: PageType }[] = [
  { label: 'Thông tin tài khoản', sign: 'user', page: 'kyc_info_screen' },
  { label: 'Đổi mật khẩu đăng nhập', sign: 'password', page: 'change_login_password' },
  { label: 'Đổi mật khẩu giao dịch', sign: 'password', page: changePassword },
  { label: 'Cài đặt sinh trắc học', sign: 'user', page: 'biometric_setting' },
  { label: 'Liên kết ví', sign: 'card', page: 'linked_merchants' },
  { label: 'Thiết bị và vị trí truy cập', sign: 'devices', page: 'devices' },
]

interface LinkRowProps {
  label: string
  sign: WalletSignName
  onTap: () => void
}

const LinkRow = ({ label, sign, onTap }: LinkRowProps) => (
  <button
    type="button"
    className="flex h-52 w-full items-center gap-12 border-line border-b px-16 text-left text-14"
    onClick={onTap}
  >
    <WalletSign name={sign} className="size-20 text-wallet" />
    <span className="grow">{label}</span>
    <WalletSign name="next" className="size-16 text-muted" />
  </button>
)

interface RowProps {
  label: string
  /**
   * Undefined leaves the value blank, but the row with its label stays.
   */
  value: string | undefined
  isStrong?: boolean
}

const Row = ({ label, value, isStrong }: RowProps) => (
  <div className="flex min-h-48 items-center justify-between gap-16 border-line border-b last:border-none">
    <dt className="shrink-0 text-muted">{label}</dt>
    <dd className={`min-w-0 truncate ${isStrong ? 'font-bold' : ''}`}>{value}</dd>
  </div>
)

/** Cashback that is about to expire. */
function ExpiryNotice({ profile }: { profile: WalletProfile | undefined }) {
  // The zeros stand in until the profile is known, and with `expiredAmount` 0 no notice appears.
  const {
    expiredAmount = 0,
    expTime = 0,
    expiredCount = 0,
  } = profile?.profile?.walletAccount?.cashbackWallet ?? {}
  // `expTime` counts seconds, while the clock below counts milliseconds, hence the factor 1000. A
  // fraction of a second is cut off first.
  const expiry = new DateTime(Math.trunc(expTime) * 1000)
  const timeLeft = expiry.epoch - Date.now()
  // 86,400,000 milliseconds are a day, and only whole days count: 36 hours left give 1.
  const daysLeft = Math.trunc(timeLeft / 86_400_000)
  // The notice shows only within 30 days for each `expiredCount`. With a count of 1, 30 days and 5
  // hours left give 30 and show it, while 31 days don't. With a count of 0 it shows only in the
  // last 24 hours. A moment that has passed shows nothing.
  if (expiredAmount === 0 || timeLeft <= 0 || daysLeft > 30 * expiredCount) return null
  return (
    <p className="bg-warning-tint px-16 py-12 text-13 text-warning">
      {formatCurrencyD(expiredAmount)} hoàn tiền sẽ hết hạn vào {dateText(expiry)}
    </p>
  )
}
