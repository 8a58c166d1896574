import { TextField } from '@/common/ui/input/text-field'
import { Icon } from '@/common/ui/media/icon'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { type BaseModelBottomSheet, FlexibleBottomDialog } from '../../base/pickers/flexible-bottom-dialog'

interface ChoiceFieldProps {
  label: string
  value: string
  /** Stands above the choices. */
  title: string
  choices: readonly BaseModelBottomSheet[]
  /** The title of the present one; the first if absent. */
  chosen?: string | undefined
  /** The place of one that can't be chosen now. */
  hiddenIndex?: number | undefined
  onChoose: (index: number) => void
  validate?: () => string | undefined
}

/** A field whose text is chosen on a sheet. */
export function ChoiceField({ label, value, validate, title, choices, chosen, ...sheet }: ChoiceFieldProps) {
  const open = () => {
    hideKeyboard()
    void showTopupActionSheet(
      <FlexibleBottomDialog
        title={title}
        items={choices}
        selectedItem={chosen === undefined ? undefined : { title: chosen }}
        hiddenIndex={sheet.hiddenIndex}
        onSelected={sheet.onChoose}
      />,
    )
  }
  return (
    <TextField
      label={label}
      value={value}
      readOnly
      rows="auto"
      onClick={open}
      validate={validate}
      after={<Icon name="chevronDown" className="size-20 shrink-0 text-muted" />}
    />
  )
}
