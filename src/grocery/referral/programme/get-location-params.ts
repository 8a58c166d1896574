import { mainChannel } from '@/common/session/main-channel'
import { real, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { record } from '@/platform/json/record'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Where the app delivers to now. */
    '/channel/main getCurrentAddressInfo'(): {
      full_address: string
      city: string
      district: string
      ward: string
      lat: string | number
      long: string | number
    }
  }
}

/** Where the host delivers to now, as the programme's service takes it; empty when it can't tell within a second. */
export async function getLocationParams(): Promise<JsonObject> {
  const answer = await mainChannel.call('getCurrentAddressInfo', null, { timeLimit: 1000 })
  if (!answer.ok) return {}
  const address = AddressInfo.read(answer.value)
  const { fullAddress, city, district, ward, lat, long } = address
  if (fullAddress === '') return {}
  return {
    full_address: fullAddress,
    ...{ city_name: city, district_name: district, ward_name: ward },
    ...{ lat, long },
  }
}

const AddressInfo = record({
  fullAddress: text('full_address'),
  city: text(),
  district: text(),
  ward: text(),
  lat: real(),
  long: real(),
})
