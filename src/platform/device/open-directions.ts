import { channel } from '../host/host'
import { setting } from '../settings/setting'
import { launchUrl } from './launch-url'

declare module '../host/contract' {
  interface HostCalls {
    '/geolocator openMapWithDirection'(argument: { latitude: number; longitude: number }): void
  }
}

/** Shows the way to a place in a map application. */
export async function openDirections(latitude: number, longitude: number): Promise<void> {
  const answer = await channel('/geolocator').call('openMapWithDirection', { latitude, longitude })
  if (answer.ok) return
  const query = new URLSearchParams({ api: '1', destination: `${latitude},${longitude}` })
  await launchUrl(`${setting('addresses.directions', 'https://www.google.com/maps/dir/')}?${query}`)
}
