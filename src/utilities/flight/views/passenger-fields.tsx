import { TextField, type TextFieldProps } from '@/common/ui/input/text-field'
import { Icon } from '@/common/ui/media/icon'
import { removeAccents } from '@/platform/format/search-text'

/*
 * The fields of passengers and contacts. Names are written as passports have them: capitals without marks.
 */

type FieldProps = Omit<TextFieldProps, 'format' | 'type' | 'inputMode' | 'autoCapitalize'>

export const FamilyNameField = ({ label = 'Họ (Ví dụ: NGUYEN)', ...props }: FieldProps) => (
  <TextField {...props} label={label} format={familyName} autoCapitalize="characters" />
)

/** The form in which a booking takes family names. */
export const familyName = (text: string) => capitals(text).replace(/[^A-Z]/g, '')

/** Middle and given names. */
export const GivenNamesField = ({ label = 'Tên đệm & tên (Ví dụ: VAN A)', ...props }: FieldProps) => (
  <TextField {...props} label={label} format={givenNames} autoCapitalize="characters" />
)

/** The form in which a booking takes given names; a blank may stand at the end while more is typed. */
export const givenNames = (text: string) =>
  capitals(text)
    .replace(/[^A-Z\s]/g, '')
    .replace(/^\s+/, '')
    .replace(/\s+/g, ' ')

interface DocumentNumberProps extends Omit<FieldProps, 'maxLength'> {
  length: number
  /** Identity cards have only digits. */
  isCard: boolean
}

export const DocumentNumberField = ({ length, isCard, ...props }: DocumentNumberProps) => (
  <TextField
    {...props}
    label="Số"
    inputMode={isCard ? 'numeric' : 'text'}
    format={(text) =>
      capitals(text)
        .replace(isCard ? /\D/g : /[^A-Z\d]/g, '')
        .slice(0, length)
    }
  />
)

export const PassengerEmailField = ({ label = 'Email (Ví dụ: vana@email.com)', ...props }: FieldProps) => (
  <TextField {...props} label={label} type="email" />
)

export const PassengerPhoneField = ({
  label = 'Số điện thoại (Ví dụ: 0901234567)',
  ...props
}: FieldProps) => (
  <TextField {...props} label={label} type="tel" format={(text) => text.replace(/\D/g, '').slice(0, 10)} />
)

interface DayFieldProps extends Omit<FieldProps, 'onClick' | 'readOnly' | 'onChange'> {
  /** Lets the buyer pick the day. */
  onPick: () => void
}

export const DayField = ({ label = 'Ngày sinh (Ví dụ: 24/12/2018)', onPick, ...props }: DayFieldProps) => (
  <TextField
    {...props}
    label={label}
    readOnly
    onClick={onPick}
    after={<Icon name="chevronDown" className="size-20 text-utility-muted" />}
  />
)

const capitals = (text: string) => removeAccents(text).toUpperCase()
