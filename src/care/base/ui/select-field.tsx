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
    <TextField
      label={label}
      placeholder={hint}
      value={chosen?.text ?? ''}
      readOnly
      error={error}
      className={className ?? ''}
      onClick={onTap ?? (() => void choose())}
      after={<Icon name="chevronDown" className="pointer-events-none size-20 text-muted" />}
    />
  )
}
