/*
 * Shows why an account can't be used, in place of the home, with buttons to mail or call support.
 * The account is read live from walletSession: its status picks a title and a text out of reasons,
 * and a lock text from the service can take the place of the latter. Once the account is active
 * the page swaps itself for the home, the reverse of what the home does on finding a locked
 * account.
 */
import { useEffect } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { launchUrl } from '@/platform/device/launch-url'
import { useRoute } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { useBloc } from '@/platform/state/use-bloc'
import { PageFrame } from '../base/kit/page-frame'
import { type AccountStatus, isActive, statusOf } from '../base/session/account-info'
import { walletSession } from '../base/session/wallet-session'
import { replacePage } from '../base/wallet-pages'

/** Stands for the home of an account that can't be used, and says why. */
export default function BlockedHomePage() {
  const route = useRoute()
  const account = useBloc(walletSession, { select: (session) => session.account })
  // Nothing is known any more once the buyer has left.
  const isFree = account !== undefined && isActive(account)
  useEffect(() => {
    // Replaces this page's own route instead of adding one on top, so going back from the home
    // doesn't lead here again.
    if (isFree) void replacePage('app_in_app_home', {}, { old: route, transition: 'fade' })
  }, [isFree, route])

  const status = statusOf(account)
  const { title, text } = reasons[status]
  // The two statuses named here keep the text of reasons even if descriptionLock is filled. For
  // the others the service's words win, and || lets an empty descriptionLock fall back as well as
  // a missing one: 'stopped' with '' gives 'Tài khoản không thể giao dịch nữa.'
  const reason =
    status === 'registering' || status === 'blockedByDadira'
      ? text
      : account?.moreInfo?.descriptionLock || text
  return (
    <PageFrame title="Ví Tirsel">
      <section className="flex flex-col items-center gap-12 px-32 pt-80 text-center">
        <StatusIcon status="warning" size={48} />
        <h2 className="text-16 font-semibold">{title}</h2>
        <p className="text-14 text-body">{reason}</p>
        <p className="text-14 text-muted">
          Vui lòng liên hệ email:{' '}
          <ContactButton address={`mailto:${supportEmail}`}>{supportEmail}</ContactButton> hoặc hotline:{' '}
          <ContactButton address={`tel:${supportHotline}`}>{supportHotline}</ContactButton> để được hỗ trợ
        </p>
      </section>
    </PageFrame>
  )
}

const ContactButton = ({ address, children }: { address: string; children: string }) => (
  <button type="button" className="text-wallet" onClick={() => void launchUrl(address)}>
    {children}
  </button>
)

const supportEmail = setting('wallet.supportEmail', 'hotro@tirsel.example')
const supportHotline = setting('wallet.supportHotline', '19001234')

const locked = { title: 'Tài khoản của bạn đang tạm khoá', text: 'Tài khoản tạm thời không thể giao dịch.' }

/**
 * The Record type demands an entry for each AccountStatus, so the lookup above has a title and a
 * text whatever the status. Even 'active' needs one, because the page renders with it once before
 * the effect replaces the page.
 */
const reasons: Record<AccountStatus, { title: string; text: string }> = {
  active: locked,
  unknown: locked,
  stopped: { title: 'Tài khoản của bạn đã ngừng hoạt động', text: 'Tài khoản không thể giao dịch nữa.' },
  blockedByTirsel: locked,
  blockedByDadira: locked,
  registering: {
    title: 'Tài khoản của bạn đang chờ duyệt',
    text: 'Bạn có thể sử dụng ví sau khi tài khoản được duyệt.',
  },
}
