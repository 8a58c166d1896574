import { type RefObject, useEffect, useMemo, useState } from 'react'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'
import { ConfiguredAt } from '@/grocery/base/blocks/header-count-down'
import type { HomeItem } from '@/grocery/base/goods/home-item'
import { ProductListingLoading } from '@/grocery/base/listing/product-listing-loading'
import { rest } from '@/platform/time/rest'
import { after } from '@/platform/time/timer'
import type { Config } from '../config'
import { HomeBlock } from '../home-block'
import type { Theme } from '../theme'
import type { HomeScroll } from './home-scroll'

interface HomeBlocksProps {
  config: Config
  load: number
  theme: Theme | undefined
  scroll: HomeScroll
  /** The block whose products the guide to shared missions points at. */
  sharedMission: RefObject<HTMLDivElement | null>
}

/**
 * The blocks above the feed, those below it and the feed itself, which is always the last. Once drawn, a block stays,
 * with all that the buyer did in it.
 */
export function HomeBlocks({ config, load, theme, scroll, sharedMission }: HomeBlocksProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the moment at which this configuration came
  const configuredAt = useMemo(() => Date.now(), [load])
  const { top, bottom, feed } = useMemo(() => arrange(config.widgets), [config.widgets])
  const drawn = useDrawnBlocks(top.length + bottom.length, scroll)
  const isComplete = drawn >= top.length + bottom.length

  const draw = (blocks: readonly KeyedBlock[]) =>
    blocks.map(({ key, block }) => (
      <div key={key} ref={isSharedMission(block) ? sharedMission : undefined}>
        <HomeBlock block={block} load={load} />
      </div>
    ))
  return (
    <ConfiguredAt value={configuredAt}>
      <div ref={scroll.blocks}>
        {top.length > 0 && <div className={theme ? '' : green}>{draw(top.slice(0, drawn))}</div>}
        {drawn > top.length && <div className="bg-white">{draw(bottom.slice(0, drawn - top.length))}</div>}
        {feed ? (
          <div key={feed.key} ref={scroll.feed}>
            <Feed block={feed.block} load={load} place={scroll.feed} isNext={isComplete} />
          </div>
        ) : (
          !isComplete && <ProductListingLoading />
        )}
      </div>
    </ConfiguredAt>
  )
}

/**
 * How many blocks are drawn: first those of the first screen, then one after the other whenever the phone has nothing
 * else to do, as the buyer scrolls, or while they wait at the feed.
 */
function useDrawnBlocks(count: number, { controller, feed }: HomeScroll): number {
  const [drawn, setDrawn] = useState(firstScreen)
  useNearViewport(feed, () => setDrawn(drawn + 1), { margin: 0, isEnabled: drawn < count, key: drawn })
  useEffect(() => {
    if (drawn >= count) return
    let isNext = true
    const drawNext = () => {
      if (isNext) setDrawn(drawn + 1)
      isNext = false
    }
    void rest(200).then(drawNext)
    const stop = controller.scrolled.listen(drawNext)
    return () => {
      isNext = false
      stop()
    }
  }, [drawn, count, controller])
  return drawn
}

interface FeedProps {
  block: HomeItem
  load: number
  place: RefObject<HTMLElement | null>
  /** All blocks above it stand there. */
  isNext: boolean
}

/** Loads, and asks for its products, when the buyer comes near it, or has had time to look at the first screen. */
function Feed({ block, load, place, isNext }: FeedProps) {
  const [isNear, setIsNear] = useState(false)
  useNearViewport(place, () => setIsNear(true), { margin: 1600, isEnabled: isNext && !isNear })
  useEffect(() => (isNext ? after(2500, () => setIsNear(true)) : undefined), [isNext])
  return isNear ? <HomeBlock block={block} load={load} /> : <ProductListingLoading />
}

const firstScreen = 5

/** Goes on below the search bar, and fades where the first products lie. */
const green = 'bg-linear-to-b from-[#147309] from-40px to-[#dff1e1] to-40%'

interface KeyedBlock {
  /** Keeps a block that another configuration has moved. */
  key: string
  block: HomeItem
}

function arrange(widgets: readonly HomeItem[]) {
  const counts = new Map<string, number>()
  const blocks = widgets.map((block): KeyedBlock => {
    const count = (counts.get(block.type) ?? 0) + 1
    counts.set(block.type, count)
    return { key: `${block.type} ${count}`, block }
  })
  const first = blocks.findIndex(isFeed)
  const isAbove = (place: number) => place < first
  return {
    top: blocks.filter((block, place) => !isFeed(block) && isAbove(place)),
    bottom: blocks.filter((block, place) => !isFeed(block) && !isAbove(place)),
    feed: blocks.findLast(isFeed),
  }
}

const isFeed = ({ block: { type } }: KeyedBlock) =>
  ['ProductListWidget', 'RecommendationsFeed', 'FeedListWidget'].includes(type)

const isSharedMission = ({ type, trackingInternal }: HomeItem) =>
  type === 'ProductCardsWidget' && trackingInternal.blockId === 'og_top_sell'
