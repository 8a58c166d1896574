import { channel } from '../host/host'
import { text } from '../json/fields'
import { readList } from '../json/readers'
import { type Of, record } from '../json/record'
import { type HostPosition, Position } from './position'

/** The address of a point, in parts; an unknown one is empty. */
export const Placemark = record({
  name: text(),
  street: text(),
  isoCountryCode: text(),
  country: text(),
  postalCode: text(),
  administrativeArea: text(),
  subAdministrativeArea: text(),
  locality: text(),
  subLocality: text(),
  thoroughfare: text(),
  subThoroughfare: text(),
})
export type Placemark = Of<typeof Placemark>

type PlacemarkPart =
  | 'name'
  | 'street'
  | 'isoCountryCode'
  | 'country'
  | 'postalCode'
  | 'administrativeArea'
  | 'subAdministrativeArea'
  | 'locality'
  | 'subLocality'
  | 'thoroughfare'
  | 'subThoroughfare'

declare module '../host/contract' {
  interface HostCalls {
    '/geocoding placemarksAt'(
      argument: [{ latitude: number; longitude: number; locale: string }],
    ): Partial<Record<PlacemarkPart, string>>[]
    '/geocoding pointsOf'(argument: [{ address: string; locale: string }]): HostPosition[]
  }
}

const native = channel('/geocoding')

// In which places are named.
const locale = 'vi_VN'

// Phones ask a service of their own, which may be slow.
const patience = { timeLimit: 10_000 }

/** The addresses of a point, the best one first; none when the phone can't tell. */
export async function placemarksAt(latitude: number, longitude: number): Promise<readonly Placemark[]> {
  const answer = await native.call('placemarksAt', [{ latitude, longitude, locale }], patience)
  return answer.ok ? readList(answer.value).map(Placemark.read) : []
}

/** The points that an address may mean, the best one first. */
export async function pointsOf(address: string): Promise<readonly Position[]> {
  const answer = await native.call('pointsOf', [{ address, locale }], patience)
  return answer.ok ? readList(answer.value).map(Position.read) : []
}
