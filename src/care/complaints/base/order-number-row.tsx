import { careApp } from '../../base/care-app'
import { careLinks, showLink } from '../../base/care-links'
import { CopyableText } from '../../base/ui/copyable-text'
import { FactRow } from '../../base/ui/fact-row'

interface OrderNumberRowProps {
  number: string
  label?: string
  isGrocery: boolean
}

/** An order's number. Buyers open the order by it. */
export const OrderNumberRow = ({ number, label = 'Mã đơn hàng', isGrocery }: OrderNumberRowProps) => (
  <FactRow label={label}>
    {number && (
      <CopyableText
        text={number}
        onTap={
          careApp === 'buyer'
            ? () => void showLink(careLinks[isGrocery ? 'groceryOrder' : 'shopOrder'](number))
            : undefined
        }
      />
    )}
  </FactRow>
)
