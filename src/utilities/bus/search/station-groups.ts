import type { StationGroup } from '../../base/station-picker/pick-stations'
import type { TripEnd } from '../../base/station-picker/station-choice'
import type { BusConfig } from '../bus-config'
import type { BusStation } from '../bus-station'

/** Puts first what the buyer has searched for lately, then what others do; each station stands once. */
export function stationGroups(
  stations: readonly BusStation[],
  picking: TripEnd,
  config: BusConfig | undefined,
): readonly StationGroup<BusStation>[] {
  const [recent = [], popular = []] =
    picking === 'start'
      ? [config?.recentSearches.from, config?.popularDepartures]
      : [config?.recentSearches.to, config?.popularArrivals]
  const byId = new Map(stations.map((station) => [station.id, station]))
  const ranked = (ids: readonly string[]) =>
    [...new Set(ids)].flatMap((id) => {
      const station = byId.get(id)
      byId.delete(id)
      return station ? [station] : []
    })
  const first = [
    { title: 'Tìm kiếm gần đây', stations: ranked(recent) },
    { title: 'Xu hướng tìm kiếm', stations: ranked(popular) },
  ]
  const rest = stations.filter((station) => byId.has(station.id))
  const titles = new Set(rest.map(kindOf))
  return [
    ...first.filter(({ stations }) => stations.length > 0),
    ...[...titles].map((title) => ({ title, stations: rest.filter((station) => kindOf(station) === title) })),
  ]
}

const kindOf = ({ type }: BusStation) => (type === 3 ? 'Tỉnh/ Thành phố' : 'Quận - Huyện')
