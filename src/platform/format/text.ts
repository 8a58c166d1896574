import { isNotEmpty } from './empty'

export function capitalize(text: string): string
export function capitalize(text?: string | null): string | null | undefined
export function capitalize(text?: string | null) {
  return isNotEmpty(text) ? text.charAt(0).toUpperCase() + text.slice(1) : text
}

/** Whether a word of an address can name a page: one or two characters mustn't hold a sign. */
export function isValid(text: string): boolean {
  return text.length > 2 || (text !== '' && !/[!@#$%^&*()\-_=+\\|?><.:/,"]/.test(text))
}

/** Keeps ASCII letters, digits, "_" and white space; letters with marks go too. */
export function removeSpecialCharacter(text: string): string {
  return text.replace(/[^\w\s]+/g, '')
}

/** A phone number as contacts hold it, "+84 90 123 4567", in the form that servers take: "0901234567". */
export function filterPhone(text: string): string {
  return removeSpecialCharacter(text).replace(/\s+/g, '').replace(/^84/, '0')
}
