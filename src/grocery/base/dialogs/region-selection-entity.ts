import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const RegionEntity = record({ name: text(), id: text() })
export type RegionEntity = Of<typeof RegionEntity>

/** The regions among which a new buyer chooses. */
export const RegionSelectionEntity = record({
  image: text(),
  description: text(),
  regions: list(RegionEntity),
})
export type RegionSelectionEntity = Of<typeof RegionSelectionEntity>
