import { type ReactNode, useState } from 'react'
import { TextField, type TextFieldProps } from '@/common/ui/input/text-field'
import { Icon } from '@/common/ui/media/icon'

interface PasswordFieldProps
  extends Pick<
    TextFieldProps,
    'value' | 'onChange' | 'format' | 'error' | 'validate' | 'placeholder' | 'inputMode'
  > {
  title: string
  /** A note below the title. */
  description?: ReactNode
  /** For the phone's own safe: whether it is chosen now or was before. */
  isNew?: boolean
  autoFocus?: boolean
}

/** A password, hidden until its eye is tapped. */
export function PasswordField({ title, description, isNew = false, ...field }: PasswordFieldProps) {
  const [isShown, setIsShown] = useState(false)
  return (
    <div className="px-16 pb-12">
      <TextField
        {...field}
        label={title}
        labelClassName="text-14 font-medium"
        type={isShown ? 'text' : 'password'}
        autoCapitalize="none"
        autoComplete={isNew ? 'new-password' : 'current-password'}
        after={
          <button
            type="button"
            aria-label={isShown ? 'Ẩn mật khẩu' : 'Hiện mật khẩu'}
            aria-pressed={isShown}
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => setIsShown(!isShown)}
            className="-m-12 shrink-0 p-12 text-muted"
          >
            <Icon name={isShown ? 'eye' : 'eyeOff'} className="size-20" />
          </button>
        }
      />
      {description && <p className="mt-8 text-12 text-muted">{description}</p>}
    </div>
  )
}

interface PasswordRuleProps {
  text: string
  /** Absent while nothing has been typed. */
  isMet: boolean | undefined
}

/** One thing that a new password must have, and whether it has. */
export const PasswordRule = ({ text, isMet }: PasswordRuleProps) => (
  <li
    className={`flex items-center gap-4 text-12 ${isMet === undefined ? 'text-muted' : isMet ? 'text-success' : 'text-brand'}`}
  >
    <Icon name={isMet === false ? 'close' : 'check'} className="size-14" />
    {text}
    {isMet !== undefined && <span className="sr-only">{isMet ? ': đạt' : ': chưa đạt'}</span>}
  </li>
)
