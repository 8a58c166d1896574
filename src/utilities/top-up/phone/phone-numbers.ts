/** What the buyer pastes or picks, as the digits of a mobile number: "+84 912-345-678" gives "0912345678". */
export const plainNumber = (text: string): string => text.replaceAll('+84', '0').replace(/\D/g, '')

/** Until 2018 some numbers had eleven digits. Each has a new one since. */
export const isOldNumber = (number: string): boolean => number.startsWith('01')

const wholeLength = (number: string) => (isOldNumber(number) ? 11 : 10)

export const isWhole = (number: string): boolean => number.length === wholeLength(number)

/** No digit that is missing can make it whole. It isn't cut either: that would be somebody else's number. */
export const isTooLong = (number: string): boolean => number.length > wholeLength(number)

/** What the field makes of a text: a whole number takes no further digit. */
export function typedNumber(text: string, before: string): string {
  const number = plainNumber(text)
  const isMore = [...number].some((_, at) => number.slice(0, at) + number.slice(at + 1) === before)
  return isMore && isWhole(before) ? before : number
}

/** The beginning that tells the operator, when there are enough digits. */
export function prefixOf(number: string): string | undefined {
  const length = isOldNumber(number) ? 4 : 3
  return number.length < length ? undefined : number.slice(0, length)
}
