/*
 * Draws the fields of a flight search and writes what the buyer picks into the form it is given.
 * The form bloc is the one place where the values live: a tap opens a picker with the current
 * values, and the answer goes back through form.change, which redraws the fields. A picker that
 * ends without an answer leaves the form untouched. Changing a bought ticket uses the same fields,
 * less the return day and the passengers.
 */
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { TripDates } from '../../base/dates/trip-dates'
import { TripDatesFields } from '../../base/dates/trip-dates-fields'
import type { TripEnd } from '../../base/station-picker/station-choice'
import { StationPair } from '../../base/station-picker/station-pair'
import { openPage } from '../../base/utility-pages'
import { airportKind } from '../airport'
import type { PassengerCount } from '../flight-search'
import { airportWords } from './airport-words'
import type { FlightForm } from './flight-form'
import { pickPassengers } from './pick-passengers'

interface SearchFormProps {
  form: FlightForm
  categoryId: string
  isInternational: boolean
  /** Another flight for a bought ticket is looked for: only its day, and within the country its airports, can differ. */
  isChange?: boolean
}

/** Where to, when, and how many fly. */
export function SearchForm({ form, categoryId, isInternational, isChange = false }: SearchFormProps) {
  // There is no separate flag for a round trip: a return day in the form makes it one, and
  // clearing that day makes it one-way.
  const { start, end, departure, return: wayBack, passengers, showsMissing } = useBloc(form)

  // The picker gets both airports along with the end that was tapped, and its answer holds both,
  // so the two are replaced in one change.
  const pickAirports = useOneAtATime(async (picking: TripEnd) => {
    const chosen = await openPage('flightAirports', { choice: { start, end, picking }, isInternational })
    if (chosen) form.change(chosen)
  })
  // While no departure day is chosen, a tap on either field starts with the departure: tapping the
  // return on an empty form still asks for the day out first. The airport codes are undefined
  // until chosen.
  const pickDates = useOneAtATime(async (wanted: TripDates) => {
    const dates = await openPage('pickDates', {
      ...wanted,
      picking: departure ? wanted.picking : 'departure',
      categoryId,
      from: start?.code,
      to: end?.code,
      hasReturn: !isChange,
    })
    if (dates) form.change({ departure: dates.departure, return: dates.return })
  })
  // Switching a round trip to one-way needs no new day, so the return is dropped without opening
  // the picker. Anything else goes to the picker, including a switch to a round trip, which takes
  // hold only when a return day comes back.
  const changeDates = (wanted: TripDates) => {
    if (wayBack && !wanted.isRoundTrip) form.change({ return: undefined })
    else pickDates(wanted)
  }
  // The picker starts from the present count and returns a whole new one, never a difference to
  // add.
  const changePassengers = useOneAtATime(async () => {
    const count = await pickPassengers(passengers)
    if (count) form.change({ passengers: count })
  })

  const isFixed = isChange && isInternational
  // Reminders for empty fields wait for showsMissing, so a fresh form isn't full of errors. The
  // note on one-way trips abroad waits for a departure day, and goes again as soon as a return day
  // is picked.
  return (
    <>
      <StationPair
        kind={airportKind}
        words={airportWords}
        start={start}
        end={end}
        onTap={pickAirports}
        onSwap={(stations) => form.change(stations)}
        isEnabled={!isFixed}
        nameClassName="text-20 font-bold text-utility-ink max-[389px]:text-18"
        subNameClassName="text-14 text-utility-ink"
      />
      {showsMissing && (!start || !end) && (
        <div role="alert" className="flex justify-between px-16 pt-4 text-12 text-primary">
          <span>{!start && 'Vui lòng chọn điểm đi'}</span>
          <span>{!end && 'Vui lòng chọn điểm đến'}</span>
        </div>
      )}
      <Line />
      <TripDatesFields
        trip={{ isRoundTrip: wayBack !== undefined, departure, return: wayBack }}
        hasReturn={!isChange}
        onChange={changeDates}
      />
      {showsMissing && !departure && (
        <p role="alert" className="px-16 pb-12 text-12 text-primary">
          Vui lòng chọn ngày đi
        </p>
      )}
      {!isChange && (
        <>
          <Line />
          <button
            type="button"
            onClick={changePassengers}
            className="flex w-full items-center px-16 py-12 text-left"
          >
            <span className="grow">
              <span className="block text-12 text-muted">Hành khách</span>
              <span className="mt-8 block font-bold text-14 text-body">{countText(passengers)}</span>
            </span>
            <Icon name="chevronDown" className="size-20 text-muted" />
          </button>
          <Line />
        </>
      )}
      <AnimatedSize duration={180}>
        {isInternational && !isChange && departure && !wayBack && (
          <p
            role="status"
            className="border-surface border-t-2 p-16 whitespace-pre-line text-12 text-warning"
          >
            {oneWayAbroad}
          </p>
        )}
      </AnimatedSize>
    </>
  )
}

/**
 * The rule's own border is taken away and its background drawn instead, so the colour and height
 * come from the classes.
 */
const Line = () => <hr className="mx-16 h-1 border-0 bg-line" />

/** "2 người lớn  •  1 em bé" */
const countText = ({ adult, child, infant }: PassengerCount) =>
  [`${adult} người lớn`, child > 0 && `${child} trẻ em`, infant > 0 && `${infant} em bé`]
    .filter(Boolean)
    .join('\u00a0 • ')

/**
 * The line break in this text shows because the paragraph that holds it is set to
 * whitespace-pre-line.
 */
const oneWayAbroad =
  'Bạn đang chọn mua vé một chiều quốc tế.\nLưu ý: Nếu đi du lịch, bạn phải xuất trình vé chiều về để được lên máy bay.'
