/*
 * Renders the text fields for a person's name, document number, phone and email. They hold no
 * state: values come from `person`, changes leave through `onType`, and the checks come from the
 * text rules.
 */
import { TextField } from '@/common/ui/input/text-field'
import type { TrainContact } from '../train-order'
import { emailFault, idNumberFault, nameFault, phoneFault } from './text-rules'

interface PersonFieldsProps {
  /**
   * A whole `TrainPassenger` fits as well, as the passenger card shows.
   */
  person: TrainContact
  /**
   * Gets only the text that changed, such as `{ phone }`, so the receiver has to merge it;
   * replacing the person would lose the other texts.
   */
  onType: (texts: Partial<TrainContact>) => void
}

/* What passengers and those who book are asked for alike. */

export const NameField = ({ person, onType }: PersonFieldsProps) => (
  <TextField
    label="Họ và Tên (Ví dụ: NGUYEN VAN A)"
    value={person.name}
    onChange={(name) => onType({ name })}
    autoCapitalize="words"
    validate={nameFault}
  />
)

export const IdNumberField = ({ person, onType }: PersonFieldsProps) => (
  <TextField
    label="Số CMND/Thẻ căn cước/Hộ chiếu/GPLX"
    value={person.idNumber}
    onChange={(idNumber) => onType({ idNumber })}
    validate={idNumberFault}
  />
)

export const ReachFields = ({ person, onType }: PersonFieldsProps) => (
  <>
    <TextField
      label="Số điện thoại (Ví dụ: 0901234567)"
      value={person.phone}
      onChange={(phone) => onType({ phone })}
      type="tel"
      validate={phoneFault}
    />
    <TextField
      label="Email (Ví dụ: nguyenvana@email.example)"
      value={person.email}
      onChange={(email) => onType({ email })}
      type="email"
      validate={emailFault}
    />
  </>
)
