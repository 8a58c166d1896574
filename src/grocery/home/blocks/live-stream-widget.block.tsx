/*
 * Shows the running livestream as a card on the home and tells HomeBloc whether there is one.
 * getLivestream asks for the show through getBlock, useBlockContent turns the answer into loading,
 * shown or hidden, and a show without a deeplink counts as hidden. Whether the buyer has closed
 * the card is kept in HomeBloc, so the component only reads that flag and folds the block away.
 */
import { useEffect } from 'react'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { getBlock } from '@/grocery/base/blocks/get-block'
import { useBlockContent } from '@/grocery/base/blocks/use-block-content'
import { handleSaveToCache } from '@/grocery/base/core/cached-answers'
import type { HomeItem } from '@/grocery/base/goods/home-item'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { useProvided } from '@/platform/state/provide'
import { useBloc } from '@/platform/state/use-bloc'
import { HomeBloc } from '../home-bloc'

const Livestream = record({
  viewCount: int('view_count'),
  commentCount: int('comment_count'),
  reactionCount: int('reaction_count'),
  title: text(),
  description: text(),
  backgroundImage: text('background_image'),
  liveIcon: text('live_icon'),
  /** Without one there is no show right now. */
  deeplink: text(),
})
type Livestream = Of<typeof Livestream>

/** The show that is on right now, until the buyer closes it. */
export default function LiveStream(props: BlockProps) {
  const { block } = props
  const home = useProvided(HomeBloc)
  // Closing doesn't touch content: the block stays mounted with its show and only the container
  // around it folds.
  const isHidden = useBloc(home, { select: ({ isLiveStreamWidgetHidden }) => isLiveStreamWidgetHidden })
  const content = useBlockContent(
    props,
    () => getLivestream(block),
    ({ deeplink }) => deeplink !== '',
  )
  // Loading isn't reported, since nothing is known yet; after it home hears true for shown and
  // false for hidden. The effect has to stand above the early return below, for hooks must run in
  // the same order on each render.
  useEffect(() => {
    if (content.kind !== 'loading') home.reportLiveStream(content.kind === 'shown')
  }, [content, home])

  if (content.kind === 'hidden') return null
  return (
    <ExpandableContainer isExpanded={!isHidden}>
      <BlockSurface colors={block.backgroundColor} className="px-12 pb-8">
        {content.kind === 'loading' ? (
          <Shimmer className="h-150 rounded-12" />
        ) : (
          <LivestreamCard show={content.value} onClose={() => home.hideLiveStreamWidget()} />
        )}
      </BlockSurface>
    </ExpandableContainer>
  )
}

/**
 * The title button's ::after covers the nearest positioned ancestor, which is the article; if the
 * header or heading between them became relative, the tap area would shrink to that. CloseButton
 * is relative and comes later, so it lies above this layer and can still be pressed. isolate keeps
 * the picture and its dark veil, both at -z-1, behind the text but inside the card.
 */
const LivestreamCard = ({ show, onClose }: { show: Livestream; onClose: () => void }) => (
  <article className="relative isolate flex h-150 flex-col justify-between overflow-hidden rounded-12 bg-ink-soft text-white">
    <GroceryPicture
      url={show.backgroundImage}
      fit="cover"
      alignment="top"
      placeholder={null}
      className="absolute inset-0 -z-1 size-full"
    />
    <div className="absolute inset-0 -z-1 bg-black/10" />
    <header className="flex items-start">
      <div className="flex min-w-0 grow gap-8 px-8 pt-8">
        <GroceryPicture
          url={show.liveIcon}
          placeholder={null}
          width={32}
          height={32}
          className="my-4 shrink-0"
        />
        <div className="min-w-0 grow [text-shadow:0_0_8px_rgb(0_0_0/0.3)]">
          <h3 className="truncate text-16 leading-22 font-bold">
            {/* The whole card opens the show. */}
            <button
              type="button"
              aria-label={show.title || 'Xem livestream'}
              onClick={() => void goToUrl(show.deeplink)}
              className="block min-h-12 max-w-full truncate text-left after:absolute after:inset-0"
            >
              {show.title}
            </button>
          </h3>
          <Count icon="icon16_eye_open" label="lượt xem" count={show.viewCount} />
        </div>
      </div>
      <CloseButton onClose={onClose} size={16} className="relative m-8 rounded-full bg-white p-4 text-body" />
    </header>
    <footer className="flex items-start bg-linear-to-t from-black/50 to-transparent px-12 py-8">
      <p className="line-clamp-3 grow">{show.description}</p>
      <div className="flex shrink-0 gap-20 pl-40 empty:hidden">
        <Count icon="icon16_heart" label="lượt thích" count={show.reactionCount} />
        <Count icon="icon16_comment" label="bình luận" count={show.commentCount} />
      </div>
    </footer>
  </article>
)

interface CountProps {
  icon: 'icon16_eye_open' | 'icon16_heart' | 'icon16_comment'
  label: string
  count: number
}

/**
 * A count below zero draws nothing, while 0 is drawn as a number. With both footer counts below
 * zero their box is empty, and its empty:hidden takes away the padding too.
 */
const Count = ({ icon, label, count }: CountProps) =>
  count >= 0 && (
    <p className="flex items-center gap-4 text-12 leading-16 font-medium">
      <ZVResourceImage image={icon} iconColor="white" width={16} height={16} />
      {count} <span className="sr-only">{label}</span>
    </p>
  )

async function getLivestream(block: HomeItem) {
  // Reading and clearing must use the same tag, or the old show would stay in the cache.
  const cacheTag = 'og_home_livestream'
  const answer = await getBlock(block, { path: '/product/collection/list', as: Livestream, cacheTag })
  // Only a refusal is taken to mean that no show is on; other failures go back as they are and
  // leave the cache alone.
  if (answer.ok || answer.failure.kind !== 'refused') return answer
  // There is no show now, and the next opening mustn't start with the last one.
  void handleSaveToCache(block.cachedParams, {}, cacheTag)
  // Handed back as a success, the blank record meets the same deeplink test as a real show. The
  // write to the cache isn't awaited, so it doesn't hold this up.
  return ok(Livestream.make())
}
