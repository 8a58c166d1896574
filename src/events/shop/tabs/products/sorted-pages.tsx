/*
 * Shows products as pages side by side, one for each sorting, under a bar that picks among them.
 * Which page is shown lives in the tabs controller; which sortings are turned round, and the list
 * behind each query, live in the products bloc. A tap on another sorting moves the pages, while a
 * tap on the shown one turns it, which changes its query and so puts another list in its place.
 */
import { useState } from 'react'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { ImageEx } from '@/common/ui/media/image-ex'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { BaseList } from '../../../base/base-list'
import { forgetAnswers } from '../../../base/services/kept-answers'
import { NoItems } from '../lists/no-items'
import { TabList } from '../lists/tab-list'
import { ProductSketches } from '../sketches'
import { ProductCell } from './product-cell'
import { SortBar } from './sort-bar'
import { queryOf, type SortedProducts } from './sorted-products'

interface SortedPagesProps {
  create: () => SortedProducts
  /**
   * Also decides what an empty list says: that nothing matches the search word, or that there are
   * no products.
   */
  isSearch?: boolean
}

/** Products with a page for each sorting. The bar comes with the first answer; a search without results has none. */
export function SortedPages({ create, isSearch = false }: SortedPagesProps) {
  const products = useOwnBloc(create)
  const choice = useBloc(products)
  const { sorts, falling } = choice
  // Without sortings there is still one page: place 0 then finds no sorting, so the query is just
  // the offer's own, plus the filter if that is on.
  const queries = sorts.length > 0 ? sorts.map((_, place) => queryOf(choice, place)) : [queryOf(choice)]
  const tabs = useTabs(queries.length)
  const { index } = useBloc(tabs)

  // Follows the list of the first page only. A failure counts as an answer too, so the other
  // sortings can still be reached from there.
  const isAnswered = useBloc(products.listFor(queries[0] ?? ''), {
    select: ({ status, items }) =>
      status === 'failed' || (status === 'loaded' && (!isSearch || items.length > 0)),
  })
  const [hasBar, setHasBar] = useState(false)
  // Set while rendering, and kept from then on. Turning the first sorting puts a list that isn't
  // loaded yet in first place, so a bar that followed isAnswered would vanish and come back.
  if (isAnswered && !hasBar) setHasBar(true)

  return (
    <>
      {hasBar && sorts.length > 0 && (
        <SortBar
          sorts={sorts}
          chosen={index}
          falling={falling}
          onTap={(place) => (place === index ? products.turn(place) : tabs.animateTo(place))}
        />
      )}
      <div className="min-h-0 grow">
        <TabBarViewClone controller={tabs} isSwipeable={hasBar}>
          {queries.map((query) => (
            <ProductPage key={query} list={products.listFor(query)} isSearch={isSearch} />
          ))}
        </TabBarViewClone>
      </div>
    </>
  )
}

interface ProductPageProps {
  list: ReturnType<SortedProducts['listFor']>
  isSearch: boolean
}

/**
 * Its key is the query, so a sorting that is turned round mounts a new page instead of handing
 * another list to the old one.
 */
function ProductPage({ list, isSearch }: ProductPageProps) {
  const refresh = async () => {
    forgetAnswers()
    const answer = await list.refresh()
    // With the old products still on show, only a toast can tell of the failure; a list that has
    // failed has its own message with a retry.
    if (!answer.ok && list.state.status === 'loaded')
      showToast('Không tải được dữ liệu. Bạn vui lòng thử lại', { status: 'warning' })
  }
  return (
    <BaseList onRefresh={refresh} farFrom={150}>
      <div className="px-16 pt-8 pb-16">
        <TabList
          list={list}
          loading={<ProductSketches />}
          coming={<ProductSketches />}
          failed={(retry) => (
            <div className="py-64">
              <ErrorLoadingPage message={'Có lỗi xảy ra\nThử lại sau bạn nhé.'} onRetry={retry} />
            </div>
          )}
          empty={isSearch ? <NothingFound /> : <NoItems>Không có sản phẩm nào.</NoItems>}
        >
          {(product) => <ProductCell product={product} />}
        </TabList>
      </div>
    </BaseList>
  )
}

const NothingFound = () => (
  <div className="py-64 text-center">
    <ImageEx url="assets/shop_home/img_chi_dai_sad.png" packageName="event" className="mx-auto mb-24 h-120" />
    <h2 className="text-16 font-bold text-ink">Không có kết quả cho từ khóa này</h2>
    <p className="pt-8 text-14 text-body">Thử tìm với từ khóa khác bạn nhé.</p>
  </div>
)
