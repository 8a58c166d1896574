import type { SourcingInfoProductEntity } from '@/grocery/cart/client-sourcing-info-entity'
import { OGExpandableList } from './og-expandable-list'

interface WidgetComboProductsProps {
  title: string
  titleIcon?: string
  products: readonly SourcingInfoProductEntity[]
  /** Where the arrow stands that points up to the product: that far from the left, or in the middle. */
  arrow?: number | 'middle'
  isExpanded?: boolean
  isDisabled?: boolean
}

/** What a combo consists of, folded away until the buyer wants to see it. Nothing for other products. */
export const WidgetComboProducts = ({
  title,
  titleIcon,
  products,
  arrow = 16,
  isExpanded = false,
  isDisabled = false,
}: WidgetComboProductsProps) =>
  products.length > 0 && (
    <OGExpandableList
      isExpanded={isExpanded}
      arrow={arrow === 'middle' ? arrow : { side: 'left', offset: arrow }}
      title={title}
      iconUrl={titleIcon}
      items={products.map(({ productName, price, originPrice, quantity, labels }) => ({
        name: productName,
        price,
        originalPrice: originPrice,
        quantityText: quantity ? `x${quantity}` : '',
        badges: labels,
        isDisabled,
      }))}
    />
  )
