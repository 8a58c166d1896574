/*
 * Draws the tiles of a row with a rule below them, or nothing when there are no collections. A tap
 * is tracked and then follows the tile's deeplink; without a deeplink the tile is disabled.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import type { FeedCollection } from '../goods/list-feed'
import { goToUrl } from '../links/go-to-url'
import { trackBlockClick } from '../tracking/block-events'
import { GroceryPicture } from '../ui/grocery-picture'

/**
 * Titles serve as React keys, so those in one row have to differ.
 */
interface FeedCollectionsProps {
  /** One, or two side by side. */
  collections: readonly FeedCollection[]
  pageId: string
}

/** Ways to collections between the products of a list. */
export const FeedCollections = ({ collections, pageId }: FeedCollectionsProps) =>
  collections.length > 0 && (
    <div>
      <ul className="flex gap-8 p-12">
        {collections.map((collection) => (
          <li key={collection.title} className="min-w-0 flex-1">
            <Collection collection={collection} pageId={pageId} isAlone={collections.length === 1} />
          </li>
        ))}
      </ul>
      <hr className="mx-12 border-line" />
    </div>
  )

interface CollectionProps {
  collection: FeedCollection
  pageId: string
  isAlone: boolean
}

/**
 * A lone tile fades to white at 50% of its width and has a picture of 120 by 78, its full height.
 * One of two fades at 55% and has a picture of 62 by 62, set 8 from the top, which leaves about 8
 * below it.
 */
function Collection({ collection, pageId, isAlone }: CollectionProps) {
  const { title, moreText, image, backgroundColor, trackingInternal } = collection
  const open = () => {
    // Page and title come after the spread, so they win over fields of the same name in the
    // tracking data.
    trackBlockClick({ ...trackingInternal, pageId, title })
    void goToUrl(trackingInternal.deeplink)
  }
  return (
    <button
      type="button"
      disabled={!trackingInternal.deeplink}
      onClick={open}
      className="flex h-78 w-full items-start overflow-hidden rounded-8 border-[0.5px] border-line pr-8 text-left"
      style={{
        background: `linear-gradient(to right, ${hexToColor(backgroundColor)}, white ${isAlone ? 50 : 55}%)`,
      }}
    >
      <span className="flex min-w-0 grow flex-col gap-4 p-8">
        <span className="line-clamp-2 py-3 font-bold leading-18">{title}</span>
        <span className="truncate text-12 text-info">{moreText}</span>
      </span>
      <GroceryPicture
        url={image}
        fit="cover"
        className={isAlone ? 'h-78 w-120 rounded-8' : 'mt-8 size-62 rounded-8'}
      />
    </button>
  )
}
