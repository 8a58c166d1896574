import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Whether an amount needs the buyer's identity verified first, and on which page that is done. */
export const KYCMessage = record({
  errorCode: strict.int('ErrorCode'),
  errorDescription: strict.text('ErrorDescription'),
  redirectUrl: strict.text('RedirectUrl'),
})
export type KYCMessage = Of<typeof KYCMessage>
