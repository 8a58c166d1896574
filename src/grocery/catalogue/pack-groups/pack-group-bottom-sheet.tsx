import { useEffect, useRef, useState } from 'react'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import { Scroller } from '@/common/ui/scroll/scroller'
import { pushAndRemoveUtilPage } from '@/grocery/core/og-router'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { pubSub } from '@/grocery/core/pub-sub'
import { OGToolbar } from '@/grocery/shared/kit/og-toolbar'
import { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { readText } from '@/platform/json/readers'
import { fail } from '@/platform/result/result'
import { useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { fetchPackGroup } from './fetch-pack-group'

/** The packs of a product, to be bought without leaving the page below. */
export default function PackGroupBottomSheet({ parameters }: ArgumentsOf<'PackGroupBottomSheet'>) {
  const sheet = useRef<HTMLElement>(null)
  const [{ title, description }, setInfo] = useState({ title: '', description: '' })
  const products = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId: '', sourcePageId: readText(parameters.source_page_id), tag: 'PackGroupBottomSheet' },
        fetch: async (request) => {
          const answer = await fetchPackGroup(parameters, request)
          if (!answer.ok) return answer
          const { collectionInfo } = answer.value
          const { errorInfo } = collectionInfo
          if (errorInfo.type !== '') return fail({ kind: 'FeedListingLoadFailure', errorInfo })
          if (request.page === 0) setInfo(collectionInfo)
          return answer
        },
      }),
  )
  useEffect(() => void products.load(), [products])
  useSignal(pubSub.syncDataAfterLoggedIn, () => void products.load({ isRefresh: true }))
  useDragShut(sheet, true)

  return (
    <section
      ref={sheet}
      aria-label={title || 'Mua chung'}
      className="mt-[env(safe-area-inset-top)] flex h-dvh min-h-0 flex-col rounded-t-8 bg-white pt-16 pb-[env(safe-area-inset-bottom)]"
    >
      <OGToolbar title={title} showBottomBorder />
      {description && <p className="mx-16 mt-16 mb-8 line-clamp-2 shrink-0 text-body">{description}</p>}
      <div className="min-h-0 grow">
        <Scroller>
          <WidgetProductListing
            listing={products}
            onTapErrorButton={(errorInfo) => {
              // The server says with other types that there is nothing to wait for.
              if (errorInfo && errorInfo.type !== 'default') void pushAndRemoveUtilPage('ogHomeV2')
              else void products.load()
            }}
          />
        </Scroller>
      </div>
    </section>
  )
}
