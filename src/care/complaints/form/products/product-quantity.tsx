import { Stepper } from '@/common/ui/input/stepper'
import type { ClaimProduct } from '../../base/claim-group'
import { askToRemove } from './ask-to-remove'

interface ProductQuantityProps {
  product: ClaimProduct
  /** How many are claimed; 0 while the field is empty. */
  value: number
  onChange: (value: number) => void
  /** Less than one means none, once the buyer has agreed. */
  onRemove?: (() => void) | undefined
  isDisabled?: boolean
}

/** How many of a product are claimed, up to what was received. */
export function ProductQuantity({
  product,
  value,
  onChange,
  onRemove,
  isDisabled = false,
}: ProductQuantityProps) {
  const step = async (isIncrease: boolean) => {
    if (isIncrease || value > 1) return onChange(value + (isIncrease ? 1 : -1))
    if (await askToRemove('product')) onRemove?.()
  }
  return (
    <Stepper
      value={value}
      min={onRemove ? 0 : 1}
      max={product.quantity}
      size={24}
      isDisabled={isDisabled}
      onStep={(isIncrease) => void step(isIncrease)}
      onType={onChange}
    />
  )
}
