/*
 * Shows what went wrong with the categories above an endless feed of other products, so that the
 * page still has something to buy. The server's own words come first; without them there is a
 * general failure with a button to try again. Both stand in the same scroller as the feed and move
 * along with it.
 */
import { useState } from 'react'
import type { Icons } from '@/grocery/base/goods/icons'
import { EndlessFeed } from '@/grocery/base/listing/endless-feed'
import { ListScroller } from '@/grocery/base/listing/list-scroller'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LoadingFailed, NothingFound } from '@/grocery/base/ui/nothing-found'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { pageId } from './listing-category-bloc'

interface CateErrorProps {
  /** The address of a picture for the bar. */
  pinHeader: string
  /** Why the server shows no categories; nothing when it couldn't be asked. */
  errorInfo: Icons['errorInfo']
  /**
   * Handed on to the feed alone.
   */
  sourcePageId: string
  onBack: () => void
  /**
   * Can be reached only without errorInfo, since the server's message comes with no button here.
   */
  onRetry: () => void
}

/** Stands in place of the categories, and offers other products. */
export function CateError({ pinHeader, errorInfo, sourcePageId, onBack, onRetry }: CateErrorProps) {
  // Serves as the feed's key. A pull raises it, say from 0 to 1, and React then drops the old feed
  // with its pages and mounts a fresh one. The categories themselves aren't asked for again by
  // that; only onRetry does so.
  const [load, setLoad] = useState(0)
  return (
    <>
      <div className="relative shrink-0">
        <PageBar title="" showBottomBorder onBack={onBack} />
        {pinHeader && (
          <GroceryPicture
            url={pinHeader}
            alt=""
            placeholder={null}
            className="absolute right-16 bottom-0 left-60 h-48"
          />
        )}
      </div>
      <div className="min-h-0 grow">
        <ListScroller onRefresh={async () => setLoad(load + 1)}>
          {(onScrollToTopVisibilityChanged) => (
            <>
              {errorInfo ? (
                <NothingFound
                  imageUrl={errorInfo.image}
                  title={errorInfo.title}
                  message={errorInfo.description}
                />
              ) : (
                <div className="pb-24">
                  <LoadingFailed onRetry={onRetry} />
                </div>
              )}
              <EndlessFeed key={load} {...{ pageId, sourcePageId, onScrollToTopVisibilityChanged }} />
            </>
          )}
        </ListScroller>
      </div>
    </>
  )
}
