import { useState } from 'react'
import { pubSub } from '@/grocery/core/pub-sub'
import type { HomeItemWidgetEntity } from '@/grocery/product/home-item-widget-entity'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { getBlock } from '../../get-block'
import type { HomeBlockProps } from '../../home-block'
import { HomeV2Bloc } from '../../home-v2-bloc'
import { WidgetSliderV2Loading } from '../../structure/widget-home-item-loading'
import { useBlockContent } from '../use-block-content'
import { pillColors } from './pill-colors'
import { SlideInfoEntity } from './slide-info-entity'
import { StationWidget } from './station-widget'
import { WalletGlimroWidget } from './wallet-glimro-widget'

/** A line with the buyer's balances and the station. */
export default function SlideInfo(props: HomeBlockProps) {
  const { block } = props
  const home = useProvided(HomeV2Bloc)
  const colors = pillColors(useBloc(home, { select: ({ theme }) => theme }))
  const content = useBlockContent(
    props,
    () => getSlideInfo(block),
    ({ items }) => items.length > 0,
    { isKept: true },
  )

  // Balances change between two configurations, too.
  const [refreshed, setRefreshed] = useState<{ after: typeof content; info: SlideInfoEntity }>()
  useSignal(pubSub.refreshGrelbyWalletBalance, async () => {
    const answer = await getSlideInfo({
      ...block,
      cachedParams: { index: -1, isCache: false, isCachedConfig: false },
    })
    if (answer.ok && answer.value.items.length > 0) setRefreshed({ after: content, info: answer.value })
  })

  if (content.kind === 'loading') return <WidgetSliderV2Loading />
  if (content.kind === 'hidden') return null

  const { isLogin, items } = refreshed?.after === content ? refreshed.info : content.value
  return (
    <div className="flex gap-16 px-12 pt-4 pb-8 text-12 font-bold text-white">
      <WalletGlimroWidget item={items[0]} isLogin={isLogin} colors={colors} />
      <div className="flex min-w-0 grow justify-end">
        <StationWidget item={items[1]} onChanged={() => home.onStationChanged()} colors={colors} />
      </div>
    </div>
  )
}

const getSlideInfo = (block: HomeItemWidgetEntity) =>
  getBlock(block, { path: '/config/slide-info', as: SlideInfoEntity, cacheTag: 'og_home_slide_info' })
