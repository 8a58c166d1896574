import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import type { StationKind } from './station-kind'

export type StationSelectedPosition = 'start' | 'end'

/** What a page shows on which two stations are picked. */
export interface BasePickingModel<S> {
  /** `Finished` closes the page with both stations. */
  id: 'Idle' | 'StartFilter' | 'Finished'
  allStations: readonly S[]
  startStation: S | undefined
  endStation: S | undefined
  /** The end that is being picked. */
  selectedPosition: StationSelectedPosition
  /** What was typed at that end. */
  filterString: string | undefined
}

interface Picking<S> {
  allStations?: readonly S[] | undefined
  startStation?: S | undefined
  endStation?: S | undefined
  selectedPosition?: StationSelectedPosition | undefined
  /** Fetches all stations. When it fails, the page keeps those that it has. */
  load?: () => Promise<Result<readonly S[], unknown>>
}

/** Picks a departure and an arrival out of one list. */
export class BaseStationPickerBloc<S> extends Cubit<BasePickingModel<S>> {
  readonly #filters: Partial<Record<StationSelectedPosition, string>> = {}

  constructor({
    allStations = [],
    startStation,
    endStation,
    selectedPosition = 'end',
    load,
  }: Picking<S> = {}) {
    super({
      id: 'Idle',
      allStations,
      startStation,
      endStation,
      selectedPosition,
      filterString: undefined,
    })
    void load?.().then((answer) => answer.ok && this.onGetStationsSuccess(answer.value))
  }

  onGetStationsSuccess(allStations: readonly S[]): void {
    this.update((model) => ({ ...model, allStations }))
  }

  changeSelectedPosition(selectedPosition: StationSelectedPosition): void {
    this.#show({ selectedPosition })
  }

  /** Takes what was typed at the selected end; each end keeps its own. */
  filter(text: string): void {
    this.#filters[this.state.selectedPosition] = text
    this.#show({})
  }

  /** Fills the selected end, and goes to the other one while that is empty. */
  pickStation(station: S): void {
    const isStart = this.state.selectedPosition === 'start'
    const other = isStart ? this.state.endStation : this.state.startStation
    const picked = isStart ? { startStation: station } : { endStation: station }
    if (other !== undefined) this.update((model) => ({ ...model, ...picked, id: 'Finished' }))
    else this.#show({ ...picked, selectedPosition: isStart ? 'end' : 'start' })
  }

  /** Takes exchanged stations, of which one may be missing: then the other end is picked next. */
  updateStation(startStation: S | undefined, endStation: S | undefined): void {
    if (startStation !== undefined && endStation !== undefined) {
      this.update((model) => ({ ...model, startStation, endStation, id: 'Finished' }))
    } else {
      const selectedPosition = this.state.selectedPosition === 'start' ? 'end' : 'start'
      this.#show({ startStation, endStation, selectedPosition })
    }
  }

  #show(change: Partial<BasePickingModel<S>>): void {
    this.update((model) => {
      const next = { ...model, ...change }
      const filterString = this.#filters[next.selectedPosition]
      return { ...next, filterString, id: filterString === undefined ? 'Idle' : 'StartFilter' }
    })
  }
}

/** The stations to offer for the selected end: all that match what was typed, without the other end's. */
export function filterStations<S>(
  { allStations, startStation, endStation, selectedPosition, filterString = '' }: BasePickingModel<S>,
  { isMatch, isSame }: StationKind<S>,
): readonly S[] {
  const other = selectedPosition === 'start' ? endStation : startStation
  return allStations.filter(
    (station) =>
      (other === undefined || !isSame(station, other)) &&
      (!filterString.trim() || isMatch(station, filterString)),
  )
}
