/*
 * Fills the page when there are no categories to show, with a bar, an explanation and a product
 * feed below it. With errorInfo it shows the server's own picture and texts; without it, a general
 * error whose button calls onRetry. The feed is there in both cases, and pulling to refresh renews
 * that feed alone.
 */
import { useState } from 'react'
import type { IconsEntity } from '@/grocery/product/icons-entity'
import { OGAppBar } from '@/grocery/shared/kit/og-app-bar'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { WidgetEmpty, WidgetOGError } from '@/grocery/shared/kit/widget-empty'
import { ListScroller } from '@/grocery/shared/listing/list-scroller'
import { WidgetFeed } from '@/grocery/shared/listing/widget-feed'
import { pageId } from './listing-category-bloc'

interface WidgetCateErrorProps {
  /** The address of a picture for the bar. */
  pinHeader: string
  /** Why the server shows no categories; nothing when it couldn't be asked. */
  errorInfo: IconsEntity['errorInfo']
  sourcePageId: string
  onBack: () => void
  /**
   * Reached only through the general error: when errorInfo is given, no retry button is drawn, and
   * a pull to refresh doesn't call this either.
   */
  onRetry: () => void
}

/** Stands in place of the categories, and offers other products. */
export function WidgetCateError({
  pinHeader,
  errorInfo,
  sourcePageId,
  onBack,
  onRetry,
}: WidgetCateErrorProps) {
  // Used as the key of the feed. A refresh takes it from 0 to 1, so React drops the old feed with
  // its state and mounts a new one.
  const [load, setLoad] = useState(0)
  return (
    <>
      <div className="relative shrink-0">
        <OGAppBar title="" showBottomBorder onBack={onBack} />
        {pinHeader && (
          <OGImage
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
                <WidgetEmpty
                  imageUrl={errorInfo.image}
                  title={errorInfo.title}
                  message={errorInfo.description}
                />
              ) : (
                <div className="pb-24">
                  <WidgetOGError onRetry={onRetry} />
                </div>
              )}
              <WidgetFeed key={load} {...{ pageId, sourcePageId, onScrollToTopVisibilityChanged }} />
            </>
          )}
        </ListScroller>
      </div>
    </>
  )
}
