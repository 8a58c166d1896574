/*
 * Shows either a shop collection or the results of a search in the shop, under a header with the
 * collection's name or a search field. Both ways build a SortedProducts, which SortedPages
 * displays; they differ in where the sortings come from and how a page is requested. The shop
 * arrives as an argument and is provided again for the parts below.
 */
import { useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { SearchField } from '@/common/ui/input/search-field'
import { useStatusBar } from '@/platform/device/status-bar'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { ActionMenu } from '../../base/action-menu'
import { CartButton } from '../../base/cart-button'
import type { Shop } from '../../base/shop'
import { type Collection, fetchShopProducts, searchInShop } from '../../base/shop-products'
import { SortedPages } from './sorted-pages'
import { pageSize, SortedProducts } from './sorted-products'

type ShopProductsPageProps = { shop: Shop } & ({ collection: Collection } | { search: string })

/** The products of a collection, or those that a search in the shop finds. */
export default function ShopProductsPage(props: ShopProductsPageProps) {
  const { shop } = props
  // What stands in the field, changing with each keystroke; the results follow only the submitted
  // search below.
  const [text, setText] = useState('search' in props ? props.search : '')
  // The count is the key of SortedPages. It rises even if the same text is submitted twice, so
  // that search is run again too.
  const [search, setSearch] = useState({ text, count: 0 })
  useStatusBar({ icons: 'dark' })

  const submit = () => {
    hideKeyboard()
    // Blank text only hides the keyboard and leaves the last results in place.
    if (text.trim() !== '') setSearch(({ count }) => ({ text, count: count + 1 }))
  }
  return (
    <Provide blocs={[shop]}>
      <main className="flex size-full flex-col bg-surface">
        <header className="border-line border-b bg-white pt-[env(safe-area-inset-top)] text-muted">
          <div className="flex h-56 items-center pr-8">
            <BackButton className="h-56 w-48" />
            {'collection' in props ? (
              <h1 className="min-w-0 grow truncate text-16 font-bold text-ink">{props.collection.name}</h1>
            ) : (
              <div className="min-w-0 grow">
                <SearchField value={text} onChange={setText} hint="Tìm trong Shop" onSubmit={submit} />
              </div>
            )}
            <CartButton shop={shop} />
            <ActionMenu shop={shop} />
          </div>
        </header>
        {'collection' in props ? (
          <SortedPages create={() => inCollection(shop, props.collection)} />
        ) : (
          // Another search begins anew, whatever the last one still waits for.
          <SortedPages key={search.count} create={() => foundIn(shop, search.text)} isSearch />
        )}
      </main>
    </Provide>
  )
}

/**
 * The collection's own query is just the starting point: each request uses the one that
 * SortedProducts hands back for the current choice.
 */
const inCollection = (shop: Shop, { url, query }: Collection) =>
  new SortedProducts({ query, sorts: shop.collectionSorts, filter: '' }, (page, wanted) =>
    fetchShopProducts({ url, query: wanted, parameters: { limit: pageSize, page } }),
  )

/**
 * The sortings are read when this is called. Without the shop's details there are none, and
 * details that come later don't reach this search.
 */
const foundIn = (shop: Shop, text: string) =>
  new SortedProducts(
    { query: '', sorts: shop.state.details?.searchSorts ?? [], filter: '' },
    (page, sort) => {
      const query = new URLSearchParams({ platform: '6', limit: String(pageSize), page: String(page) })
      // The sorting is itself a query string. It may replace the defaults above, so one with
      // limit=50 would win over pageSize.
      for (const [name, value] of new URLSearchParams(sort)) query.set(name, value)
      // Set after the sorting's parameters, so that no sorting can replace the shop or the
      // searched text.
      query.set('seller_admin_id', shop.merchantId)
      query.set('q', text)
      return searchInShop(query.toString())
    },
  )
