import { getLocationFromAddress } from '@/common/location/current-location'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { fetchConfig, fetchProducts, saveAddress } from '../delivery-api'
import { type DeliveryAddress, type DeliveryConfig, type Gift, Product, priceOf } from '../delivery-records'
import type { Sort } from '../sort'
import type { DeliveryWish } from './delivery-wish'

/** An address, or where it lies on the map. */
export type NeededOfAddress = 'address' | 'place'

export interface HomeState {
  status: 'loading' | 'failed' | 'ready'
  config?: DeliveryConfig
  address?: DeliveryAddress
  /** What is delivered there. */
  products?: readonly Product[]
  chosen?: Product | undefined
  /** What came with the last choice: who buys again finds it chosen. */
  gift?: Gift
  quantity: number
  /** The buyer wanted to order, but hasn't chosen anything. */
  lacksChoice: boolean
}

/** What can be had at the buyer's address, and what they have chosen of it. */
export class DeliveryHome extends Cubit<HomeState> {
  /** There is no address to deliver to, or nobody finds it on the map. */
  readonly addressNeeded = new Signal<NeededOfAddress>()
  readonly sort: Sort
  readonly #wantedAddress: number | undefined
  #deliveries = 0

  constructor(sort: Sort, { addressId, sku, quantity = 1 }: DeliveryWish = {}) {
    super({
      ...{ status: 'loading', quantity, lacksChoice: false },
      // All else is known once the products are.
      ...(sku && { chosen: Product.make({ sku }) }),
    })
    this.sort = sort
    this.#wantedAddress = addressId
  }

  async load(): Promise<void> {
    const { address } = this.state
    if (address) return this.deliverTo(address)
    this.update((state) => ({ ...state, status: 'loading' }))
    const answer = await fetchConfig(this.sort)
    if (this.state.address) return
    if (!answer.ok) return this.update((state) => ({ ...state, status: 'failed' }))
    const config = answer.value
    this.update((state) => ({ ...state, config }))
    const usual =
      config.addresses.find(
        ({ addressId }) => addressId !== undefined && addressId === this.#wantedAddress,
      ) ?? config.addresses.find(({ isDefault, isActive }) => isDefault && isActive === 1)
    if (usual) await this.deliverTo(usual)
    else this.#need('address')
  }

  /** Shows what is delivered to another address. Of several, the newest one counts. */
  async deliverTo(address: DeliveryAddress): Promise<void> {
    const number = ++this.#deliveries
    const isLatest = () => number === this.#deliveries && !this.isDisposed
    this.update((state) => ({ ...state, address, status: 'loading' }))
    const place = await this.#placeOf(address)
    if (!isLatest()) return
    if (!place) return this.#need('place')
    const answer = await fetchProducts(this.sort, place)
    if (!isLatest()) return
    if (!answer.ok) return this.update((state) => ({ ...state, status: 'failed' }))
    // What comes without a price can't be had.
    const products = answer.value.items.filter((product) => priceOf(product) > 0)
    this.update((state) => {
      // It may not be sold there, or cost something else, or there are fewer.
      const chosen = products.find(({ sku }) => sku === state.chosen?.sku)
      const quantity = Math.min(state.quantity, mostOf(chosen))
      return { ...state, status: 'ready', address: { ...address, ...place }, products, chosen, quantity }
    })
  }

  /** Learns what an order or a new address has changed for the buyer. */
  async refresh(): Promise<void> {
    const answer = await fetchConfig(this.sort)
    if (!answer.ok) return
    const isIn = (config: DeliveryConfig | undefined) =>
      config?.addresses.some(({ addressId }) => addressId === this.state.address?.addressId) === true
    const isGone = isIn(this.state.config) && !isIn(answer.value)
    this.update((state) => ({ ...state, config: answer.value }))
    if (isGone) await this.startOver()
  }

  /** Goes back to the buyer's usual address: the one in use is gone. */
  async startOver(): Promise<void> {
    this.#deliveries++
    this.update(({ address: _, products: __, ...state }) => ({ ...state, chosen: undefined }))
    await this.load()
  }

  choose(chosen: Product): void {
    this.update((state) => ({ ...state, chosen, quantity: 1, lacksChoice: false }))
  }

  step(isIncrease: boolean): void {
    this.update((state) => {
      const quantity = state.quantity + (isIncrease ? 1 : -1)
      return quantity < 1 || quantity > mostOf(state.chosen) ? state : { ...state, quantity }
    })
  }

  chooseGift(gift: Gift): void {
    this.update((state) => ({ ...state, gift }))
  }

  /** What is ordered; without a choice, the buyer reads that one is needed. */
  toOrder(): Product | undefined {
    const { chosen } = this.state
    if (!chosen) this.update((state) => ({ ...state, lacksChoice: true }))
    return chosen
  }

  #need(what: NeededOfAddress): void {
    this.update(({ products: _, ...state }) => ({ ...state, status: 'ready' }))
    this.addressNeeded.send(what)
  }

  async #placeOf(address: DeliveryAddress) {
    const { latitude, longitude, fullAddress } = address
    if (latitude !== undefined && longitude !== undefined) return { latitude, longitude }
    const found = await getLocationFromAddress(fullAddress)
    if (!found) return undefined
    const place = { latitude: found.lat, longitude: found.long }
    // For the next time; this time it is known anyway.
    if (address.addressId !== undefined) void saveAddress(this.sort, { ...address, ...place })
    return place
  }
}

/** No more than are there, nor than anyone carries. */
export const mostOf = (product: Product | undefined): number => Math.min(20, Math.max(1, product?.stock ?? 1))
