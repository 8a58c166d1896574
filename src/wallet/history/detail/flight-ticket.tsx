import type { ReactNode } from 'react'
import { weekdayName } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { Details } from '../../base/kit/receipt'
import { CopyButton } from './copy-button'
import type { Airport, Flight, Leg } from './order'

/** The flight out and, with a return ticket, the one back. */
export const FlightTicket = ({ legs: { out = {}, back } = {} }: Flight) => (
  <section>
    <h2 className="mb-8 text-14 font-bold">THÔNG TIN VÉ</h2>
    <LegCard {...out} />
    {back && <LegCard {...back} />}
  </section>
)

function LegCard({ bookingCode, flight, departure, arrival, minutes, passengers = [], warnings = [] }: Leg) {
  const { airlineName = '', flightNo = '', className = '' } = flight ?? {}
  return (
    <article className="mb-12 rounded-8 border border-line p-16">
      <h3 className="mb-12 text-16 font-bold">
        {departure?.city} - {arrival?.city}
      </h3>
      <Details
        rows={[
          {
            label: 'Mã đặt chỗ',
            value: bookingCode && (
              <>
                {bookingCode} <CopyButton text={bookingCode} />
              </>
            ),
          },
          { label: 'Chuyến bay', value: flight && `${airlineName} ${flightNo}/${className}` },
          { label: 'Khởi hành', value: departure && <Place {...departure} /> },
          { label: 'Đến nơi', value: arrival && <Place {...arrival} /> },
          { label: 'Tổng hành trình', value: minutes === undefined ? '' : durationText(minutes) },
        ]}
      />
      {passengers.length > 0 && (
        <Part title="Thông tin hành khách">
          <ol className="flex list-inside list-decimal flex-col gap-8 text-13">
            {passengers.map(({ name, text, luggage }, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: travellers may share a name
              <li key={at}>
                <b>{name}</b> {text}
                {luggage && (
                  <span className="mt-2 flex justify-between text-muted">
                    Hành lý ký gửi <b className="text-ink">{luggageText(luggage)}</b>
                  </span>
                )}
              </li>
            ))}
          </ol>
        </Part>
      )}
      {warnings.length > 0 && (
        <Part title="Lưu ý">
          <ul className="list-disc pl-16 text-13 text-body">
            {warnings.map((warning) => (
              <li key={warning}>{warning}</li>
            ))}
          </ul>
        </Part>
      )}
    </article>
  )
}

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <h4 className="mt-16 mb-8 text-14 font-bold">{title}</h4>
    {children}
  </>
)

function Place({ city, airportCode, terminal, date }: Airport) {
  const time = DateTime.parse(date)
  return (
    <>
      {city} ({airportCode})<span className="block font-normal text-muted">{terminal}</span>
      {time && (
        <span className="block font-normal">
          {time.format('HH:mm')} {weekdayName(time)}, {time.format('dd/MM/yyyy')}
        </span>
      )}
    </>
  )
}

/** "55 phút", "2 giờ 5 phút" */
export function durationText(minutes: number): string {
  if (minutes <= 60) return `${minutes} phút`
  const rest = minutes % 60
  return `${Math.floor(minutes / 60)} giờ${rest ? ` ${rest} phút` : ''}`
}

const luggageText = (luggage: string): string => `${luggage.replaceAll('kg ký gửi', '').trim()} Kg`
