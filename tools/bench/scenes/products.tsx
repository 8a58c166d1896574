/*
 * Draws the same rows as React alone does, but through the module's scroller and long list, so the
 * two can be compared.
 */
import { LongList } from '@/common/ui/scroll/long-list'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ProductRow, products } from '../product-row'

export default function Products() {
  return (
    <Scroller className="bg-surface">
      <LongList items={products} keyOf={({ id }) => id}>
        {(product) => <ProductRow {...product} />}
      </LongList>
    </Scroller>
  )
}
