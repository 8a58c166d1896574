/*
 * Checks single texts of a passenger form, answering undefined for a text that passes and `wrong`
 * otherwise, as a field's `validate` expects.
 */
import { getLocalConfig, phonePrefixesOf } from '@/common/payment/config-api'
import { emailValidator, phoneValidator } from '@/common/ui/input/validators'
import { isEmpty } from '@/platform/format/empty'

/* What is wrong with the texts about a passenger. */

export const wrong = 'Không hợp lệ'

export const missing = (text: string) => (isEmpty(text) ? wrong : undefined)

/**
 * The prefixes are looked up at each call, not once at import.
 */
export const phoneFault = (text: string) =>
  phoneValidator(phonePrefixesOf(getLocalConfig()))(text) ? undefined : wrong

export const emailFault = (text: string) => (emailValidator(text) ? undefined : wrong)
