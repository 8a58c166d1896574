import { session } from '@/common/session/session'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { fail, ok, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import {
  type AddressFailure,
  getCustomerAddress,
  mapAddress,
  readRegions,
  saveCustomerAddress,
} from '../address-api'
import { CustomerAddress, fullNameOf } from '../customer-address'
import { nameError, phoneError, streetError } from './address-rules'
import type { RegionData, RegionType } from './region-records'

export interface AddressForm {
  // Fields that the buyer hasn't touched are undefined, and not wrong yet.
  name?: string | undefined
  phone?: string | undefined
  street?: string | undefined
  city?: RegionData | undefined
  district?: RegionData | undefined
  /** `noWard` in a district that has none. */
  ward?: RegionData | undefined
  /** 0 when the buyer chose none. */
  addressTypeId: number
  addressTypes: readonly RegionType[]
  /** What the service said of the phone number; it goes when the number changes. */
  phoneRefusal?: string | undefined
  isSaving: boolean
}

/** What is typed and chosen in the form of an address. */
export class AddressBloc extends Cubit<AddressForm> {
  #address: CustomerAddress

  /** Without an address, a new one is written. */
  constructor(address = CustomerAddress.make()) {
    const isNew = address.addressId === ''
    const { fullName = '', phone = '' } = session.user.state ?? {}
    super({
      name: (isNew ? fullName : fullNameOf(address)) || undefined,
      phone: (isNew ? phone : address.telephone) || undefined,
      street: address.street || undefined,
      city: region(address.cityId, address.city),
      district: region(address.districtId, address.district),
      ward: region(address.wardId, address.ward),
      addressTypeId: address.addressTypeId,
      addressTypes: [],
      isSaving: false,
    })
    this.#address = address
  }

  /** Fetches what the form offers, and proposes the place where the phone is. */
  async load(): Promise<void> {
    void this.#proposeRegion()
    const regions = await readRegions()
    if (regions.ok) this.change({ addressTypes: regions.value.listAddressTypes })
  }

  change(part: Partial<AddressForm>): void {
    this.update((form) => ({
      ...form,
      ...part,
      ...(part.phone !== undefined && { phoneRefusal: undefined }),
    }))
  }

  chooseCity(city: RegionData): void {
    this.change({ city, district: undefined, ward: undefined })
  }

  chooseDistrict(district: RegionData): void {
    this.change({ district, ward: undefined })
  }

  /** Saves the address and answers with it as the book now holds it. */
  async save(): Promise<Result<CustomerAddress, AddressFailure | { kind: 'incomplete' }>> {
    const address = writtenAddress(this.state, this.#address)
    if (!address) return fail({ kind: 'incomplete' })
    this.change({ isSaving: true })
    const book = await saveCustomerAddress(address)
    const saved = book.ok
      ? savedAmong(book.value, address)
      : mayHaveActed(book.failure)
        ? await lookUp(address)
        : undefined
    this.change({ isSaving: false })
    if (!book.ok && !saved) {
      const { failure } = book
      const [wrong] = failure.kind === 'refused' ? failure.invalidFields : []
      if (wrong?.field === 'telephone') this.change({ phoneRefusal: wrong.message })
      return book
    }
    // Saved once more, it is changed and not added again.
    this.#address = saved ?? address
    return ok(this.#address)
  }

  async #proposeRegion(): Promise<void> {
    if (this.state.city) return
    const place = await mapAddress()
    // The buyer may have begun to choose.
    if (!place || this.state.city) return
    const district = region(place.districtId, place.districtName)
    this.change({
      city: region(place.cityId, place.cityName),
      district,
      ward: district && region(place.wardId, place.wardName),
    })
  }
}

/** Not every answer marks the address that was added. */
const savedAmong = (book: readonly CustomerAddress[], address: CustomerAddress) =>
  book.findLast(({ addressId, isNew }) => (address.addressId ? addressId === address.addressId : isNew)) ??
  book.findLast((other) => isSame(other, address))

/** Without an answer, an address may have been saved all the same: the book tells. */
async function lookUp(address: CustomerAddress): Promise<CustomerAddress | undefined> {
  const book = await getCustomerAddress()
  return book.ok ? book.value.findLast((other) => isSame(other, address)) : undefined
}

const isSame = (other: CustomerAddress, address: CustomerAddress): boolean =>
  (address.addressId === '' || other.addressId === address.addressId) &&
  fullNameOf(other) === fullNameOf(address) &&
  other.telephone === address.telephone &&
  other.street === address.street &&
  other.wardId === address.wardId

/** Places that are known only in part come without an id, or with 0. */
const region = (id: string, name: string): RegionData | undefined =>
  id === '' || id === '0' ? undefined : { id, name }

/** What is wrong with the fields that the buyer has touched. */
export function errorsOf({ name, phone, street, phoneRefusal }: AddressForm) {
  return {
    name: name === undefined ? undefined : nameError(name),
    phone: phone === undefined ? undefined : (phoneError(phone) ?? phoneRefusal),
    street: street === undefined ? undefined : streetError(street),
  }
}

/** The address as it is to be saved; nothing while something is missing or wrong. */
export function writtenAddress(
  { name = '', phone = '', street = '', city, district, ward, addressTypeId }: AddressForm,
  before = CustomerAddress.make(),
): CustomerAddress | undefined {
  const isWrong = nameError(name) ?? phoneError(phone) ?? streetError(street)
  if (isWrong || !city || !district || !ward) return undefined
  const [firstName = '', ...lastNames] = name.trim().split(' ')
  const address = {
    ...before,
    firstName,
    lastName: lastNames.join(' '),
    telephone: phone,
    street: street.trim(),
    city: city.name,
    cityId: city.id,
    district: district.name,
    districtId: district.id,
    ward: ward.name,
    wardId: ward.id,
    addressTypeId,
  }
  const isSamePlace = address.street === before.street && address.wardId === before.wardId
  // Its pin would stand at the old place.
  return isSamePlace ? address : { ...address, latitude: '', longitude: '' }
}
