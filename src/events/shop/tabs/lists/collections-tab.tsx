/*
 * Lists a shop's collections in one column, loaded page by page. A PagedList asks for the pages
 * and decides from each answer whether another follows, TabList draws it, and the tab's refresh
 * reloads the same list. Tapping a row opens the product page with the collection and the shop.
 */
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { ImageLoading } from '@/common/ui/kit/framed-image'
import { ImageEx } from '@/common/ui/media/image-ex'
import { PagedList } from '@/platform/state/paged-list'
import { useProvided } from '@/platform/state/provide'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { openPage } from '../../../base/event-pages'
import { Shop } from '../../base/shop'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { type Collection, type CollectionPage, fetchCollections } from '../../base/shop-products'
import { useTabRefresh } from '../refreshable-tab'
import { CollectionRowSketches } from '../sketches'
import { NoItems } from './no-items'
import { TabList } from './tab-list'

/** The shop's collections; each leads to its products. */
export function CollectionsTab({ block: { url, query } }: { block: ShopBlockOf<'collection_list'> }) {
  const list = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page) => fetchCollections({ url, query, parameters: { limit, page } }),
        // Only real collections become rows. The entry for all products is left out here, yet
        // hasMore has to count it: nine collections and that entry fill a page of ten, so another
        // page is asked for, while eight and the entry make nine and end the list.
        itemsOf: ({ collections }: CollectionPage) => collections,
        // The entry for all products takes a place on its page.
        hasMore: ({ collections, allProducts }) => collections.length + (allProducts ? 1 : 0) >= limit,
        idOf: ({ id }) => id,
      }),
  )
  // The tab learns only whether the reload succeeded.
  useTabRefresh(async () => (await list.refresh()).ok)
  return (
    <div className="px-8 py-16">
      <TabList
        list={list}
        columns={1}
        loading={<CollectionRowSketches />}
        empty={<NoItems>Không có bộ sưu tập nào.</NoItems>}
      >
        {(collection) => <CollectionRow collection={collection} />}
      </TabList>
    </div>
  )
}

function CollectionRow({ collection }: { collection: Collection }) {
  // The shop goes along as an argument, since the opened page provides it anew to its own
  // children.
  const shop = useProvided(Shop)
  // A missing count hides the second line, but a count of 0 is shown.
  const { name, image, productCount } = collection
  return (
    <button
      type="button"
      onClick={() => void openPage('shopProducts', { shop, collection })}
      className="flex h-60 w-full items-center gap-12 rounded-8 bg-white px-12 text-left active:bg-surface"
    >
      <ImageEx
        url={image}
        fit="fill"
        fadeIn={450}
        className="size-40 overflow-hidden rounded-4"
        loadingPlaceHolder={<ImageLoading ratio="ZvdsImage11" />}
      />
      <span className="flex h-40 min-w-0 grow flex-col justify-between">
        <span className="truncate text-14 leading-18 font-bold text-ink">{name}</span>
        {productCount !== undefined && (
          <span className="truncate text-12 leading-16 text-muted">{productCount} Sản phẩm</span>
        )}
      </span>
      <ActionArrow size={16} />
    </button>
  )
}

/**
 * Both the page size asked for and the measure of a full page, so the two can't drift apart.
 */
const limit = 10
