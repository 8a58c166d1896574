import { Field, FixedField } from '../../base/kit/field'
import { walletSession } from '../../base/session/wallet-session'
import { faultInIdentity, identityLength, knownIdentity } from './identity'

interface IdentityFieldProps {
  value: string
  onChange: (value: string) => void
}

/** The number of the holder's identity card or passport. The one that the wallet knows can't be changed. */
export const IdentityField = ({ value, onChange }: IdentityFieldProps) =>
  knownIdentity(walletSession.state) ? (
    <FixedField title={title} value={value} />
  ) : (
    <Field
      title={title}
      value={value}
      onChange={(text) => onChange(text.slice(0, identityLength(text)))}
      validate={faultInIdentity}
    />
  )

const title = 'Số CMND/Hộ chiếu'
