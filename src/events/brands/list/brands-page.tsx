import { Domain } from '@/common/services/domain'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showToast } from '@/common/ui/toast/show-toast'
import { mapResult } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { ArgumentsOf } from '../../base/event-pages'
import { ShopAppBar } from '../../base/shop-app-bar'
import { PagedGrid } from '../../base/ui/paged-grid'
import { type BrandPage, fetchBrandCategories, fetchBrands, pageSize } from '../brand-api'
import { BrandCell } from './brand-cell'
import { BrandsLoading } from './brands-loading'
import { CategoryBar } from './category-bar'
import { CategoryMenu } from './category-menu'

/** All brands with their categories, or the brands of one category. */
export default function BrandsPage({ categoryId, firstPage }: ArgumentsOf<'brands'>) {
  const isHome = categoryId === 0
  const categories = useOwnBloc(() => new Fetched(fetchBrandCategories))
  const brands = useOwnBloc(() => {
    let first = firstPage
    return new PagedList({
      async fetch(page, _, before?: BrandPage) {
        // With every first page, so that a retry brings them as well.
        if (isHome && page === 1) void categories.load()
        const asked = first ?? fetchBrands(categoryId, page)
        first = undefined
        const answer = await asked
        // An empty page after the last one knows neither the category's name nor how many brands it has.
        return mapResult(answer, (next) =>
          before && next.brands.length === 0 ? { ...before, brands: [] } : next,
        )
      },
      itemsOf: (page: BrandPage) => page.brands,
      hasMore: (page) => page.brands.length >= pageSize,
      idOf: ({ id }) => id,
    })
  })
  const { status, answer } = useBloc(brands)
  const { answer: named, isLoading } = useBloc(categories)
  const known = named?.ok ? named.value : undefined

  async function refresh() {
    const { ok } = await brands.refresh()
    if (!ok) showToast('Không tải lại được dữ liệu. Vui lòng thử lại!', { status: 'error' })
  }
  return (
    <main className="flex size-full flex-col bg-[#efefef] text-14 text-muted">
      <ShopAppBar
        title={isHome ? 'Thương hiệu' : answer?.category}
        decoration="linear-gradient(to right, #a61a19, var(--color-brand))"
        shareUrl={`${Domain.WEB_URL()}thuong-hieu${isHome ? '' : `/danh-muc/${categoryId}`}`}
      />
      <div className="relative flex min-h-0 grow flex-col">
        {isHome && (
          <CategoryBar
            categories={known}
            onRetry={named?.ok === false && !isLoading ? () => void categories.load() : undefined}
          />
        )}
        <div className="min-h-0 grow">
          <Scroller>
            <RefreshIndicator onRefresh={refresh} />
            <div className={`px-17 pb-24 ${status === 'failed' ? 'h-full' : ''}`}>
              {status === 'loaded' && <p className="pt-13 pb-10">Tất cả {answer?.total} thương hiệu</p>}
              <PagedGrid
                list={brands}
                columns={3}
                loading={<BrandsLoading />}
                empty={null}
                retryLabel="Xảy ra lỗi, vui lòng thử lại ↻"
              >
                {(brand) => <BrandCell brand={brand} />}
              </PagedGrid>
            </div>
          </Scroller>
        </div>
        {known && isHome && <CategoryMenu categories={known} />}
      </div>
    </main>
  )
}
