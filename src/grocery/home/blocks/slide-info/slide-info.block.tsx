/*
 * Draws one line from one answer of the server: the wallet and points on the left, the station on
 * the right. The answer comes through useBlockContent, which decides between a placeholder,
 * nothing at all and the line itself. A signal about the wallet balance asks once more outside
 * that path, and its answer is laid over the loaded content until other content arrives. Tapping
 * through to another station ends in the home bloc.
 */
import { useState } from 'react'
import { later } from '@/common/ui/frame/later'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { HomeItem } from '@/grocery/base/goods/home-item'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { HomeBloc } from '../../home-bloc'
import { pillColors } from './pill-colors'
import { SlideInfoEntity } from './slide-info-entity'
import { SliderLoading } from './slider-loading'
import { StationSlide } from './station-slide'
import { WalletGlimro } from './wallet-glimro'

/** Few buyers see it, and later. */
const WalletTooltip = later(async () => (await import('./wallet-tooltip')).WalletTooltip)

/** A line with the buyer's balances and the station. */
export default function SlideInfo(props: BlockProps) {
  const { block } = props
  const home = useProvided(HomeBloc)
  const hasTooltip = useBloc(home, { select: ({ prompt }) => prompt?.kind === 'GrelbyWalletTooltipVisible' })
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
    // The block's own cachedParams are replaced for this request, so a block that came with a
    // cached configuration also asks with isCachedConfig false.
    const answer = await getSlideInfo({
      ...block,
      cachedParams: { index: -1, isCache: false, isCachedConfig: false },
    })
    // A failed or empty answer leaves the shown balances alone. The content kept in `after` is the
    // one this handler saw when it began, so an answer that arrives after a reload belongs to the
    // old content and is passed over.
    if (answer.ok && answer.value.items.length > 0) setRefreshed({ after: content, info: answer.value })
  })

  if (content.kind === 'loading') return <SliderLoading />
  if (content.kind === 'hidden') return null

  // Compared by identity: the refreshed balances count as long as the content they were laid over
  // is still the current one. Newly loaded content wins without any clearing of the state.
  const { isLogin, items } = refreshed?.after === content ? refreshed.info : content.value
  return (
    <div className="flex gap-16 px-12 pt-4 pb-8 text-12 font-bold text-white">
      <div className="relative shrink-0">
        <WalletGlimro item={items[0]} isLogin={isLogin} colors={colors} />
        {hasTooltip && <WalletTooltip />}
      </div>
      <div className="flex min-w-0 grow justify-end">
        <StationSlide item={items[1]} onChanged={() => home.onStationChanged()} colors={colors} />
      </div>
    </div>
  )
}

const getSlideInfo = (block: HomeItem) =>
  getBlock(block, { path: '/config/slide-info', as: SlideInfoEntity, cacheTag: 'og_home_slide_info' })
