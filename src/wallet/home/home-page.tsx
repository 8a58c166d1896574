/*
 * Lays out the wallet's home and keeps it up to date. Session and unread count live in shared
 * stores, so the requests made on opening, on resuming and on pulling down only have to update
 * those, and the parts that read them redraw. An account found to be locked is handed over to the
 * blocked page, which leads back here once the account is active.
 */
import { useEffect } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { LoadedView } from '@/platform/navigation/loaded-view'
import { useLifecycle, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { isActive } from '../base/session/account-info'
import { cancelWallet } from '../base/session/leave-wallet'
import { refreshAccount, refreshProfile } from '../base/session/session-api'
import { walletSession } from '../base/session/wallet-session'
import { openPage, pageEntries, replacePage } from '../base/wallet-pages'
import { BalanceCard } from './balance-card'
import { MoneyActions, ServiceActions } from './home-actions'
import { HomeBanners } from './home-banners'
import { HomePrompt } from './home-prompt'
import { refreshUnreadCount, unreadCount } from './notifications/notifications-api'
import { WalletSign } from './wallet-sign'

/** The wallet's home: what is in it, and what can be done with it. */
export default function HomePage() {
  const route = useRoute()
  const { fullName, account } = useBloc(walletSession)
  // Without moreInfo the account isn't judged at all. One that is still loading, or couldn't be
  // loaded, thus stays on the home and isn't taken for locked.
  const isLocked = account?.moreInfo !== undefined && !isActive(account)

  useEffect(() => {
    // Reads the store directly and not the value from the hook, so the effect can run once without
    // depending on the account. Details already there aren't requested again, while the unread
    // count is.
    if (!walletSession.state.account?.moreInfo) void refreshAccount()
    void refreshUnreadCount()
  }, [])
  // What was done on the other pages, or in another application, may have moved money.
  useLifecycle({ onResume: () => void refreshProfile() })
  useEffect(() => {
    // Replacing, not pushing, keeps the home from lying underneath, where going back would reach
    // it.
    if (isLocked) void replacePage('home_controller_block', {}, { old: route, transition: 'fade' })
  }, [isLocked, route])

  // The refresh indicator gets one promise for both requests, so it can wait for the profile and
  // the unread count together.
  return (
    <main className="flex size-full flex-col bg-white">
      <header className="shrink-0 bg-wallet pt-[env(safe-area-inset-top)] text-white">
        <div className="flex h-50 items-center">
          <BackButton onExit={cancelWallet} />
          <h1 className="min-w-0 grow truncate text-16 font-semibold">
            {fullName ? `Chào ${fullName}` : 'Ví Tirsel'}
          </h1>
          <BellButton />
        </div>
      </header>
      <div className="min-h-0 grow">
        <Scroller>
          <RefreshIndicator onRefresh={() => Promise.all([refreshProfile(), refreshUnreadCount()])} />
          <div className="bg-linear-to-b from-wallet from-60% to-white to-60% px-16 pt-8">
            <BalanceCard />
          </div>
          <MoneyActions />
          <HomePrompt />
          <HomeBanners />
          <h2 className="mt-24 px-16 text-16 font-semibold">Dịch vụ</h2>
          <ServiceActions />
          {latest && <LoadedView load={latest.load} args={{}} failed={null} />}
          <div className="h-[max(24px,env(safe-area-inset-bottom))]" />
        </Scroller>
      </div>
    </main>
  )
}

/**
 * Looked up once, when the module loads, so the entry must be in pageEntries by then; if it isn't,
 * the home leaves this part out. Otherwise LoadedView shows that page inside the home, with null
 * as its content for a failed load.
 */
const latest = pageEntries.get('latest_transactions')

/**
 * Subscribes to the count by itself, so a change redraws the bell and not the whole home. The
 * badge shows 99 as '99' and 100 as '99+', while the label for screen readers keeps the exact
 * number. At 0 there is no badge.
 */
function BellButton() {
  const count = useBloc(unreadCount)
  return (
    <button
      type="button"
      aria-label={count > 0 ? `Thông báo, ${count} chưa đọc` : 'Thông báo'}
      className="relative flex size-48 items-center justify-center"
      onClick={() => void openPage('notifications')}
    >
      <WalletSign name="bell" />
      {count > 0 && (
        <span className="absolute top-6 right-6 min-w-16 rounded-full bg-brand px-4 text-10 leading-16">
          {count > 99 ? '99+' : count}
        </span>
      )}
    </button>
  )
}
