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
export function ListingStepper({ quantity, isDisabled = false, onStep }: ListingStepperProps) {
  const isAddOnly = isDisabled || quantity === 0
  return (
    <div className="relative flex shrink-0 items-center gap-4 pt-4 pr-12 pb-8">
      {!isAddOnly && (
        <>
          <button
            type="button"
            aria-label="Bớt"
            data-testid="decrease_quantity_label"
            onClick={() => onStep(false)}
            className={`bg-line text-body ${button}`}
          >
            <Sign path="M3.5 8h9" />
          </button>
          <output
            aria-label="Số lượng"
            className="flex h-28 w-32 items-center justify-center rounded-4 border border-line-strong bg-white text-12 font-bold text-body"
          >
            {quantity}
          </output>
        </>
      )}
      {/* One element before and after the first unit: quick taps go on where they began. */}
      <button
        type="button"
        aria-label={isAddOnly ? 'Thêm vào giỏ' : 'Thêm'}
        data-testid="increase_quantity_label"
        disabled={isDisabled}
        onClick={() => onStep(true)}
        className={`${isDisabled ? 'bg-surface text-faint' : isAddOnly ? 'bg-[#3aaa35] text-white' : 'bg-line text-body'} ${button}`}
      >
        <Sign path={isAddOnly ? circledPlus : 'M3.5 8h9M8 3.5v9'} />
      </button>
    </div>
  )
}

/** Larger to the finger than to the eye. */
const button =
  'relative flex size-28 items-center justify-center rounded-4 transition-transform duration-100 after:absolute after:-inset-x-4 after:-inset-y-8 enabled:active:scale-90'

const circledPlus = 'M8 1.5a6.5 6.5 0 1 1 0 13a6.5 6.5 0 0 1 0-13M5 8h6M8 5v6'

const Sign = ({ path }: { path: string }) => (
  <svg viewBox="0 0 16 16" className="size-16" aria-hidden="true">
    <path d={path} fill="none" stroke="currentColor" strokeWidth="1.5" strokeLinecap="round" />
  </svg>
)
