import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The pickup station that a page sells for; empty texts when the buyer has chosen none. */
export const StationBlockData = record({
  stationCode: text('station_code'),
  stationName: text('station_name'),
  stationFullAddress: text('station_full_address'),
})
export type StationBlockData = Of<typeof StationBlockData>
