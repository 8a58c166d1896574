/*
 * Lays out the shop, its products and the note. The model is read here and handed down in parts,
 * while ShopNote reads the state itself.
 */
import { checkout } from '@/checkout/base/checkout-session'
import { Divider } from '@/common/ui/kit/divider'
import { useBloc } from '@/platform/state/use-bloc'
import { ProductLine } from './product-line'
import { ShopName } from './shop-name'
import { ShopNote } from './shop-note'

/** What is ordered from the shop, with what the buyer wants to tell it. */
export function OrderSection() {
  const { model } = useBloc(checkout)
  // Without a model the whole section stays away, the note included.
  if (!model) return null
  // Each line gets the full insurance catalogue and looks up its own entries by code.
  const { products, insurances } = model.products
  return (
    <section className="bg-white pt-16 text-14">
      <h2 className="px-16 font-bold">Thông tin đơn hàng</h2>
      <ShopName {...model.shop} />
      <ul className="divide-y divide-line">
        {products.map((product) => (
          <li key={product.hash || product.id}>
            <ProductLine product={product} catalogue={insurances} />
          </li>
        ))}
      </ul>
      <div className="px-16">
        <Divider />
        <ShopNote />
      </div>
    </section>
  )
}
