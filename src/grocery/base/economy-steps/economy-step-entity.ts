import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A step on the way to a saving package. */
export const EconomyStepEntity = record({ number: int(), text: text(), isActive: bool('is_active') })
export type EconomyStepEntity = Of<typeof EconomyStepEntity>
