import { TextField, type TextFieldProps } from '@/common/ui/input/text-field'

interface LongTextFieldProps extends Omit<TextFieldProps, 'rows'> {
  maxLength: number
}

/** Five lines for what the buyer has to tell, with a count of its letters. */
export const LongTextField = ({ className = '', ...field }: LongTextFieldProps) => (
  <div className={className}>
    <TextField {...field} rows={5} />
    <p className="mt-4 text-right text-12 text-body">
      {field.value.length}/{field.maxLength}
    </p>
  </div>
)
