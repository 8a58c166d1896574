/*
 * Shows either one wide button that adds the first unit or minus, count and plus. Both forms send
 * their taps through the same step function, and the count is redrawn from the detail once the
 * page's bloc has taken up the change.
 */
import { Icon, type IconName } from '@/common/ui/media/icon'
import { useOverLimitPromoDialog } from '@/grocery/base/dialogs/use-over-limit-promo-dialog'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { changeDetailQuantity } from '../change-detail-quantity'
import type { PDBloc } from '../pd-bloc'

interface DetailStepperProps {
  page: PDBloc
  detail: ProductDetail
  /** Nothing else stands in the row, so that this is the way on. */
  isAlone: boolean
}

/** Puts the product into the cart, and then says how many units of it are there. */
export function DetailStepper({ page, detail, isAlone }: DetailStepperProps) {
  const { quantityInCart, disableAddCart, warningInfo } = detail
  const onOverLimit = useOverLimitPromoDialog()
  // Not awaited, so the buttons stay free during a change.
  const step = (isIncrease: boolean) => void changeDetailQuantity(page, { isIncrease, onOverLimit })

  // A product that can't be added gets the single button even with units in the cart, so its
  // stepper gives way to a disabled button.
  if (quantityInCart === 0 || disableAddCart) {
    // At zero units any warning bars the button except preOrderOutOfStock: notHaveStation disables
    // it, no warning leaves it open. With units in the cart a warning alone doesn't lead here, so
    // the stepper remains.
    const isBarred = disableAddCart || (!!warningInfo && warningInfo.type !== 'preOrderOutOfStock')
    // Being barred comes first, so isAlone matters only for a button that works: filled when it
    // stands alone, tinted beside the cart and payment.
    const look = isBarred
      ? 'bg-surface text-faint'
      : isAlone
        ? 'bg-brand text-white active:bg-primary-dark'
        : 'border border-brand bg-brand-tint text-brand active:brightness-96'
    // Shares its test id with the plus button below, so a test finds the way to add in either
    // form. Of the reasons for being barred, only outOfStock changes the words.
    return (
      <button
        type="button"
        data-testid="increase_quantity_label"
        disabled={isBarred}
        onClick={() => step(true)}
        className={`h-48 min-w-0 flex-1 rounded-4 font-bold ${look}`}
      >
        {warningInfo?.type === 'outOfStock' ? 'Hết hàng' : 'Thêm vào giỏ'}
      </button>
    )
  }
  return (
    <div className="flex flex-1 items-center justify-center gap-8 max-[300px]:gap-0">
      <StepButton name="Bớt" icon="minus" testId="decrease_quantity_label" onTap={() => step(false)} />
      <output
        aria-label="Số lượng"
        className="min-w-40 text-center max-[300px]:min-w-24 text-18 font-bold tabular-nums"
      >
        {quantityInCart}
      </output>
      <StepButton name="Thêm" icon="plus" testId="increase_quantity_label" onTap={() => step(true)} />
    </div>
  )
}

interface StepButtonProps {
  name: string
  icon: IconName
  testId: string
  onTap: () => void
}

const StepButton = ({ name, icon, testId, onTap }: StepButtonProps) => (
  <button
    type="button"
    aria-label={name}
    data-testid={testId}
    onClick={onTap}
    className="flex size-44 max-[300px]:w-36 items-center justify-center rounded-4 bg-line text-body active:brightness-92"
  >
    <Icon name={icon} className="size-20" />
  </button>
)
