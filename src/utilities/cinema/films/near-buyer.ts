import { measureDistance } from '@/common/location/measure-distance'
import type { UserLocation } from '../../base/location/location-service'
import type { Chain, Cinema } from '../cinema'

/**
 * The kilometres from the buyer to a cinema; nothing when either place isn't known, or the buyer has chosen a city by
 * hand.
 */
export function distanceTo({ latitude, longitude }: Cinema, user: UserLocation): number | undefined {
  const isKnown = [latitude, longitude, user.latitude, user.longitude].every((part) => part !== undefined)
  return user.status === 'Found' && isKnown ? measureDistance(user, { latitude, longitude }) : undefined
}

/** The nearest cinemas first; those that are somewhere unknown last, as they came. */
export function nearestFirst(cinemas: readonly Cinema[], user: UserLocation): readonly Cinema[] {
  const distances = new Map(cinemas.map((cinema) => [cinema, distanceTo(cinema, user) ?? Infinity]))
  const of = (cinema: Cinema) => distances.get(cinema) ?? Infinity
  return cinemas.toSorted((one, other) => (of(one) === of(other) ? 0 : of(one) - of(other)))
}

/** The cinemas by their chains, in the order in which these first come. */
export function chainsOf(cinemas: readonly Cinema[]): readonly Chain[] {
  const chains = new Map<number | undefined, Chain>()
  for (const cinema of cinemas) {
    const { chainId: id, chainName: name, chainLogo: logo } = cinema
    const chain = chains.get(id) ?? { id, name, logo, cinemas: [] }
    chains.set(id, { ...chain, cinemas: [...chain.cinemas, cinema] })
  }
  return [...chains.values()]
}
