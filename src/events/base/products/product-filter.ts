import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** One of the choices of a filter, or one of a list's categories. */
export const FilterOption = record({ isActive: bool('active'), text: text(), value: text() })
export type FilterOption = Of<typeof FilterOption>

/** Something that a product list can be narrowed down by. */
export const ProductFilter = record({ name: text(), label: text(), options: list(FilterOption, 'data') })
export type ProductFilter = Of<typeof ProductFilter>
