import { Icon, type IconName } from '../media/icon'
import { useTyping } from './use-typing'

interface StepperProps {
  value: number
  onStep: (isIncrease: boolean) => void
  /** Lets the number be typed, too: one from 1 to `max`, or 0 while the field is empty. */
  onType?: ((value: number) => void) | undefined
  /** A typed number that doesn't fit becomes the nearest one that does, instead of not being taken. */
  isCapped?: boolean
  /** Where it can't go on, the button is grey. */
  min?: number
  max?: number
  /** The height of its buttons. */
  size?: keyof typeof sizes
  /** With it, a green plus of that name stands alone before the first one. */
  addLabel?: string
  /** It can only be looked at. */
  isDisabled?: boolean
  /** The buttons' names for tests. */
  testIds?: { minus: string; plus: string }
}

/** A number between a minus and a plus. Its owner changes it. */
export function Stepper({
  value,
  onStep,
  onType,
  isCapped = false,
  min = 0,
  max = Infinity,
  size = 32,
  addLabel,
  isDisabled = false,
  testIds,
}: StepperProps) {
  const isAddOnly = addLabel !== undefined && (isDisabled || value === 0)
  const look = sizes[size]
  return (
    <div className="flex shrink-0 items-center gap-4">
      {!isAddOnly && (
        <>
          <StepButton
            icon="minus"
            label="Bớt"
            testId={testIds?.minus}
            isEnabled={!isDisabled && value > min}
            onTap={() => onStep(false)}
            className={`bg-line text-body ${look.button}`}
          />
          {onType ? (
            <NumberField {...{ value, max, isDisabled, isCapped, onType }} />
          ) : (
            <output
              aria-label="Số lượng"
              className={`flex items-center justify-center text-12 font-bold text-body ${look.number}`}
            >
              {value}
            </output>
          )}
        </>
      )}
      {/* One element before and after the first one: quick taps go on where they began. */}
      <StepButton
        icon={isAddOnly ? 'addCircle' : 'plus'}
        label={isAddOnly ? addLabel : 'Thêm'}
        testId={testIds?.plus}
        isEnabled={!isDisabled && value < max}
        onTap={() => onStep(true)}
        className={`${isAddOnly ? 'bg-[#3aaa35] text-white' : 'bg-line text-body'} ${look.button}`}
      />
    </div>
  )
}

interface NumberFieldProps {
  value: number
  max: number
  isDisabled: boolean
  isCapped: boolean
  onType: (value: number) => void
}

function NumberField({ value, max, isDisabled, isCapped, onType }: NumberFieldProps) {
  const shown = value === 0 ? '' : String(value)
  const isFitting = (text: string) => text === '' || (/^[1-9]\d*$/.test(text) && Number(text) <= max)
  const fitted = (text: string) =>
    isCapped && /^\d+$/.test(text) ? String(Math.min(Math.max(Number(text), 1), max)) : shown
  const typing = useTyping({
    value: shown,
    onChange: (text) => onType(Number(text)),
    format: (text) => (isFitting(text) ? text : fitted(text)),
  })
  return (
    <input
      {...typing}
      aria-label="Số lượng"
      inputMode="numeric"
      disabled={isDisabled}
      className="h-24 w-32 rounded-4 border border-line-strong bg-white text-center text-12 font-bold text-body supports-[-webkit-touch-callout:none]:text-16 disabled:bg-line"
    />
  )
}

interface StepButtonProps {
  icon: IconName
  label: string
  testId: string | undefined
  isEnabled: boolean
  onTap: () => void
  className: string
}

/** Larger to the finger than to the eye. */
const StepButton = ({ icon, label, testId, isEnabled, onTap, className }: StepButtonProps) => (
  <button
    type="button"
    aria-label={label}
    data-testid={testId}
    disabled={!isEnabled}
    onClick={onTap}
    className={`relative flex items-center justify-center rounded-4 transition-transform duration-100 after:absolute after:-inset-x-4 after:-inset-y-8 enabled:active:scale-90 disabled:bg-surface disabled:text-faint ${className}`}
  >
    <Icon name={icon} className="size-16" />
  </button>
)

const frame = 'rounded-4 border border-line-strong bg-white px-4'
const sizes = {
  24: { button: 'size-24', number: 'min-w-20' },
  28: { button: 'size-28', number: `h-28 min-w-32 ${frame}` },
  32: { button: 'size-32', number: `h-32 min-w-40 ${frame}` },
}
