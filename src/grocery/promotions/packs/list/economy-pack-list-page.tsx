/*
 * Fetches the config that tells which pack tabs there are, and shows a spinner, a retry, a notice
 * for no tabs, or the tabs. The page's one Fetched is loaded by the mount effect, the retry button
 * and the refresh signal, which share load, so each of them also reports the listing once tabs
 * have arrived. PackTabs then draws the lists, which fetch their own packs.
 */
import { useEffect, useEffectEvent } from 'react'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { trackPackageListing } from '@/grocery/base/tracking/membership-package-events'
import { BaseTabBar } from '@/grocery/base/ui/base-tab-bar'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { type EconomyPackConfig, fetchEconomyConfig } from '../economy-packs-api'
import { EconomyPackList } from './economy-pack-list'
import { PurchasedEconomyPackList } from './purchased-economy-pack-list'

/** The saving packs on sale, and those that the buyer has. */
export default function EconomyPackListPage({ tab, sourcePageId = '' }: ArgumentsOf<'ogEconomyPackList'>) {
  const bloc = useOwnBloc(() => new Fetched(fetchEconomyConfig))
  const { isLoading, answer } = useBloc(bloc)
  const config = answer?.ok ? answer.value : undefined

  // The report waits for the answer because its counts come from it. A load that yields nothing,
  // or a config without tabs, ends before tracking.
  const load = async () => {
    const loaded = await bloc.load()
    if (!loaded || loaded.tabs.length === 0) return
    // Tabs are told apart by position: packs on sale come first, bought ones second. With a single
    // tab, bought is undefined and its count is reported as 0.
    const [onSale, bought] = loaded.tabs
    trackPackageListing({
      tabName: loaded.tabs[initialIndex(loaded, tab)]?.name ?? '',
      packageNum: onSale?.totalPackages ?? 0,
      activePackageNum: bought?.totalPackages ?? 0,
      sourcePageId,
    })
  }
  // The effect event reads tab and sourcePageId as they are now, so the effect can keep empty
  // dependencies and load once on mount.
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])
  useSignal(pubSub.refreshEconomyPackList, () => void load())

  return (
    <main className="flex size-full flex-col bg-surface">
      <PageBar
        title="Gói hội viên"
        showBottomBorder
        actions={config?.deepLink ? [<HelpButton key="help" deepLink={config.deepLink} />] : []}
      />
      {isLoading ? (
        <CentredSpinner />
      ) : !config ? (
        <LoadingFailed onRetry={() => void load()} />
      ) : config.tabs.length === 0 ? (
        <EmptyTabs />
      ) : (
        <PackTabs config={config} initialIndex={initialIndex(config, tab)} />
      )}
    </main>
  )
}

/**
 * Two tabs and a wanted 'purchased' give 1, and so does initialTab 'purchased' when nothing else
 * is asked for. A single tab gives 0 even then, which keeps the index inside the list.
 */
const initialIndex = ({ tabs, initialTab }: EconomyPackConfig, wanted?: string): number =>
  tabs.length > 1 && (wanted === 'purchased' || initialTab === 'purchased') ? 1 : 0

const HelpButton = ({ deepLink }: { deepLink: string }) => (
  <button
    type="button"
    aria-label="Trợ giúp"
    onClick={() => void goToInternalDeepLink(deepLink)}
    className="flex h-48 w-56 items-center justify-center"
  >
    <ZVResourceImage image="icon24_question_circle" width={24} height={24} />
  </button>
)

const EmptyTabs = () => (
  <div className="flex grow flex-col items-center bg-white px-16 pt-40 text-center">
    <ZVResourceImage image="img_chi1" width={140} height={140} />
    <h2 className="mt-24 text-16 font-medium">Hiện tại chưa có gói nào</h2>
    <p className="mt-8 text-muted">Grelby đang chuẩn bị nhiều gói hội viên giá hấp dẫn gửi đến anh/chị.</p>
  </div>
)

interface PackTabsProps {
  config: EconomyPackConfig
  initialIndex: number
}

function PackTabs({ config: { tabs }, initialIndex }: PackTabsProps) {
  // The tab bar, the swiped view and the button of the empty purchased list share this controller,
  // so a move by one is seen by the others.
  const controller = useTabs(tabs.length, initialIndex)
  const { index } = useBloc(controller)
  return (
    <>
      {tabs.length > 1 && (
        <BaseTabBar
          height={40}
          titles={tabs.map(({ title }) => title)}
          selectedIndex={index}
          onTabChanged={(tab) => controller.animateTo(tab)}
        />
      )}
      <div className="min-h-0 grow">
        <TabBarViewClone controller={controller}>
          {tabs.map(({ name }, at) =>
            at === 0 ? (
              <EconomyPackList key={name} />
            ) : (
              <PurchasedEconomyPackList key={name} onEmptyButton={() => controller.animateTo(0)} />
            ),
          )}
        </TabBarViewClone>
      </div>
    </>
  )
}
