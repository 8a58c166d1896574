import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { LetterCollection } from './letters'

/** What the buyer has reached with their spins. */
export const MissionInfo = record({
  /** Over the missions of the day; the description is HTML. */
  title: strict.text(),
  description: strict.text(),
  /** Every spin made is a point. */
  totalTurned: strict.int('total_turned'),
  lastTurn: strict.int('last_turn'),
  collection: strict.one(LetterCollection),
})
export type MissionInfo = Of<typeof MissionInfo>

export const MissionScreenInfo = record({ info: strict.one(MissionInfo) })
export type MissionScreenInfo = Of<typeof MissionScreenInfo>

/** Something to do for another turn. */
export const Mission = record({
  title: strict.text(),
  description: strict.text(),
  icon: strict.text(),
  /** Where it is done. */
  link: strict.text(),
  /** How often it has to be done, and has been. */
  total: strict.int(),
  current: strict.int(),
  /** Its kind. */
  key: strict.text(),
})
export type Mission = Of<typeof Mission>
