import { useEffect } from 'react'
import { Domain } from '@/common/services/domain'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { showToast } from '@/common/ui/toast/show-toast'
import { Fetched } from '@/platform/state/fetched'
import { PagedList } from '@/platform/state/paged-list'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { ShopAppBar } from '../../base/shop-app-bar'
import { PagedGrid } from '../../base/ui/paged-grid'
import { type BrandPage, fetchBrandCategories, fetchBrands, pageSize } from '../brand-api'
import { BrandCell } from './brand-cell'
import { BrandsLoading } from './brands-loading'
import { CategoryBar } from './category-bar'
import { CategoryMenu } from './category-menu'

/** All brands with their categories, or the brands of one category. */
export default function BrandsPage({ categoryId }: { categoryId: number }) {
  const isHome = categoryId === 0
  const brands = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page) => fetchBrands(categoryId, page),
        itemsOf: (page: BrandPage) => page.brands,
        hasMore: (page) => page.brands.length >= pageSize,
        idOf: ({ id }) => id,
      }),
  )
  const categories = useOwnBloc(() => new Fetched(fetchBrandCategories))
  const { status, answer } = useBloc(brands)
  const known = useBloc(categories, { select: ({ answer }) => (answer?.ok ? answer.value : undefined) })
  useEffect(() => {
    if (isHome) void categories.load()
  }, [isHome, categories])

  async function refresh() {
    if (isHome) void categories.load()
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
        {isHome && <CategoryBar categories={known} />}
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
