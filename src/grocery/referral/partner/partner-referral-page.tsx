/*
 * Shows the two partner tabs once the buyer is known to have an account, and reports what the
 * partner looks at. The outer component checks the login and either lets the tabs in or gives the
 * page's place to the home page. The inner one owns the config, the invited users, the orders and
 * both reward lists, and hands them to the tabs. Views and scrolling pass through one shared set,
 * so that each is reported once per visit. A second after mounting, the page either opens the
 * reward named in its arguments or reports the first view.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { hasAccount, isLogin } from '@/grocery/base/core/buyer'
import { type ArgumentsOf, openPage, replacePage } from '@/grocery/base/grocery-pages'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { after } from '@/platform/time/timer'
import { InviteTab } from './invite/invite-tab'
import type { TrackInvitation } from './invite/ways-to-invite'
import { fetchPartnerConfig } from './partner-api'
import { trackPartnerInvitation, trackPartnerRewards } from './partner-events'
import { invitedUsers, newestRewards, partnerOrders } from './partner-lists'
import { RewardsTab } from './rewards/rewards-tab'
import { useOfflineNotice } from './use-offline-notice'

/** Where a partner invites buyers, and sees what that has brought. */
export default function PartnerReferralPage(args: ArgumentsOf<'partnerReferral'>) {
  const route = useRoute()
  // Someone who is logged in already gets the tabs at the first render; others see the spinner
  // until signIn has its answer.
  const [isKnown, setIsKnown] = useState(isLogin)
  const signIn = useEffectEvent(async () => {
    if (await hasAccount()) setIsKnown(true)
    else void replacePage('ogHomeV2', {}, { old: route })
  })
  useEffect(() => void signIn(), [])
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Giới thiệu bạn mua Grelby" />
      {isKnown ? <Tabs {...args} /> : <CentredSpinner />}
    </main>
  )
}

function Tabs({ type = '', commissionDetailId = '', sourcePageId = '' }: ArgumentsOf<'partnerReferral'>) {
  useOfflineNotice()
  // No type, or 'invite_users', starts on tab 0; any other type starts on the rewards, tab 1.
  const tabs = useTabs(2, type === '' || type === 'invite_users' ? 0 : 1)
  const { index } = useBloc(tabs)
  const config = useOwnBloc(() => new Fetched(fetchPartnerConfig))
  const users = useOwnBloc(invitedUsers)
  const orders = useOwnBloc(partnerOrders)
  const recent = useOwnBloc(() => newestRewards({ isForChart: false }))
  const chart = useOwnBloc(() => newestRewards({ isForChart: true }))
  const { answer } = useBloc(config)

  const trackInvitation: TrackInvitation = (values) => trackPartnerInvitation({ sourcePageId, ...values })
  const trackRewards = (action: string) => trackPartnerRewards({ action, sourcePageId })
  // Holds the tab numbers and 'scroll' as keys. It is a ref because nothing drawn depends on it,
  // so adding to it needs no render.
  const told = useRef(new Set<unknown>())
  const once = (subject: unknown, tell: () => void) => {
    if (told.current.has(subject)) return
    told.current.add(subject)
    tell()
  }
  const trackView = (tab: number) =>
    once(tab, () => (tab === 0 ? trackInvitation({ action: 'view' }) : trackRewards('view')))
  // Both tabs call this with the same key, so only the first scroll on either of them counts.
  const trackScrolling = () => once('scroll', () => trackInvitation({ action: 'invite_success_scroll' }))
  // While the tabs are still moving nothing is reported; the view counts when the change has
  // ended.
  useBlocListener(tabs, (tab) => !tab.isChanging && trackView(tab.index))

  const openReward = (id: string) =>
    void openPage('partnerReward', { type, commissionDetailId: id, sourcePageId })
  // An effect event, so that after the delay it sees the tab selected by then, not the one from
  // the first render.
  const start = useEffectEvent(() => {
    if (commissionDetailId) openReward(commissionDetailId)
    else trackView(index)
  })
  useEffect(() => {
    // What the timer returns becomes the effect's cleanup, which ties the delayed start to this
    // component's life.
    void config.load()
    // The partner sees first where they will come back to.
    return after(1000, () => start())
  }, [config])

  return (
    <>
      <BaseTabBar
        titles={['Giới thiệu bạn', 'Xem tiền thưởng']}
        selectedIndex={index}
        onTabChanged={(tab) => tabs.animateTo(tab)}
        height={40}
      />
      <div className="min-h-0 grow">
        <TabBarViewClone controller={tabs}>
          <InviteTab config={config} users={users} track={trackInvitation} onScrolled={trackScrolling} />
          <RewardsTab
            {...{ orders, recent, chart }}
            guidelineLink={answer?.ok ? answer.value.guidelineLink : undefined}
            track={trackRewards}
            onOpen={(id) => {
              trackRewards('click')
              openReward(id)
            }}
            onScrolled={trackScrolling}
          />
        </TabBarViewClone>
      </div>
    </>
  )
}
