import { useState } from 'react'
import { Seat, seatStatus } from '@/utilities/train/seat'
import { wagonMap } from '@/utilities/train/seats/wagon-map'
import { WagonPlaces } from '@/utilities/train/seats/wagon-places'
import { wagonPlans } from '@/utilities/train/seats/wagon-plans'
import { TrainTicketCard } from '@/utilities/train/tickets/train-ticket-card'
import { Train } from '@/utilities/train/train'
import { TrainItinerary } from '@/utilities/train/train-itinerary'
import { TrainRow } from '@/utilities/train/train-row'

const train = Train.read({
  MacTau: 'SE7',
  TenGaDi: 'Hà Nội',
  TenGaDen: 'Thành phố Hồ Chí Minh',
  GioDi: '06:00:00',
  GioDen: '16:45:00',
  NgayDi: '2027-03-05T06:00:00',
  NgayDen: '2027-03-06T16:45:00',
  ThoiGianChay: 2085,
  TongChoCon: 120,
})

const seats = new Map(
  Array.from({ length: 124 }, (_, index) => {
    const status = [seatStatus.free, seatStatus.free, 1, seatStatus.beingSold, seatStatus.longerWay][
      index % 5
    ]
    return [index + 1, Seat.make({ number: index + 1, price: 563 + index * 10, status: status ?? 1 })]
  }),
)

function Wagon({ layout, deck }: { layout: number; deck: number }) {
  const [chosen, setChosen] = useState<readonly (number | undefined)[]>([])
  const map = wagonMap(layout)
  return (
    <div className="w-270 bg-white p-12">
      {map && (
        <WagonPlaces
          kind={map.kind}
          lines={map.decks[deck] ?? []}
          seats={seats}
          chosen={chosen}
          onTap={({ number }) =>
            setChosen(
              chosen.includes(number) ? chosen.filter((other) => other !== number) : [...chosen, number],
            )
          }
        />
      )}
    </div>
  )
}

export default {
  'A train to choose': <TrainRow train={train} showsFreeSeats onTap={() => {}} />,
  'A chosen train': <TrainRow train={train} />,
  'A train of which little is known': <TrainRow train={Train.make()} />,
  'A ticket': (
    <TrainTicketCard
      heading="Chiều đi"
      itinerary={TrainItinerary.read({
        trainCode: 'SE7',
        isDeparture: true,
        departureTime: '2027-03-05T06:00:00',
        arrivalTime: '2027-03-06T16:45:00',
        departureStationName: 'Hà Nội',
        arrivalStationName: 'Sài Gòn',
        passengers: [
          { fullName: 'TRAN MAI', identityNo: '001190012345', wagonName: '2', seatNo: 12, ticketId: 81_012 },
          { fullName: 'TRAN AN', wagonName: '2', seatNo: 13, seatTypeDescription: 'Ngồi mềm điều hòa' },
        ],
      })}
    />
  ),
  'A ticket of which little is known': (
    <TrainTicketCard heading="Chiều về" itinerary={TrainItinerary.make()} />
  ),
  ...Object.fromEntries(
    Object.entries(wagonPlans).flatMap(([layout, { decks }]) =>
      decks.map((_, deck) => [
        `Wagon ${layout}, deck ${deck + 1}`,
        <Wagon key={layout} layout={Number(layout)} deck={deck} />,
      ]),
    ),
  ),
}
