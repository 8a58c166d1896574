import { useState } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { router } from '@/platform/navigation/router'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { ProductCardGallery } from '../base/product-card/product-card-gallery'
import { PagedGrid } from '../base/ui/paged-grid'
import { type Campaign, type CampaignProduct, fetchCampaignProducts } from './campaign-api'
import { Choices } from './choices'

/** One sale: its banner, its tabs, and the products of the chosen one. */
export function CampaignView({ campaign: { id, name, banner, tabs } }: { campaign: Campaign }) {
  const [tab, setTab] = useState(0)
  const products = useOwnBloc(
    () =>
      new PagedList({
        fetch: (page, slot: string) => fetchCampaignProducts(id, slot, page),
        itemsOf: ({ products }) => products,
        hasMore: ({ hasMore }) => hasMore,
        idOf: (product) => product.id,
        filter: tabs[0]?.place.slotId ?? '',
      }),
  )
  const choose = (place: number) => {
    setTab(place)
    void products.load(tabs[place]?.place.slotId ?? '')
  }
  const { picture, width, height } = banner
  return (
    <>
      {picture && (
        <div style={width && height ? { aspectRatio: width / height } : {}}>
          <ImageEx url={picture} alt={name} className="size-full" />
        </div>
      )}
      <Choices label="Nhóm sản phẩm" names={tabs.map(({ name }) => name)} chosen={tab} onChoose={choose} />
      <div className="p-8 text-ink">
        <PagedGrid list={products} empty={<p className="p-40 text-center text-14">Chưa có sản phẩm nào.</p>}>
          {(product) => <ProductButton product={product} />}
        </PagedGrid>
      </div>
    </>
  )
}

const ProductButton = ({ product }: { product: CampaignProduct }) => (
  <button
    type="button"
    className="block size-full text-left"
    onClick={() => router.showDelay(product.urlKey)}
  >
    <ProductCardGallery
      layout={{ hasPriceOld: true, hasMinorInfo: true }}
      data={{
        image: product.image,
        name: product.name,
        price: formatCurrencyD(product.price),
        finalPrice: formatCurrencyD(product.finalPrice),
        percent: product.promotionPercent,
        minorInfo: product.region,
        badgeImage: product.shopTypeIcon || undefined,
        hasVideo: product.hasVideo,
        outOfStock: product.quantity > 0 && product.remain <= 0,
      }}
    />
  </button>
)
