/*
 * Lets the buyer pick the airports of a trip. `PickStations` runs the page, and the functions
 * given to it load the airports, group them with the recent searches, and draw a card. The flag
 * `isInternational` reaches the loading, the grouping and the rule for which airports exclude one
 * another, so the three have to agree on it.
 */
import { HighlightText } from '@/common/ui/media/highlight-text'
import { useBloc } from '@/platform/state/use-bloc'
import { PickStations, type StationGroup } from '../../base/station-picker/pick-stations'
import type { StationChoice, TripEnd } from '../../base/station-picker/station-choice'
import { type Airport, airportKind, fullAirportName } from '../airport'
import { getAirports } from '../airports-api'
import { flightConfig } from '../flight-config'
import { airportWords } from './airport-words'
import { groupAirports, isInVietnam } from './group-airports'

interface AirportsPageProps {
  choice: StationChoice<Airport>
  isInternational: boolean
}

export default function AirportsPage({ choice, isInternational }: AirportsPageProps) {
  const recent = useBloc(flightConfig, { select: (config) => config?.recentSearches })
  // Falls back to an empty list while the configuration or its recent searches are missing, so
  // grouping still works.
  const codesOf = (picking: TripEnd) => (picking === 'start' ? recent?.departure : recent?.arrival) ?? []
  return (
    <PickStations
      kind={isInternational ? abroadKind : airportKind}
      words={airportWords}
      choice={choice}
      load={() => getAirports({ isInternational })}
      group={(airports, { picking }): readonly StationGroup<Airport>[] =>
        groupAirports(airports, codesOf(picking), isInternational)
      }
      card={(airport, typed) => <AirportCard airport={airport} typed={typed.trim()} />}
    />
  )
}

/** What the other end rules out isn't offered: itself, and a second one in Vietnam. */
const abroadKind: typeof airportKind = {
  ...airportKind,
  // With Hà Nội at one end, other airports in Vietnam count as the same and drop out. Two airports
  // abroad are compared as usual, so a pair of them stays possible.
  isSame: (one, other) => airportKind.isSame(one, other) || (isInVietnam(one) && isInVietnam(other)),
}

/**
 * Expects `typed` without blanks around it, as the caller trims it for highlighting.
 */
function AirportCard({ airport, typed }: { airport: Airport; typed: string }) {
  const { code, cityName, country } = airport
  // Wraps a single text, as `HighlightText` takes a list of parts.
  const part = (text: string) => [{ text, highlightClassName: 'text-[#00be71]' }]
  return (
    <span className="flex items-center gap-16">
      <span className="w-68 shrink-0 rounded-4 bg-surface py-8 text-center text-14 text-utility-muted">
        {code}
      </span>
      <span className="min-w-0">
        <HighlightText
          parts={part([cityName, country].filter(Boolean).join(', '))}
          keyword={typed}
          className="block font-medium text-14 text-utility-ink!"
        />
        <HighlightText
          parts={part(fullAirportName(airport))}
          keyword={typed}
          className="mt-2 block font-bold text-12"
        />
      </span>
    </span>
  )
}
