/*
 * Fits the shared station picker out for buses: it supplies the loader, the wording, the grouping
 * and the look of a card, while the picker runs the page. The `choice` of the opener is passed
 * through untouched.
 */
import { HighlightText } from '@/common/ui/media/highlight-text'
import { useBloc } from '@/platform/state/use-bloc'
import { PickStations } from '../../base/station-picker/pick-stations'
import type { StationChoice } from '../../base/station-picker/station-choice'
import { busConfig } from '../bus-config'
import { type BusStation, busStationKind, isProvince } from '../bus-station'
import { getBusStations } from '../buses-api'
import { busStationWords } from './bus-station-words'
import { stationGroups } from './station-groups'

export default function BusStationsPage({ choice }: { choice: StationChoice<BusStation> }) {
  // Subscribed to rather than read once, since the groups depend on it: a configuration that
  // arrives later draws the page again with new groups.
  const config = useBloc(busConfig)
  return (
    <PickStations
      kind={busStationKind}
      words={busStationWords}
      choice={choice}
      load={getBusStations}
      group={(stations, { picking }) => stationGroups(stations, picking, config)}
      card={(station, typed) => <StationCard station={station} typed={typed.trim()} />}
    />
  )
}

const StationCard = ({ station, typed }: { station: BusStation; typed: string }) => {
  // A province gets an empty text here, which the `&&` below turns into no second line at all.
  const province = isProvince(station) ? '' : busStationKind.pickerSubName(station)
  // `HighlightText` takes a list of parts, so the whole text goes in as a single one.
  const part = (text: string) => [{ text, highlightClassName: 'text-[#00be71]' }]
  return (
    <>
      <HighlightText
        parts={part(busStationKind.pickerName(station))}
        keyword={typed}
        className="block font-medium text-16 text-ink!"
      />
      {province && (
        <HighlightText parts={part(province)} keyword={typed} className="mt-2 block text-12 text-muted!" />
      )}
    </>
  )
}
