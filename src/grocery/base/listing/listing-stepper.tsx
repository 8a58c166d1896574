import { Stepper } from '@/common/ui/input/stepper'

interface ListingStepperProps {
  quantity: number
  /** The product can't be bought from here: the button stands there and does nothing. */
  isDisabled?: boolean
  onStep: (isIncrease: boolean) => void
}

/**
 * How many units of a product are in the cart: a plus alone before the first one. It shows what it is given; what a tap
 * does, `changeQuantity` knows.
 */
export const ListingStepper = ({ quantity, ...stepper }: ListingStepperProps) => (
  <div className="relative shrink-0 pt-4 pr-12 pb-8">
    <Stepper {...stepper} value={quantity} size={28} addLabel="Thêm vào giỏ" testIds={stepperIds} />
  </div>
)

const stepperIds = { minus: 'decrease_quantity_label', plus: 'increase_quantity_label' }
