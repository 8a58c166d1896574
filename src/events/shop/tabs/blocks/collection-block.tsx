/*
 * Shows the first products of a collection in one of four looks, chosen by the block's type and
 * its `look`. Loading, the sketch and folding away are left to `BlockItems`, which calls back with
 * the products once there are some. The titles of rows and highlights open the page of the whole
 * collection, built from the block's own data; the best sellers' grid opens the block's link
 * instead, and the podium's title leads nowhere.
 */
import { useProvided } from '@/platform/state/provide'
import { openPage } from '../../../base/event-pages'
import { openProduct } from '../../base/open-product'
import { Shop } from '../../base/shop'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { Collection, fetchShopProducts, type ShopProduct } from '../../base/shop-products'
import { ProductCell } from '../products/product-cell'
import { CollectionSketch, HighlightSketch } from '../sketches'
import { BestSeller } from './best-seller'
import { BlockItems } from './block-items'
import { BlockTitle } from './block-title'
import { Podium } from './podium'
import { SlideCard } from './slide-card'
import { Strip } from './strip'

type CollectionBlockData = ShopBlockOf<'product_collection' | 'top_products'>

/** The first products of a collection: in a row or a grid, and the best sellers on a podium. */
export function CollectionBlock({ block }: { block: CollectionBlockData }) {
  // Also picks the sketch, so that what stands there while loading resembles what follows. The
  // row's sketch takes 400 ms to fold away, the other 300.
  const isRow = block.look === 'horizontal_product_slide'
  // `top_products` becomes a podium as a row and a grid of best sellers otherwise;
  // `product_collection` becomes a row or highlights. The podium gets the raw title because it has
  // its own fallback.
  const shown = (products: readonly ShopProduct[]) => {
    const look = { block, products }
    if (block.type === 'top_products')
      return isRow ? <Podium title={block.title} products={products} /> : <BestSellers {...look} />
    return isRow ? <Row {...look} /> : <Highlights {...look} />
  }
  return (
    <BlockItems
      source={block}
      fetch={fetchShopProducts}
      sketch={isRow ? <CollectionSketch /> : <HighlightSketch />}
      foldsIn={isRow ? 400 : 300}
    >
      {shown}
    </BlockItems>
  )
}

interface LookProps {
  block: CollectionBlockData
  products: readonly ShopProduct[]
}

/**
 * Shows at most 20 products in a strip. A product without an id is keyed by its place.
 */
function Row({ block, products }: LookProps) {
  const title = block.title || 'Bộ sưu tập'
  return (
    <section aria-label={title} className="mb-8 bg-white pb-16">
      <CollectionTitle block={block}>{title}</CollectionTitle>
      <Strip>
        {products.slice(0, 20).map((product, place) => (
          <li key={product.id || place} className="w-132 shrink-0">
            <SlideCard product={product} />
          </li>
        ))}
      </Strip>
    </section>
  )
}

/**
 * Shows at most 6 products, two beside each other. The title brings its own padding of 16, so the
 * negative margin around it cancels the section's, or it would be indented twice.
 */
function Highlights({ block, products }: LookProps) {
  const title = block.title || 'Sản phẩm nổi bật'
  return (
    <section aria-label={title} className={`${redGround} px-16`}>
      <div className="-mx-16">
        <CollectionTitle block={block}>{title}</CollectionTitle>
      </div>
      <ul className="grid grid-cols-2 gap-8">
        {products.slice(0, 6).map((product, place) => (
          <li key={product.id || place} className="min-w-0">
            <ProductCell product={product} showsStock />
          </li>
        ))}
      </ul>
    </section>
  )
}

/**
 * An empty link spreads nothing, so the title gets no `onTap` and stays a plain line instead of a
 * button.
 */
function BestSellers({ block, products }: LookProps) {
  const title = block.title || 'Sản phẩm nổi bật'
  return (
    <section aria-label={title} className={redGround}>
      <BlockTitle {...(block.listingLink && { onTap: () => openProduct(block.listingLink) })}>
        {title}
      </BlockTitle>
      <ul className="grid grid-cols-2 gap-8 px-16">
        {products.slice(0, 6).map((product, place) => (
          <li key={product.id || place} className="min-w-0">
            <BestSeller product={product} />
          </li>
        ))}
      </ul>
    </section>
  )
}

/** Leads to all products of the collection. */
function CollectionTitle({ block, children }: { block: CollectionBlockData; children: string }) {
  const shop = useProvided(Shop)
  const { id, name, listingLink, url, query } = block
  // A collection without a name takes the title on screen, which already has its fallback: a row
  // with neither opens as 'Bộ sưu tập'.
  const collection = Collection.make({ id, name: name || children, listingLink, url, query })
  return <BlockTitle onTap={() => void openPage('shopProducts', { shop, collection })}>{children}</BlockTitle>
}

/**
 * Shared by both grids. It may stand below them, since they read it when they render, after the
 * module has run.
 */
const redGround = 'my-8 bg-linear-to-b from-white from-7% to-brand pb-16'
