import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import {
  type BusFilter,
  type BusFilters,
  type FilterChoices,
  type FilterItem,
  noChoices,
} from '../bus-filters'
import type { BusOrder } from '../bus-order'
import { fetchBusFilters } from '../buses-api'
import { withAllGroups } from './filter-choices'

interface TripFiltersState {
  /** `counting` and `uncounted`: the groups stand, but how many trips the choices leave isn't known yet, or at all. */
  status: 'loading' | 'failed' | 'ready' | 'counting' | 'uncounted'
  choices: FilterChoices
  found: BusFilters
  /** All that serve the way, whatever is chosen. */
  operators: readonly FilterItem[]
}

/** What narrows a search, while it is being chosen. */
export class TripFilters extends Cubit<TripFiltersState> {
  readonly #order: BusOrder
  /** The newest request counts. */
  #asked = 0
  #stopWaiting = () => {}

  constructor(order: BusOrder, choices: FilterChoices) {
    super({ status: 'loading', choices, found: { groups: [] }, operators: [] })
    this.#order = order
  }

  async load(choices = this.state.choices): Promise<void> {
    const asked = this.#begin()
    this.update((state) => ({ ...state, status: 'loading', choices }))
    const [all, found] = await Promise.all([
      choices.size > 0 ? fetchBusFilters(this.#order) : undefined,
      fetchBusFilters(this.#order, choices),
    ])
    if (asked !== this.#asked) return
    if (!found.ok) return this.update((state) => ({ ...state, status: 'failed' }))
    this.emit({
      status: 'ready',
      choices: withAllGroups(choices, found.value.groups),
      found: found.value,
      operators: operatorsIn(all?.ok ? all.value : found.value),
    })
  }

  /** Another choice in one group; the trips are counted once the buyer pauses. */
  choose({ id }: BusFilter, chosen: readonly unknown[]): void {
    this.update((state) => ({ ...state, choices: new Map(state.choices).set(id, chosen) }))
    this.#stopWaiting()
    this.#stopWaiting = after(200, () => void this.count())
  }

  async count(): Promise<void> {
    const asked = this.#begin()
    this.update((state) => ({ ...state, status: 'counting' }))
    const found = await fetchBusFilters(this.#order, this.state.choices)
    if (asked !== this.#asked) return
    this.update((state) =>
      found.ok ? { ...state, status: 'ready', found: found.value } : { ...state, status: 'uncounted' },
    )
  }

  /** Gives up every choice, also those of a link. */
  async reset(): Promise<void> {
    const { groups } = this.state.found
    if (groups.length === 0) return this.load(noChoices)
    this.update((state) => ({ ...state, choices: withAllGroups(noChoices, groups) }))
    await this.count()
  }

  override dispose(): void {
    this.#stopWaiting()
    this.#asked++
    super.dispose()
  }

  #begin(): number {
    this.#stopWaiting()
    return ++this.#asked
  }
}

const operatorsIn = ({ groups }: BusFilters) => groups.find(({ type }) => type === 'bus-company')?.items ?? []
