/*
 * Links wagons and seats to the groups that buyers can narrow by. A seat type's code leads to a
 * group code, and that to the group's name, both through the railway's lists. Codes that the lists
 * don't have are left out, so without a railway there are no groups and an empty summary.
 */
import type { Railway, SeatGroup } from '../railway'
import type { TakenSeat } from '../seat'
import type { Wagon } from '../train'
import type { ChosenTrain } from '../train-order'

interface Choice {
  railway?: Railway | undefined
  /** Nothing for all. */
  group?: string | undefined
}

/** The wagons that have seats of the chosen group. */
export const offeredWagons = ({ train }: ChosenTrain, { railway, group }: Choice) =>
  train.wagons.filter((wagon) => group === undefined || groupsIn(wagon, railway).includes(group))

/** What the seats of a train can be narrowed to. */
export function seatGroups({ train }: ChosenTrain, railway: Railway | undefined): readonly SeatGroup[] {
  // The set lists a group once though several wagons have it, in the order in which the wagons
  // first bring it up.
  const codes = new Set(train.wagons.flatMap((wagon) => groupsIn(wagon, railway)))
  return [...codes].flatMap((code) => railway?.seatGroups.find((group) => group.code === code) ?? [])
}

/**
 * A code may come twice when two types of a wagon share a group; the callers only test for it or
 * put it into a set.
 */
const groupsIn = (wagon: Wagon, railway: Railway | undefined) =>
  wagon.seatTypes.flatMap((type) => railway?.seatTypes.find(({ code }) => code === type)?.groupCode ?? [])

/** "2 Ghế ngồi, 1 Giường khoang 6" */
export function groupSummary(seats: readonly TakenSeat[], railway: Railway | undefined): string {
  // Counted by name, so groups with the same name add up. The order is that of each name's first
  // seat.
  const counts = new Map<string, number>()
  for (const { seat } of seats) {
    const type = railway?.seatTypes.find(({ code }) => code === seat.type)
    const name = type && railway?.seatGroups.find(({ code }) => code === type.groupCode)?.name
    if (name) counts.set(name, (counts.get(name) ?? 0) + 1)
  }
  return [...counts].map(([name, count]) => `${count} ${name}`).join(', ')
}
