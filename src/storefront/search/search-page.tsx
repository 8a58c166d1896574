/*
 * A search page that switches between the buyer's earlier searches and a paged list of shops.
 * Typing only changes the field; submitting it, or tapping an earlier search, stores the words,
 * hides the earlier searches and loads the results. Choosing another sort order runs the search
 * again with the words in the field. Emptying the field brings the earlier searches back.
 */
import { useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { SearchField } from '@/common/ui/input/search-field'
import { Scroller } from '@/common/ui/scroll/scroller'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { CartButton } from '../base/ui/cart-button'
import { Chevron } from '../base/ui/chevron'
import { Notice } from '../base/ui/notice'
import { chooseSort, sortNames } from './choose-sort'
import { FoundShopCard } from './found-shop-card'
import { keepWords, recentWords } from './recent-words'
import { type FoundShop, type ProductSearch, type Sort, searchProducts } from './search-api'

/** Finds products in the shops near the buyer. */
export default function SearchPage() {
  // The list belongs to this page, and its filter carries both words and order, so each search
  // replaces the two together.
  const results = useOwnBloc(resultList)
  const [typed, setTyped] = useState('')
  const [sort, setSort] = useState<Sort>('up_desc')
  /** Nothing was looked for yet, or the buyer begins anew: what they looked for before is offered. */
  const [recent, setRecent] = useState<readonly string[] | undefined>(recentWords)

  // `by` exists for `changeSort`: after `setSort`, the `sort` seen by this running closure is
  // still the old one.
  const search = (words: string, by = sort) => {
    // Blank words are neither stored nor sent, and what is on screen stays as it was.
    if (words.trim() === '') return
    keepWords(words)
    // Undefined, not an empty list, is what lets the results appear.
    setRecent(undefined)
    void results.load({ words, sort: by })
  }
  const type = (text: string) => {
    setTyped(text)
    // Read afresh, so words searched for since the page opened are among them.
    if (text === '') setRecent(recentWords())
  }
  const submit = (words: string) => {
    hideKeyboard()
    // A tapped earlier search also has to fill the field. The words go on to `search` as an
    // argument, since `typed` changes only with the next render.
    setTyped(words)
    search(words)
  }
  const changeSort = async () => {
    const chosen = await chooseSort(sort)
    // A sheet closed without a choice leaves order and results alone.
    if (!chosen) return
    setSort(chosen)
    search(typed, chosen)
  }

  // `recent` decides the view: a filled list shows the earlier searches, an empty one only the
  // sort row, and undefined the sort row with the results.
  return (
    <main className="flex size-full flex-col bg-surface">
      <header className="flex h-[calc(60px+env(safe-area-inset-top))] shrink-0 items-center border-b border-line bg-white pt-[env(safe-area-inset-top)] pr-8">
        <h1 className="sr-only">Tìm kiếm sản phẩm</h1>
        <BackButton className="size-48 text-ink" />
        <SearchField
          value={typed}
          onChange={type}
          onSubmit={() => submit(typed)}
          hint="Tìm kiếm sản phẩm gần bạn"
          autoFocus
        />
        <CartButton />
      </header>
      {recent && recent.length > 0 ? (
        <Scroller onTouchMove={hideKeyboard} className="min-h-0 grow">
          <h2 className="border-b border-line bg-white p-16 text-12 font-medium text-muted">
            TÌM KIẾM GẦN ĐÂY
          </h2>
          <ul>
            {recent.map((words) => (
              <li key={words} className="border-b border-line bg-white">
                <button
                  type="button"
                  onClick={() => submit(words)}
                  className="flex h-44 w-full items-center gap-8 px-16 text-left"
                >
                  <span className="min-w-0 grow truncate">{words}</span>
                  <Chevron />
                </button>
              </li>
            ))}
          </ul>
        </Scroller>
      ) : (
        <button
          type="button"
          onClick={() => void changeSort()}
          className="flex h-44 shrink-0 items-center gap-8 border-b border-line bg-white px-16 text-left"
        >
          <svg
            viewBox="0 0 24 24"
            className="size-20"
            fill="none"
            stroke="currentColor"
            strokeWidth="2"
            aria-hidden="true"
          >
            <path d="M7 4v16M3 16l4 4 4-4M17 20V4M13 8l4-4 4 4" />
          </svg>
          Sắp xếp: {sortNames[sort]}
        </button>
      )}
      {!recent && (
        <div className="min-h-0 grow">
          <PagedListView
            list={results}
            label="Kết quả"
            empty={
              <Notice title="Không có kết quả cho từ khóa này" text="Thử tìm với từ khóa khác bạn nhé" />
            }
          >
            {(shop) => <FoundShopCard shop={shop} />}
          </PagedListView>
        </div>
      )}
    </main>
  )
}

type Results = PagedList<FoundShop, readonly FoundShop[], ProductSearch>

function resultList(): Results {
  // The type is written out because the initializer mentions `list` itself.
  const list: Results = new PagedList<FoundShop, readonly FoundShop[], ProductSearch>({
    // The list counts pages from 1, the service from 0. Page 1 is asked for as 0 with nothing to
    // exclude; page 2 as 1, with the shops already listed left out.
    fetch: (page, search) => searchProducts(search, page - 1, page > 1 ? list.state.items : []),
    itemsOf: (shops) => shops,
    idOf: ({ id }) => id,
    filter: { words: '', sort: 'up_desc' },
  })
  return list
}
