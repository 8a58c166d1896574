import { useEffect, useEffectEvent } from 'react'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { hasAccount } from '@/grocery/base/core/buyer'
import { type ArgumentsOf, replacePage } from '@/grocery/base/grocery-pages'
import { trackInviteFriend } from '@/grocery/base/tracking/referral-events'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { ReferralBuyerConfig } from './buyer-config'
import { ReferralBuyerBloc } from './referral-buyer-bloc'
import { ReferralInviteUserTabScreen } from './referral-invite-user-tab-screen'
import { ReferralVoucherListTabScreen } from './referral-voucher-list-tab-screen'
import type { TrackInvitation } from './track-invitation'

/** Where a buyer invites friends, and sees what that has brought. */
export default function ReferralBuyerPage({
  ref: source = '',
  tab,
  ...origin
}: ArgumentsOf<'ogReferralBuyer'>) {
  const bloc = useOwnBloc(() => new ReferralBuyerBloc())
  const state = useBloc(bloc)
  const route = useRoute()
  const { sourcePageId = '', sourceBlockId = '' } = origin
  const track: TrackInvitation = (values) =>
    trackInviteFriend({ iconName: 'invitefriend', sourcePageId, sourceBlockId, ...values })

  const start = useEffectEvent(async () => {
    if (await hasAccount()) await bloc.fetchConfig(source)
    else void replacePage('ogHomeV2', {}, { old: route })
  })
  useEffect(() => void start(), [])

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Giới thiệu bạn mua Grelby" showBottomBorder />
      <div className="min-h-0 grow">
        {state === 'loading' ? (
          <CentredSpinner />
        ) : state === 'failed' ? (
          <ErrorLoadingPage onRetry={() => void bloc.fetchConfig(source)} />
        ) : (
          <Content bloc={bloc} config={state} isOnRewards={tab === 'rewards'} track={track} />
        )}
      </div>
    </main>
  )
}

interface ContentProps {
  bloc: ReferralBuyerBloc
  config: ReferralBuyerConfig
  isOnRewards: boolean
  track: TrackInvitation
}

function Content({ bloc, config, isOnRewards, track }: ContentProps) {
  const controller = useTabs(2, isOnRewards ? 1 : 0)
  const { index } = useBloc(controller)
  const invitation = <ReferralInviteUserTabScreen bloc={bloc} config={config} track={track} />
  // Others, such as the firm's partners, see their rewards elsewhere.
  if (config.referralType !== 'buyer') return invitation
  return (
    <div className="flex size-full flex-col">
      <BaseTabBar
        titles={['Giới thiệu bạn', 'Xem phần thưởng']}
        selectedIndex={index}
        onTabChanged={(tab) => controller.animateTo(tab)}
        height={50}
      />
      <div className="min-h-0 grow">
        <TabBarViewClone controller={controller}>
          {invitation}
          <ReferralVoucherListTabScreen vouchers={bloc.vouchers} config={config} track={track} />
        </TabBarViewClone>
      </div>
    </div>
  )
}
