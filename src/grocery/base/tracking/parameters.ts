import { session } from '@/common/session/session'

/* What events make of the values that they are given. */

export const given = <T>(value: T): T => value
export const text = given<string>
export const number = given<number>

/** A number as text. */
export const digits = (value: number): string => String(value)

/** Left out when it is absent or empty. */
export const whenSet = (value?: string): string | undefined => value || undefined

export const orEmpty = (value?: string): string => value ?? ''

export const orNull = (value?: string): string | null => value ?? null

/** The part of a link behind "https://". */
export const shortLink = (link: string): string => link.replace(/^.*https:\/\//s, '')

/** How a product's quantity became what it is. */
export function quantityChange({ isIncrease, quantity }: { isIncrease: boolean; quantity: number }): string {
  if (!isIncrease) return 'minus'
  return quantity === 1 ? 'add' : 'plus'
}

/** The buyer's account with the whole group. */
export const groupAccountId = (): string => session.user.state?.qeltId ?? ''

/** The region that the host knows, whichever the buyer has chosen in the grocery since. */
export const hostRegionId = (): string => session.grelbyStation.state?.regionId ?? ''
