import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A step on the way to a saving package. */
export const EconomyStep = record({ number: int(), text: text(), isActive: bool('is_active') })
export type EconomyStep = Of<typeof EconomyStep>
