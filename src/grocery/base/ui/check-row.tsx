import { CustomCheckBox } from '@/common/ui/input/custom-check-box'

interface CheckRowProps {
  label: string
  value: boolean
  /** Without it the box can't be changed. */
  onChanged?: ((value: boolean) => void) | undefined
}

/** A box with its text; a tap on either changes it. */
export const CheckRow = ({ label, value, onChanged }: CheckRowProps) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: the box is in it
  <label className="flex items-center gap-8 text-body">
    <CustomCheckBox
      label={label}
      value={value}
      checkedColor={onChanged ? 'var(--color-brand)' : '#fbcbcb'}
      onChanged={onChanged}
    />
    {label}
  </label>
)
