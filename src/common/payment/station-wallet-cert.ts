import { required } from '@/platform/json/field-kinds'
import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The key with which requests to the station wallet's open interface are encrypted. */
export const StationWalletOpenCertResponse = record({
  rsaPublicKey: required(strict.text()),
  rsaExpire: required(strict.text()),
})
export type StationWalletOpenCertResponse = Of<typeof StationWalletOpenCertResponse>
