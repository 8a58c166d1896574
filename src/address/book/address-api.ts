import { Domain } from '@/common/services/domain'
import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { channel, inPassing } from '@/platform/host/host'
import { segment } from '@/platform/http/address'
import { createClient, type HttpFailure, type Refusal } from '@/platform/http/client'
import { list, one, raw, text } from '@/platform/json/fields'
import { readMap, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { addressRequest, CustomerAddress } from './customer-address'
import { RegionModel, WardModel } from './form/region-records'

/** Some services answer with an error in place of what was asked for. */
const Envelope = record({
  data: raw(),
  error: one(
    record({
      code: text(),
      message: text(),
      invalidFields: list(record({ field: text(), message: text('invalid_message') }), 'invalid_fields'),
    }),
  ),
})

/** The service doesn't take an address; it may name the fields that are wrong. */
export interface AddressRefusal extends Refusal {
  invalidFields: readonly { field: string; message: string }[]
}

export type AddressFailure = HttpFailure | AddressRefusal

const addressClient = createClient<AddressRefusal>({
  base: Domain.CHECKOUT_API_URL,
  headers: () => ({
    'Content-Type': 'application/json',
    Authorization: session.user.state?.accessToken,
  }),
  timeout: 30_000,
  around: whileBuyerStays,
  open(answer) {
    const { data, error } = Envelope.read(answer)
    return error.code === '' ? ok(data) : fail({ kind: 'refused', answer, ...error })
  },
})

const addresses = { as: list(CustomerAddress) }

/** The buyer's address book. */
export const getCustomerAddress = () => addressClient.get('checkout/customer-address', addresses)

/** Adds an address, or changes the one that has its id. Answers with the whole book as it is then. */
export function saveCustomerAddress(address: CustomerAddress) {
  const { addressId } = address
  return addressId === ''
    ? addressClient.post('checkout/customer-address', addressRequest(address), addresses)
    : addressClient.put(`checkout/customer-address/${segment(addressId)}`, addressRequest(address), addresses)
}

/** All cities with their districts, and the kinds of addresses. */
export const readRegions = () => addressClient.get('checkout/cities-address', { as: RegionModel })

export const fetchWard = (districtId: string) =>
  addressClient.get(`checkout/regions/${segment(districtId)}`, { as: list(WardModel) })

const MapAddressModel = record({
  cityId: text('city_id'),
  cityName: text('city_name'),
  districtId: text('district_id'),
  districtName: text('district_name'),
  wardId: text('ward_id'),
  wardName: text('ward_name'),
})
export type MapAddressModel = Of<typeof MapAddressModel>

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Where the phone is: street, ward, district, city and country, with commas between them. */
    '/channel/checkout getCurrentAddress'(): { current_address: string }
  }
}

/** The city, district and ward where the phone is; nothing when nobody can tell. */
export async function mapAddress(): Promise<MapAddressModel | undefined> {
  const host = await channel('/channel/checkout').call('getCurrentAddress', null, inPassing)
  if (!host.ok) return undefined
  // "214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội, Việt Nam"
  const parts = readText(readMap(host.value).current_address).split(',')
  const [ward_name, district_name, city_name] = parts.slice(-4, -1)
  if (parts.length < 4) return undefined
  const names = { city_name, district_name, ward_name }
  const found = await addressClient.post('checkout/addresses/map-address', names, { as: MapAddressModel })
  return found.ok && found.value.cityId !== '' ? found.value : undefined
}

/** Whether orders can be brought to an address; with status "0" they can't. */
export const VerifyAddressD2DResponse = record({
  status: text(),
  /** The station that delivers. */
  stationCode: text('station_code'),
  errors: list(
    record({
      message: text(),
      type: text(),
      image: text(),
      actionButtons: list(record({ label: text(), action: text() }), 'action_buttons'),
    }),
  ),
})
export type VerifyAddressD2DResponse = Of<typeof VerifyAddressD2DResponse>

/** Asks the grocery whether it delivers to an address; `extraQuery` holds more pairs, as a link does. */
export function verifyAddressD2D(
  { latitude, longitude, cityId, districtId, wardId }: CustomerAddress,
  extraQuery = '',
): Promise<Result<VerifyAddressD2DResponse, AddressFailure>> {
  const place = {
    latitude,
    longitude,
    city_id: cityId,
    district_id: districtId,
    ward_id: wardId,
  }
  const given = Object.entries(place).filter(([, value]) => value !== '')
  return addressClient.get('/api/v2/onboarding/validate-delivery-method', {
    base: Domain.OG_SITE_URL(),
    query: new URLSearchParams([...given, ...new URLSearchParams(extraQuery)]),
    as: VerifyAddressD2DResponse,
  })
}
