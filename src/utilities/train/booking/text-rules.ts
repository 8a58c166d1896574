/*
 * Checks single texts of the form: each function returns the message to show, or undefined when
 * the text will do. Emptiness is tested first, so a missing text gets its own message.
 */
import { getLocalConfig, phonePrefixesOf } from '@/common/payment/config-api'
import { emailValidator, phoneValidator } from '@/common/ui/input/validators'
import { isEmpty } from '@/platform/format/empty'

/* What is wrong with the texts about a passenger, or about who books. */

export const nameFault = (text: string) => (isEmpty(text) ? 'Bạn phải nhập tên hành khách' : undefined)

export const idNumberFault = (text: string) =>
  isEmpty(text) ? 'Bạn phải nhập thông tin số CMND/Thẻ căn cước/Hộ chiếu/GPLX' : undefined

/**
 * Needs no check of the format, as the passenger card's field is read-only and filled from the
 * date picker.
 */
export const birthdayFault = (text: string) =>
  isEmpty(text) ? 'Bạn phải nhập thông tin ngày sinh' : undefined

export function phoneFault(text: string): string | undefined {
  if (isEmpty(text)) return 'Bạn phải nhập thông tin Số điện thoại'
  // The prefixes are looked up at each check, not once at import.
  return phoneValidator(phonePrefixesOf(getLocalConfig()))(text) ? undefined : 'Số điện thoại không hợp lệ'
}

export function emailFault(text: string): string | undefined {
  if (isEmpty(text)) return 'Bạn phải nhập thông tin Email'
  return emailValidator(text) ? undefined : 'Email không hợp lệ'
}
