import { bool, int, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readReal } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** An address of the buyer's, where goods are delivered to. */
export const CustomerAddress = record({
  customerId: text('customer_id'),
  /** The owner's account with the whole group. */
  qeltId: text('qelt_id'),
  createdAt: text('created_at'),
  addressId: text('address_id'),
  firstName: text('first_name'),
  lastName: text('last_name'),
  city: text(),
  cityId: text('city_id'),
  district: text(),
  districtId: text('district_id'),
  ward: text(),
  wardId: text('ward_id'),
  region: text(),
  street: text(),
  telephone: text(),
  email: text(),
  /** Where the buyer has pinned it on the map; empty before. */
  latitude: text(),
  longitude: text(),
  fullAddress: text('full_address'),
  isDefaultShipping: bool('is_default_shipping'),
  /** Among the answers to a save: the one that was added. */
  isNew: bool('is_new'),
  addressTypeId: int('address_type_id'),
  addressTypeName: text('address_type_text'),
  stationCode: text('station_code'),
  stationTitle: text('station_title'),
  stationInfo: text('station_info'),
})
export type CustomerAddress = Of<typeof CustomerAddress>

export const fullNameOf = ({ firstName, lastName }: CustomerAddress): string =>
  `${firstName} ${lastName}`.trim()

export const nameAndPhoneNumber = (address: CustomerAddress): string =>
  `${fullNameOf(address)} - ${address.telephone}`

/** Whether its place on the map is known. */
export const isPinned = ({ latitude, longitude }: CustomerAddress): boolean =>
  latitude !== '' && longitude !== ''

/** An address as the service saves it. One without an id is added to the book. */
export function addressRequest(address: CustomerAddress): JsonObject {
  const { latitude, longitude, street, firstName, lastName, telephone, email } = address
  const number = (value: string, read: (value: string) => number) => value && read(value)
  const values = {
    city_id: number(address.cityId, readInt),
    district_id: number(address.districtId, readInt),
    ward_id: number(address.wardId, readInt),
    street,
    latitude: number(latitude, readReal),
    longitude: number(longitude, readReal),
    first_name: firstName,
    last_name: lastName,
    telephone,
    email,
  }
  return {
    ...Object.fromEntries(Object.entries(values).filter(([, value]) => value !== '')),
    [address.addressId ? 'update_to_default' : 'set_to_default']: address.isDefaultShipping,
    address_type_id: address.addressTypeId,
  }
}
