import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { LetterCollection } from './letters'

/** What the buyer has reached with their spins. */
export const MissionInfo = record({
  /** Over the missions of the day; the description is HTML. */
  title: maybe.text(),
  description: maybe.text(),
  /** Every spin made is a point. */
  totalTurned: maybe.int('total_turned'),
  lastTurn: maybe.int('last_turn'),
  collection: maybe.one(LetterCollection),
})
export type MissionInfo = Of<typeof MissionInfo>

export const MissionScreenInfo = record({ info: maybe.one(MissionInfo) })
export type MissionScreenInfo = Of<typeof MissionScreenInfo>

/** Something to do for another turn. */
export const Mission = record({
  title: maybe.text(),
  description: maybe.text(),
  icon: maybe.text(),
  /** Where it is done. */
  link: maybe.text(),
  /** How often it has to be done, and has been. */
  total: maybe.int(),
  current: maybe.int(),
  /** Its kind. */
  key: maybe.text(),
})
export type Mission = Of<typeof Mission>
