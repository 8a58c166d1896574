/*
 * Draws one leg as a vertical timeline: the departure on top, then the flying time with the
 * airline and its extras, and the arrival at the bottom. `Call` draws both ends, with its dot and
 * alignment changed for the arrival. A note about the stop follows when the leg has a transit
 * time.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { journeyText } from '@/platform/format/time-texts'
import { type Airport, fullAirportName } from '../airport'
import { airportTime } from '../airport-time'
import type { FlightLeg } from '../flight-leg'

/** One hop of a flight: where and when it leaves and lands, and what flies. */
export function FlightLegView({ leg }: { leg: FlightLeg }) {
  // The texts default to empty so that "undefined" can't be read on the page. `transitDuration`
  // has no default on purpose: its absence hides the note about the stop, while a value of 0 would
  // still show it.
  const { airline = '', flightNumber = '', serviceClassName = '', transitDuration, addons = [] } = leg
  return (
    <div className="p-16 text-12 text-utility-ink">
      <div className="relative">
        <span className="absolute top-11 bottom-25 left-96 w-px bg-line-strong" />
        <Call airport={leg.from} time={leg.departureTime} />
        <div className="my-12 flex items-center">
          <p className="w-83 shrink-0 pr-12 text-right">{journeyText(leg.duration)}</p>
          <DownwardPlane />
          <div className="min-w-0 grow rounded-8 bg-surface p-16">
            <div className="flex items-start gap-9">
              <ImageEx url={leg.logo} width={25} fit="contain" />
              <p className="text-muted">
                <b className="block text-14 text-utility-ink">{leg.airlineName}</b>
                {airline}
                {flightNumber} - {serviceClassName}
              </p>
            </div>
            {addons.length > 0 && (
              <ul className="mt-8 flex flex-col gap-8 text-14">
                {addons.map(({ icon, text }) => (
                  <li key={text} className="flex items-start gap-9">
                    <span className="mt-2 flex w-25 shrink-0 justify-center">
                      <ImageEx url={icon} width={16} height={16} />
                    </span>
                    {text}
                  </li>
                ))}
              </ul>
            )}
          </div>
        </div>
        <Call airport={leg.to} time={leg.arrivalTime} isArrival />
      </div>
      {transitDuration !== undefined && (
        <p className="mt-16 rounded-8 bg-success-tint px-16 py-12">
          Quá cảnh {journeyText(transitDuration)} tại sân bay {leg.to?.name}
        </p>
      )}
    </div>
  )
}

/**
 * Both the airport and the time may be undefined but must be passed, so a caller can't forget one
 * unnoticed.
 */
interface CallProps {
  airport: Airport | undefined
  time: string | undefined
  isArrival?: boolean
}

/**
 * The default object lets the lines below read from an unknown airport without a check. The prop
 * `time` is renamed to `text`, which frees the name for the parsed value.
 */
function Call({ airport = {}, time: text, isArrival = false }: CallProps) {
  // Without a time the date and hour stay blank, while the note on local time and the dot remain,
  // so the timeline keeps its shape.
  const time = airportTime(text)
  // City and country are filtered before they are joined, so when one is missing no stray comma is
  // left.
  const { cityName, country, code = '' } = airport
  return (
    <div className={`flex gap-32 ${isArrival ? 'items-end' : 'items-start'}`}>
      <p className="relative w-83 shrink-0 text-center text-14">
        {time?.format('dd/MM/yyyy')}
        <b className="block text-20">{time?.format('HH:mm')}</b>
        <span className="block whitespace-nowrap text-11 text-utility-muted">(Giờ địa phương)</span>
        <span
          className={`absolute left-92 size-9 rounded-full ${isArrival ? 'bottom-20 bg-ink-soft' : 'top-7 bg-line-strong'}`}
        />
      </p>
      <p className="min-w-0">
        <b className="block text-16">{[cityName, country].filter(Boolean).join(', ')}</b>
        {fullAirportName(airport)} ({code})
      </p>
    </div>
  )
}

/**
 * The path points up and is turned by 180 degrees. Its white ground covers the timeline behind it.
 * The widths belong together: 83 for the text, 4 of margin and half of 19 put its centre at 96.5,
 * as do the dots at 92 plus half of 9, on the line that starts at 96. Changing one means moving
 * the others.
 */
const DownwardPlane = () => (
  <svg
    viewBox="0 0 24 24"
    aria-hidden="true"
    className="relative mr-10 ml-4 size-19 shrink-0 rotate-180 bg-white"
  >
    <path
      fill="currentColor"
      className="text-info"
      d="M21 16v-2l-8-5V3.5a1.5 1.5 0 0 0-3 0V9l-8 5v2l8-2.5V19l-2 1.5V22l3.5-1 3.5 1v-1.5L13 19v-5.5z"
    />
  </svg>
)
