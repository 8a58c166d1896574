/*
 * Feeds small raw answers through the seat map and ticket readers and draws the results in the
 * booking and ticket views. The coach is read once at load and shared by the seat and the pick-up
 * point specimens, each of which keeps its own choice in state. Tickets are read from whatever few
 * fields a specimen gives.
 */
import { useState } from 'react'
import { RadioGroup } from '@/common/ui/input/radio-group'
import { CoachView } from '@/utilities/bus/booking/coach-view'
import { PointCard } from '@/utilities/bus/booking/point-card'
import { BusTicket } from '@/utilities/bus/bus-tickets'
import { type CoachSeat, SeatMap } from '@/utilities/bus/seat-map'
import { BusTicketCard } from '@/utilities/bus/tickets/bus-ticket-card'
import { TicketNotes } from '@/utilities/bus/tickets/ticket-notes'

/**
 * Place 2 stays free even in a row that isn't, so row(1, false) leaves just 1B open while 1A, 1C
 * and 1D are taken.
 */
const row = (row: number, isFree: boolean) =>
  [1, 2, 0, 3, 4].map((place) => ({
    id: `${row}${place}`,
    seat_type: place === 0 ? 5 : 1,
    seat_code: `${row}${'ABCD'[place - 1]}`,
    fare: 350_000,
    is_available: isFree || place === 2,
  }))

const coach = SeatMap.read({
  coach_seat_template: [{ coach_num: 1, seats: [row(1, false), row(2, true), row(3, true), row(4, true)] }],
  vehicle: { seat_type: 1 },
  pickup_points: [
    { name: 'Bến xe', real_time: '05:00 05-03-2027', unfixed_point: 0 },
    { name: 'Tận nơi', address: 'Nội thành', surcharge: 30_000, surcharge_type: 1 },
  ],
})

function Coach() {
  // A tap replaces the list instead of adding to it, so at most one seat is chosen at a time.
  const [chosen, setChosen] = useState<readonly CoachSeat[]>([])
  return (
    <div className="flex h-500 flex-col bg-white">
      <CoachView map={coach} chosen={chosen} onTap={(seat) => setChosen([seat])} />
    </div>
  )
}

function Points() {
  // The choice is compared by identity, which works because the points come from the one coach
  // read at load; reading it again on a render would leave no point chosen.
  const [chosen, setChosen] = useState(coach.pickupPoints[0])
  const [address, setAddress] = useState('')
  return (
    <RadioGroup label="Điểm đón" className="flex flex-col gap-12 bg-surface p-16">
      {coach.pickupPoints.map((point) => (
        <PointCard
          key={point.name}
          point={point}
          isChosen={point === chosen}
          address={address}
          onChoose={() => setChosen(point)}
          onType={setAddress}
          onFocus={() => {}}
        />
      ))}
    </RadioGroup>
  )
}

const ticket = (data: object) => {
  const read = BusTicket.read(data)
  return (
    <div className="flex flex-col gap-16 bg-line p-16">
      <BusTicketCard ticket={read} />
      <TicketNotes ticket={read} />
    </div>
  )
}

export default {
  'A coach with chairs': <Coach />,
  'Points, one with an address to type': <Points />,
  'A ticket of which little is known': ticket({ itineraries: [{ companyName: 'Xe Mây Trắng' }] }),
  'A ticket without a trip, with a short note': ticket({ contactFirstName: 'MAI', note: 'Ghế cạnh nhau' }),
}
