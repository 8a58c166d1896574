/*
 * Lists what a pack contains, one article for each entry, with the pack price set against the
 * retail price where they differ by a promotion. The key is the place in the list, because the
 * same product may stand there twice.
 */
import { promotionPercentIntValue } from '@/grocery/product/product-display'
import type { ProductEntity } from '@/grocery/product/product-entity'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { formatCurrencyD } from '@/platform/format/money'

/** What is in the pack. */
export const WidgetEconomyPackProductList = ({ products }: { products: readonly ProductEntity[] }) => (
  <section className="py-16">
    <h2 className="px-16 text-16 leading-22 font-bold">Sản phẩm của gói</h2>
    <ul className="divide-y divide-line px-16">
      {products.map((product, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a pack may hold a product twice
        <li key={place}>
          <WidgetEconomyPackProductItem product={product} />
        </li>
      ))}
    </ul>
  </section>
)

const WidgetEconomyPackProductItem = ({ product }: { product: ProductEntity }) => {
  const { image, name, price, finalPrice, quantityInCart } = product
  // With promotionPercentIntValue at 0 the retail row is left out and only the pack price and the
  // quantity remain; at 15 the retail price comes first, struck through. Both amounts go through
  // formatCurrencyD, so they read alike.
  return (
    <article className="flex gap-12 py-12">
      <OGImage url={image} width={120} height={120} fit="contain" className="shrink-0 rounded-8" />
      <div className="min-w-0 grow">
        <h3 className="line-clamp-2 leading-20">{name}</h3>
        <dl className="mt-8 flex flex-col gap-4 *:flex *:justify-between *:gap-8">
          {promotionPercentIntValue(product) > 0 && (
            <div className="text-muted">
              <dt>Mua lẻ</dt>
              <dd className="line-through">{formatCurrencyD(price)}</dd>
            </div>
          )}
          <div>
            <dt>Mua theo gói</dt>
            <dd className="font-bold text-brand">{formatCurrencyD(finalPrice)}</dd>
          </div>
          <div>
            <dt>Số lượng</dt>
            <dd>x{quantityInCart}</dd>
          </div>
        </dl>
      </div>
    </article>
  )
}
