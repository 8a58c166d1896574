import type { SourcingInfoProductEntity } from '@/grocery/cart/client-sourcing-info-entity'
import { OGExpandableList } from '@/grocery/shared/kit/og-expandable-list'

interface WidgetComboProductsProps {
  title: string
  products: readonly SourcingInfoProductEntity[]
}

/** What a combo consists of, closed at first. */
export const WidgetComboProducts = ({ title, products }: WidgetComboProductsProps) => (
  <OGExpandableList
    isExpanded={false}
    arrow={{ side: 'left', offset: 16 }}
    title={title}
    items={products.map(({ productName, price, originPrice, quantity, labels }) => ({
      name: productName,
      price,
      originalPrice: originPrice,
      quantityText: quantity ? `x${quantity}` : '',
      badges: labels,
      isDisabled: false,
    }))}
  />
)
