import { OGExpandableList } from '@/grocery/shared/kit/og-expandable-list'
import type { ClientSourcingInfoEntity } from '../../client-sourcing-info-entity'

/** What a combo consists of, folded away until the buyer wants to see it. */
export const WidgetComboProducts = ({ title, products }: ClientSourcingInfoEntity) => (
  <>
    <div className="mx-auto h-8 w-16 bg-surface [clip-path:polygon(50%_0,100%_100%,0_100%)]" />
    <OGExpandableList
      isExpanded={false}
      title={title}
      items={products.map(({ productName, price, originPrice, quantity, labels }) => ({
        name: productName,
        price,
        originalPrice: originPrice,
        quantityText: quantity === 0 ? '' : `x${quantity}`,
        badges: labels,
        isDisabled: false,
      }))}
    />
  </>
)
