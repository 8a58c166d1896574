import { isEmpty, isNotEmpty } from '@/platform/format/empty'
import { builtInPhonePrefixes } from './phone-prefixes'

/** Whether a field's text is acceptable; a blank one is only where it says so. */
export type Validator = (text: string | null | undefined) => boolean

/** A domain without a dot will do. */
export const emailValidator: Validator = (text) => isNotEmpty(text) && email.test(text)

/** The number of an identity card, by its length alone: 9 signs on the old ones, 12 on the new. */
export const idValidator: Validator = (text) => isNotEmpty(text) && (text.length === 9 || text.length === 12)

/** Names as tickets print them: plain letters, without Vietnamese marks. */
export const nameValidator: Validator = (text) => isNotEmpty(text) && /^[a-zA-Z ]+$/.test(text)

export const optionalValidator: Validator = () => true

/**
 * A mobile number whose start belongs to an operator. The prefixes come from the payment configuration; while there
 * are none, the known ones do.
 */
export function phoneValidator(prefixes?: ReadonlyMap<string, string>): Validator {
  const known = prefixes?.size ? prefixes : builtInPhonePrefixes
  return (text) => {
    if (isEmpty(text) || !/^\d+$/.test(text)) return false
    // Numbers from before 2018 have a digit more.
    const isOld = text.startsWith('01')
    return text.length === (isOld ? 11 : 10) && known.has(text.slice(0, isOld ? 4 : 3))
  }
}

const email =
  /^[a-zA-Z0-9.!#$%&'*+/=?^_`{|}~-]+@[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?(?:\.[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?)*$/
