/*
 * Puts the profile together and owns what its parts share: two blocs and the scroll controller.
 * Mounting loads the user, the config and the order tabs side by side, and only then may the
 * guidance appear. State flows down to the parts as props, while taps come back as calls on the
 * blocs or go to openProfileItem and logOut. The menu and the order tabs fail and retry
 * separately, so one can be used without the other.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { appInFront, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { logOut } from './log-out'
import { openProfileItem } from './open-profile-item'
import { OrderTabsBloc } from './order-tabs-bloc'
import { ProfileAppBar } from './profile-app-bar'
import { ProfileAppVersion } from './profile-app-version'
import { ProfileBirthday } from './profile-birthday'
import { ProfileBloc } from './profile-bloc'
import { ProfileHeader } from './profile-header'
import { ProfileMenu } from './profile-menu'
import { ProfileOrderTabs } from './profile-order-tabs'
import { showGuidance } from './show-guidance'
import { trackRank } from './track-rank'

/** All that is the buyer's own, and the way out of the account. */
export default function ProfilePage() {
  const route = useRoute()
  // The initialiser runs once, so the scroller, the guidance and the app bar keep the same
  // controller through all renders.
  const [scroller] = useState(() => new ScrollController())
  const bloc = useOwnBloc(() => new ProfileBloc())
  const orderTabs = useOwnBloc(() => new OrderTabsBloc())
  const profile = useBloc(bloc)
  const { config } = profile

  // Reads bloc.state after the wait, because `config` in this closure is still the value of the
  // render that started it. The guidance measures where a row stands, and a part that loaded later
  // would move that row away from the lit area.
  const start = useEffectEvent(async () => {
    await Promise.all([bloc.updateUserInfo(), bloc.fetchConfig(), orderTabs.fetch()])
    // Nothing moves any more.
    if (bloc.state.config) await showGuidance(bloc.state.config, scroller, route)
  })
  useEffect(() => void start(), [])
  // From the host's own screens, where the buyer changes name and picture.
  useBlocListener(appInFront, (isInFront) => isInFront && void bloc.updateUserInfo())
  useEffect(() => pubSub.reloadAvatar.send({ avatar: profile.avatar }), [profile.avatar])
  // Waits for a config, then runs again whenever the bloc holds another config object, even if the
  // rank in it is the same.
  useEffect(() => {
    if (config) trackRank(config.profile.tierName)
  }, [config])

  // useBloc(orderTabs) in the markup below is a hook, so it must stay outside the conditional
  // parts.
  return (
    <main className="relative isolate size-full bg-white">
      <Scroller controller={scroller}>
        <ProfileHeader {...profile} />
        <div className="relative -mt-24 flex flex-col gap-16 pb-[calc(env(safe-area-inset-bottom)+24px)]">
          <ProfileOrderTabs tabs={useBloc(orderTabs)} onRetry={() => void orderTabs.fetch()} />
          <ProfileBirthday bloc={bloc} />
          {profile.hasFailed ? (
            <LoadingFailed onRetry={() => void bloc.fetchConfig()} />
          ) : (
            <ProfileMenu tabs={config?.menu} onTap={(item) => void openProfileItem(item, bloc)} />
          )}
          <button
            type="button"
            onClick={() => void logOut({ route, scroller, blocs: [bloc, orderTabs] })}
            className="mx-auto h-40 w-180 rounded-4 bg-line font-bold text-body"
          >
            Đăng xuất
          </button>
          <ProfileAppVersion />
        </div>
      </Scroller>
      <ProfileAppBar scroller={scroller} profile={profile} />
    </main>
  )
}
