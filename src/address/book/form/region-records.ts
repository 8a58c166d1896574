import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const DistrictModel = record({ districtId: text('district_id'), districtName: text('district_name') })
export type DistrictModel = Of<typeof DistrictModel>

export const WardModel = record({ wardId: text('ward_id'), wardName: text('ward_name') })
export type WardModel = Of<typeof WardModel>

export const CityModel = record({
  cityId: text('city_id'),
  cityName: text('city_name'),
  /** The words by which it is found. */
  search: text(),
  districts: list(DistrictModel),
})
export type CityModel = Of<typeof CityModel>

/** What an address is: a home, an office. */
export const RegionType = record({
  addressTypeName: text('address_type_text'),
  addressTypeId: int('address_type_id'),
})
export type RegionType = Of<typeof RegionType>

/** A city, a district or a ward, as the buyer chooses it. */
export interface RegionData {
  id: string
  name: string
  /** What a typed text is looked for in, where that isn't the name. */
  search?: string | undefined
}

/** Stands for the ward of a district without wards. */
export const noWard: RegionData = { id: '', name: '' }

/** The whole country, with the kinds of addresses beside it. */
export const RegionModel = record({
  listCities: list(CityModel, 'cities'),
  listAddressTypes: list(RegionType, 'address_types'),
})
export type RegionModel = Of<typeof RegionModel>
