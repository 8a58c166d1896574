/*
 * Lists the products of a pack with their picture, pack price and quantity. Rows are keyed by
 * their place, since an id could occur twice; that suits rows which keep no state of their own, as
 * here.
 */
import { promotionPercentIntValue } from '@/grocery/base/goods/product-display'
import type { ProductEntity } from '@/grocery/base/goods/product-entity'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { formatCurrencyD } from '@/platform/format/money'

/** What is in the pack. */
export const EconomyPackProductList = ({ products }: { products: readonly ProductEntity[] }) => (
  <section className="py-16">
    <h2 className="px-16 text-16 leading-22 font-bold">Sản phẩm của gói</h2>
    <ul className="divide-y divide-line px-16">
      {products.map((product, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a pack may hold a product twice
        <li key={place}>
          <EconomyPackProductItem product={product} />
        </li>
      ))}
    </ul>
  </section>
)

const EconomyPackProductItem = ({ product }: { product: ProductEntity }) => {
  const { image, name, price, finalPrice, quantityInCart } = product
  // The struck-through retail price shows only when promotionPercentIntValue is above 0. A product
  // at 0 gets two rows, pack price and quantity; one at 20 gets three. The percentage itself is
  // never printed, it only decides whether the comparison is worth showing.
  return (
    <article className="flex gap-12 py-12">
      <GroceryPicture url={image} width={120} height={120} fit="contain" className="shrink-0 rounded-8" />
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
