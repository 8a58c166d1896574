import type { Field } from '@/platform/json/record'
import { type CareApp, careApp } from '../../base/care-app'

type Fields = Readonly<Record<string, Field<unknown>>>

/**
 * Members under the keys that the claim service has for this app: what is declared as "claimNo" is "ClaimNo" for the
 * buyers' app. Members whose key is the same everywhere stand beside them:
 *
 *     record({ ...claimFields({ number: text('claimNo') }), isConfirmable: bool('showConfirm') })
 */
export const claimFields = <F extends Fields>(fields: F, app: CareApp = careApp): F =>
  Object.fromEntries(
    Object.entries(fields).map(([name, field]) => [name, { ...field, key: keys[app](field.key ?? name) }]),
  ) as F

const keys: Record<CareApp, (key: string) => string> = {
  buyer: (key) => key.charAt(0).toUpperCase() + key.slice(1),
  station: (key) => key,
}
