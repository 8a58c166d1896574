/*
 * Fills the shared station picker with the railway's stations. The page passes on the choice it
 * was opened with and adds the train's own words, matching rules and card. The picker gets
 * fetchStations as its loader, so the page keeps no state of its own.
 */
import { ok } from '@/platform/result/result'
import { PickStations } from '../../base/station-picker/pick-stations'
import type { StationChoice } from '../../base/station-picker/station-choice'
import type { TrainStation } from '../railway'
import { getRailway } from '../trains-api'
import { trainStationKind, trainStationWords } from './train-station-kind'

export default function TrainStationsPage(choice: StationChoice<TrainStation>) {
  return (
    <PickStations
      kind={trainStationKind}
      words={trainStationWords}
      choice={choice}
      load={fetchStations}
      card={({ code, name, city }) => (
        <span className="flex items-center gap-12">
          <span className="w-60 shrink-0 rounded-4 bg-surface py-8 text-center font-bold text-14 text-utility-ink">
            {code}
          </span>
          <span className="min-w-0">
            <span className="block text-16 text-utility-ink">{name}</span>
            <span className="block text-12 text-utility-muted">{city}</span>
          </span>
        </span>
      )}
    />
  )
}

/**
 * A failed answer is passed on untouched, so the picker gets the failure itself and not an empty
 * list.
 */
async function fetchStations() {
  const railway = await getRailway()
  return railway.ok ? ok(railway.value.stations) : railway
}
