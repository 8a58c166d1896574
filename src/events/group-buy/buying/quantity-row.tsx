import { Stepper } from '@/common/ui/input/stepper'

interface QuantityRowProps {
  quantity: number
  limit: number
  onChoose: (quantity: number) => void
  isDisabled?: boolean
}

export const QuantityRow = ({ quantity, limit, onChoose, isDisabled = false }: QuantityRowProps) => (
  <div className="flex items-center justify-between gap-12">
    <span>Chọn số lượng sản phẩm</span>
    <Stepper
      value={quantity}
      min={1}
      max={limit}
      isCapped
      isDisabled={isDisabled}
      onStep={(isIncrease) => onChoose(quantity + (isIncrease ? 1 : -1))}
      onType={onChoose}
    />
  </div>
)
