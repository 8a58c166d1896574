import { getCurrentLocation } from '@/common/location/current-location'
import { placemarksAt } from '@/platform/device/geocoding'
import { channel } from '@/platform/host/host'
import { maybe, or } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { decimalText } from '@/platform/json/text-form'
import type { FoundPlace } from './match-area'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Lets the buyer choose a place on the app's own map, which opens at the given one; nothing when they turn back. */
    '/channel/checkout actionShowGoogleMap'(argument: [{ address: string; lat: string; long: string }]): {
      nameLocation?: string
      latLng?: { latitude: number; longitude: number }
    }
  }
}

const Answer = record({
  name: or(maybe.text('nameLocation'), ''),
  point: maybe.one(record({ latitude: maybe.real(), longitude: maybe.real() }), 'latLng'),
})

export interface PickedPlace extends FoundPlace {
  latitude: number
  longitude: number
}

/** A place that the buyer has chosen on the app's map; `noPosition` when nobody knows where to open it. */
export async function pickOnMap(): Promise<PickedPlace | 'noPosition' | undefined> {
  const position = await getCurrentLocation()
  if (!position) return 'noPosition'
  const answer = await channel('/channel/checkout').call('actionShowGoogleMap', [
    {
      address: 'Vị trí của bạn',
      lat: decimalText(position.latitude),
      long: decimalText(position.longitude),
    },
  ])
  const { name, point } = Answer.read(answer.ok ? answer.value : undefined)
  if (point?.latitude === undefined || point.longitude === undefined) return undefined
  const { latitude, longitude } = point
  return { name, latitude, longitude, placemarks: await placemarksAt(latitude, longitude) }
}
