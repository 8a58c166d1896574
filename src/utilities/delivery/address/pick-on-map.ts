import { placemarksAt } from '@/platform/device/geocoding'
import type { Position } from '@/platform/device/position'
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

/** The place that the buyer chooses on the app's map, which opens at the given one; nothing when they turn back. */
export async function pickOnMap(position: Position): Promise<PickedPlace | undefined> {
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
