import { TextField } from '@/common/ui/input/text-field'
import { Icon } from '@/common/ui/media/icon'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { type Option, type OptionSheetProps, showOptions } from './show-options'

interface SelectFieldProps extends Omit<OptionSheetProps, 'title' | 'chosen'> {
  label: string
  hint: string
  chosen: Option | undefined
  onChoose: (option: Option) => void
  /** The sheet's, if it isn't the field's own label. */
  sheetTitle?: string
  error?: string | undefined
  /** Does something else than showing the options: they may have to be loaded first. */
  onTap?: (() => void) | undefined
  className?: string
}

/** A field whose value is one of some options, which a sheet shows. */
export function SelectField({
  label,
  hint,
  chosen,
  onChoose,
  sheetTitle = label.replace(' (*)', ''),
  error,
  onTap,
  className,
  ...sheet
}: SelectFieldProps) {
  const choose = async () => {
    hideKeyboard()
    const option = await showOptions({ ...sheet, title: sheetTitle, chosen: chosen?.key })
    if (option) onChoose(option)
  }
  return (
    <OpeningField
      label={label}
      hint={hint}
      text={chosen?.text}
      error={error}
      className={className}
      onTap={onTap ?? (() => void choose())}
    />
  )
}

interface OpeningFieldProps {
  label: string
  hint: string
  text: string | undefined
  error?: string | undefined
  onTap: () => void
  className?: string | undefined
}

/** A field whose value is chosen elsewhere: a tap leads there. */
export const OpeningField = ({ label, hint, text = '', error, onTap, className = '' }: OpeningFieldProps) => (
  <TextField
    label={label}
    placeholder={hint}
    value={text}
    readOnly
    error={error}
    className={className}
    onClick={onTap}
    after={<Icon name="chevronDown" className="pointer-events-none size-20 text-muted" />}
  />
)
