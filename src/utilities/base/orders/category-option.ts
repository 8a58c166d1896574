import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A service by which the list of orders can be narrowed; "all" stands for every one. */
export const CategoryOption = record({ id: maybe.text(), name: maybe.text() })
export type CategoryOption = Of<typeof CategoryOption>
