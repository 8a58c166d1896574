/*
 * Holds the buyer's saved passengers together with the state of loading and the search, and works
 * out whom a form may offer. Loading, adding, replacing and removing end in `#keep`, which also
 * copies the list to `flightConfig`, where the forms' suggestions read it. Only `load` makes a
 * request; the other methods change what is held here. `shownIn` derives the visible part from the
 * state without changing it.
 */
import { normalizeString } from '@/platform/format/search-text'
import { Cubit } from '@/platform/state/cubit'
import { fullName, isSamePassenger, type PassengerInfo } from '../../../base/passengers/passenger-info'
import { fetchSavedPassengers } from '../../../base/passengers/saved-passengers-api'
import { flightConfig } from '../../flight-config'

interface SavedListState {
  status: 'loading' | 'failed' | 'loaded'
  /** All whom the buyer has saved, of every type. */
  all: readonly PassengerInfo[]
  query: string
  /** Stays on show until something else is searched for. */
  edited?: PassengerInfo | undefined
}

/** The passengers whom the buyer has saved; the suggestions of the forms follow it. */
export class SavedList extends Cubit<SavedListState> {
  constructor() {
    super({ status: 'loading', all: [], query: '' })
  }

  async load(): Promise<void> {
    this.update((state) => ({ ...state, status: 'loading' }))
    const answer = await fetchSavedPassengers()
    // The list can be disposed of while the answer is under way, and then the shared config stays
    // untouched too. A failure changes the status alone, so passengers held earlier remain.
    if (this.isDisposed) return
    if (answer.ok) this.#keep(answer.value)
    else this.update((state) => ({ ...state, status: 'failed' }))
  }

  search(query: string): void {
    this.update((state) => ({ ...state, query, edited: undefined }))
  }

  add(passenger: PassengerInfo): void {
    this.#keep([passenger, ...this.state.all])
  }

  replace(old: PassengerInfo, edited: PassengerInfo): void {
    this.#keep(this.state.all.map((one) => (isSamePassenger(one, old) ? edited : one)))
    // Has to be the very object that went into the list, since `shownIn` finds the edited
    // passenger by identity.
    this.update((state) => ({ ...state, edited }))
  }

  remove(passenger: PassengerInfo): void {
    this.#keep(this.state.all.filter((one) => !isSamePassenger(one, passenger)))
  }

  #keep(all: readonly PassengerInfo[]): void {
    this.update((state) => ({ ...state, status: 'loaded', all }))
    // A config that isn't there yet stays as it is; no partial one is made up for the list.
    flightConfig.update((config) => config && { ...config, recentPassengers: all })
  }
}

/**
 * The texts tell three kinds of empty list apart: nobody of this type is saved, all of them stand
 * in other forms, or the search finds nobody.
 */
export type Shown = { passengers: readonly PassengerInfo[] } | 'none' | 'allTaken' | 'notFound'

/** Whom the buyer can pick for a form: not those who stand in the others already. */
export function shownIn(
  { all, query, edited }: SavedListState,
  { passenger, taken }: { passenger: PassengerInfo; taken: readonly PassengerInfo[] },
): Shown {
  const ofType = all.filter(({ label }) => label === passenger.label)
  if (ofType.length === 0) return 'none'
  // Whoever stands in this form stays on offer even if `taken` names them, as it does when the
  // contact's form passes its own contact.
  const offered = ofType.filter(
    (one) => isSamePassenger(one, passenger) || !taken.some((other) => isSamePassenger(one, other)),
  )
  if (offered.length === 0) return 'allTaken'
  const wanted = normalizeString(query)
  // The edited passenger is shown whatever the query: found by 'an' and renamed to 'Bo', they stay
  // until the next search clears `edited`.
  const found = offered.filter(
    (one) =>
      one === edited ||
      [fullName(one), one.email, one.phone].some((text) => normalizeString(text ?? '').includes(wanted)),
  )
  return found.length > 0 ? { passengers: found } : 'notFound'
}
