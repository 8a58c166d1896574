import { ExpandableList } from '@/common/ui/kit/expandable-list'
import type { SourcingInfoProduct } from '../cart/client-sourcing-info'

interface ComboProductsProps {
  title: string
  titleIcon?: string
  products: readonly SourcingInfoProduct[]
  /** Where the arrow stands that points up to the product: that far from the left, or in the middle. */
  arrow?: number | 'middle'
  isExpanded?: boolean
  isDisabled?: boolean
}

/** What a combo consists of, folded away until the buyer wants to see it. Nothing for other products. */
export const ComboProducts = ({
  title,
  titleIcon,
  products,
  arrow = 16,
  isExpanded = false,
  isDisabled = false,
}: ComboProductsProps) =>
  products.length > 0 && (
    <ExpandableList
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
