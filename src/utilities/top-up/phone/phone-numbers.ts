/** What the buyer types, pastes or picks, as the digits of a mobile number: "+84 912-345-678" gives "0912345678". */
export function plainNumber(text: string): string {
  const digits = text.replaceAll('+84', '0').replace(/\D/g, '')
  return digits.slice(0, wholeLength(digits))
}

/** Until 2018 some numbers had eleven digits. Each has a new one since. */
export const isOldNumber = (number: string): boolean => number.startsWith('01')

export const wholeLength = (number: string): number => (isOldNumber(number) ? 11 : 10)

/** The beginning that tells the operator, when there are enough digits. */
export function prefixOf(number: string): string | undefined {
  const length = isOldNumber(number) ? 4 : 3
  return number.length < length ? undefined : number.slice(0, length)
}
