import { Cubit } from '@/platform/state/cubit'
import { countOf } from '../cinema-amounts'
import type { Seat } from '../room'
import type { TicketType } from '../ticket-type'
import type { Place, SeatGroup } from './room-plan'

type Plan = readonly (readonly Place[])[]

/** The seats that the buyer takes for their tickets, in the order in which they were chosen. */
export class SeatChoice extends Cubit<readonly SeatGroup[]> {
  readonly plan: Plan
  readonly #tickets: readonly TicketType[]
  #before: readonly SeatGroup[] = []

  constructor(plan: Plan, tickets: readonly TicketType[]) {
    super([])
    this.plan = plan
    this.#tickets = tickets
  }

  /** Takes seats, or gives them back. The first ones of their area make way when there are no more tickets for it. */
  readonly tap = (group: SeatGroup): void => {
    const chosen = this.state
    if (chosen.includes(group)) {
      this.update(chosen.filter((other) => other !== group))
      return
    }
    const wanted = this.#wantedIn(group.areaId)
    if (!group.isFree || wanted === 0) return
    const inArea = chosen.filter(({ areaId }) => areaId === group.areaId)
    const first = inArea.length < wanted ? undefined : inArea[0]
    this.update([...chosen.filter((other) => other !== first), group])
  }

  /** To be told of every tap, also of those beside the seats. */
  readonly remember = (): void => {
    this.#before = this.state
  }

  /** The last tap wasn't meant for a seat. */
  takeBack(): void {
    this.update(this.#before)
  }

  /** What is wrong with the seats as they stand: cinemas don't let single seats be left over. */
  get gap(): string | undefined {
    for (const { row } of this.state) {
      const places = this.plan[row] ?? []
      // There may still be a ticket for the seat at the end.
      if (this.#isComplete && this.#leavesEnd(places)) return 'Bạn không thể bỏ trống 1 ghế ở đầu mỗi dãy'
      if (this.#leavesMiddle(places)) return 'Bạn không thể bỏ trống 1 ghế ở giữa'
    }
    return undefined
  }

  /** Why the buyer can't go on. */
  get fault(): string | undefined {
    if (this.gap) return this.gap
    if (this.state.length === 0) return 'Bạn chưa chọn ghế.'
    return this.#isComplete ? undefined : 'Bạn chưa chọn đủ số lượng ghế.'
  }

  /** For the order: area by area. */
  get seats(): readonly Seat[] {
    const areas = this.state.map(({ areaId }) => areaId)
    return this.state
      .toSorted((one, other) => areas.indexOf(one.areaId) - areas.indexOf(other.areaId))
      .flatMap(({ seats }) => seats)
      .map((seat) => ({ ...seat, status: chosenStatus }))
  }

  /** Several types of tickets may be for the same seats. */
  #wantedIn(areaId: number | undefined): number {
    return countOf(this.#tickets.filter((type) => type.areaId === areaId))
  }

  get #isComplete(): boolean {
    return this.#tickets.every(
      ({ areaId }) => this.state.filter((group) => group.areaId === areaId).length === this.#wantedIn(areaId),
    )
  }

  #leavesMiddle(places: readonly Place[]): boolean {
    return places.some(
      (place, at) => this.#isLeft(place) && this.#isTaken(places[at - 1]) && this.#isTaken(places[at + 1]),
    )
  }

  #leavesEnd(places: readonly Place[]): boolean {
    const first = places.findIndex(({ group }) => group)
    const last = places.findLastIndex(({ group }) => group)
    return (
      (this.#isLeft(places[first]) && this.#isTaken(places[first + 1])) ||
      (this.#isLeft(places[last]) && this.#isTaken(places[last - 1]))
    )
  }

  #isTaken(place: Place | undefined): boolean {
    return place?.group !== undefined && this.state.includes(place.group)
  }

  #isLeft(place: Place | undefined): boolean {
    return place?.group?.isFree === true && !this.#isTaken(place)
  }
}

/** What orders call seats that their buyer has chosen. */
const chosenStatus = 9999

/** "Vui lòng chọn 2 Vé người lớn, 1 Vé ghế VIP" */
export const hintFor = (tickets: readonly TicketType[]): string =>
  `Vui lòng chọn ${tickets.map(({ quantity, name }) => `${quantity} ${name}`).join(', ')}`

/** Each code once, in the order of the alphabet. */
export const codesOf = (groups: readonly SeatGroup[]): string =>
  [...new Set(groups.flatMap(({ seats }) => seats.map(({ code }) => code)))].toSorted().join(', ')
