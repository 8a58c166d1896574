import { openBaseModel } from '@/care/account/account-envelope'
import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { bool, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { serviceAddress } from '../base/services/care-services'

/** The buyer's account has an envelope of its own, and the answer's status counts. */
const accountClient = createClient<Refusal>({
  base: () => serviceAddress('account'),
  headers: () => ({ Authorization: session.user.state?.accessToken || undefined }),
  around: whileBuyerStays,
  open: openBaseModel,
})

export type AccountFailure = HttpFailure | Refusal

const Policy = record({ policy: text() })

const Popup = record({
  title: text(),
  /** HTML. */
  message: text(),
  /** The buyer may go on once they have agreed; without it, they can't. */
  isRequireTick: bool('is_require_tick'),
})
export type Popup = Of<typeof Popup>

/** What came of asking for a code. */
export const CodeRequest = record({
  isLocked: bool('is_disable_otp'),
  /** Goes back with the code. */
  loginToken: text('login_token'),
  errorMessage: text('error_message'),
  popup: one(Popup),
})
export type CodeRequest = Of<typeof CodeRequest>

/** What the last page says. */
export const Outcome = record({
  title: text(),
  /** HTML. */
  message: text(),
  imageUrl: text('image_url'),
  button: one(record({ name: text(), action: text() })),
})
export type Outcome = Of<typeof Outcome>

const CodeCheck = record({
  isRefused: bool('has_error'),
  errorMessage: text('error_message'),
  isLocked: bool('is_disable_otp'),
  ...Outcome.fields,
})
export type CodeCheck = Of<typeof CodeCheck>

export const fetchPolicy = () => accountClient.get('account-delete/policies', { as: Policy })

export const requestCode = (phone: string, isConfirmed = false) =>
  accountClient.post('account-delete/otp', { phone, is_confirm: isConfirmed }, { as: CodeRequest })

interface Code {
  otp: string
  phone: string
  loginToken: string
}

/** Sends the code, or nothing for a buyer without a phone. A right one has the account deleted. */
export const sendCode = ({ otp, phone, loginToken }: Partial<Code> = {}) =>
  accountClient.post(
    'account-delete/otp/validation',
    { otp: otp ?? null, phone: phone ?? null, login_token: loginToken ?? null },
    { as: CodeCheck },
  )
