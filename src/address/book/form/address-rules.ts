import { removeAccents } from '@/platform/format/search-text'

/* What is wrong with the fields of an address, in words for the buyer; nothing when they are right. */

export function nameError(name: string): string | undefined {
  if (name === '') return 'Vui lòng nhập tên người nhận.'
  // Some keyboards send a letter and its marks apart.
  const whole = name.normalize()
  const isPlain = whole.length <= 50 && /^[a-zA-Z0-9 ]+$/.test(removeAccents(whole))
  return isPlain ? undefined : 'Vui lòng nhập dưới 50 ký tự và không sử dụng ký tự đặc biệt.'
}

export function phoneError(phone: string): string | undefined {
  if (phone === '') return 'Vui lòng nhập số điện thoại.'
  return /^0\d{9}$/.test(phone) ? undefined : 'Vui lòng nhập đúng định dạng số điện thoại.'
}

export function streetError(street: string): string | undefined {
  const { length } = street.trim()
  if (length === 0) return 'Vui lòng nhập địa chỉ'
  return length < 5 || length > 250 ? 'Địa chỉ cần có 5 đến 250 ký tự' : undefined
}
