import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Region = record({ name: text(), id: text() })
export type Region = Of<typeof Region>

/** The regions among which a new buyer chooses. */
export const RegionSelectionEntity = record({
  image: text(),
  description: text(),
  regions: list(Region),
})
export type RegionSelectionEntity = Of<typeof RegionSelectionEntity>
