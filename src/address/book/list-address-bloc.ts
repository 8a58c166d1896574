/*
 * Keeps the buyer's address book, the state of its loading and the id of the marked address.
 * Loading and pinning both announce 'loading' first, and a list that arrives goes through one
 * shared step that stores it and repairs the mark. The previous list stays in the state meanwhile,
 * and also after a failed load.
 */
import type { MapPoint } from '@/address/base/map-point'
import { Cubit } from '@/platform/state/cubit'
import { getCustomerAddress, saveCustomerAddress } from './address-api'
import type { CustomerAddress } from './customer-address'

export interface ListAddressState {
  status: 'loading' | 'loaded' | 'failed'
  addresses: readonly CustomerAddress[]
  selectedId: string
}

/** The buyer's addresses, one of which is marked. */
export class ListAddressBloc extends Cubit<ListAddressState> {
  constructor(selectedId = '') {
    super({ status: 'loading', addresses: [], selectedId })
  }

  /** Loads them anew. Without a mark, the buyer's default address gets it. */
  async load(selectedId = this.state.selectedId): Promise<void> {
    this.update((state) => ({ ...state, status: 'loading', selectedId }))
    const book = await getCustomerAddress()
    if (book.ok) this.#show(book.value)
    else this.update((state) => ({ ...state, status: 'failed' }))
  }

  select(selectedId: string): void {
    this.update((state) => ({ ...state, selectedId }))
  }

  get selected(): CustomerAddress | undefined {
    const { addresses, selectedId } = this.state
    return addresses.find(({ addressId }) => addressId === selectedId)
  }

  /** Keeps where the marked address lies on the map; answers with it, or with nothing when that failed. */
  async pin({ lat, long }: MapPoint): Promise<CustomerAddress | undefined> {
    const { selected } = this
    if (!selected) return undefined
    const pinned = { ...selected, latitude: String(lat), longitude: String(long) }
    this.update((state) => ({ ...state, status: 'loading' }))
    const book = await saveCustomerAddress(pinned)
    // When saving failed, the old list is stored again: this takes the status back to 'loaded', so
    // the buyer keeps the list.
    this.#show(book.ok ? book.value : this.state.addresses)
    if (!book.ok) return undefined
    // The record from the saved book comes first; `pinned` fills in when the mark finds nothing
    // there.
    return this.selected ?? pinned
  }

  #show(addresses: readonly CustomerAddress[]): void {
    this.update(({ selectedId }) => {
      // A mark missing from the new list moves to the default address, else to the first one. With
      // a and b loaded, b the default and x marked, b gets the mark.
      const isKnown = addresses.some(({ addressId }) => addressId === selectedId)
      const usual = addresses.find(({ isDefaultShipping }) => isDefaultShipping) ?? addresses[0]
      return {
        status: 'loaded',
        addresses,
        selectedId: isKnown ? selectedId : (usual?.addressId ?? ''),
      }
    })
  }
}
