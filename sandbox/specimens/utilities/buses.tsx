/*
 * Shows trip cards, price sliders, a counting text and the landing scene of the bus search. The
 * trips are read from raw answers at load and turned into specimens by name, while the other
 * pieces sit in small components that hold the state their views need.
 */
import { useState } from 'react'
import { BusTrip } from '@/utilities/bus/bus-trip'
import { CountedText } from '@/utilities/bus/search/counted-text'
import { Scene } from '@/utilities/bus/search/landing/scene'
import { RangeSlider } from '@/utilities/bus/search/range-slider'
import { TripCard } from '@/utilities/bus/search/trip-card'
import { SpecimenButton } from '../../specimen-button'

/**
 * The extra route fields are merged into the sample route, but those in more are spread over the
 * top level, so a route given there would replace the whole sample. The schedule runs from 23:30
 * to 05:00 the next day, which is the 330 minutes of the duration.
 */
const trip = (fare: object, more?: object, route?: object) =>
  BusTrip.read({
    company: { name: 'Xe Mây Trắng', ratings: { overall: 4, comments: 120 } },
    route: {
      from: { name: 'Hồ Chí Minh' },
      to: { name: 'Đà Lạt' },
      duration: 330,
      schedules: [
        {
          pickup_date: '2027-03-05T23:30:00Z',
          arrival_time: '2027-03-06T05:00:00Z',
          vehicle_type: 'Limousine giường phòng 22 chỗ',
          total_available_seats: 12,
          fare,
        },
      ],
      ...route,
    },
    ...more,
  })

const trips = {
  'A price': trip({ original: 200_000, discount: -1 }),
  'A discount, dearer seats, a notice and a word about the way': trip(
    { original: 200_000, discount: 180_000, max: 250_000 },
    { notification: { label: 'Nhà xe tăng cường dịp lễ', content: 'Xe có thể khác loại ghi trên vé.' } },
    { route_detail: 'Dừng nghỉ 30 phút' },
  ),
  'Little is known': BusTrip.read({}),
}

function Slider({ hasUpper }: { hasUpper: boolean }) {
  // The value stays a pair even without an upper handle; its second number then rests at the
  // maximum of 500.
  const [value, setValue] = useState<readonly [number, number]>([100, hasUpper ? 300 : 500])
  return (
    <RangeSlider
      label="Giá vé"
      min={0}
      max={500}
      steps={10}
      value={value}
      hasUpper={hasUpper}
      textOf={String}
      onChange={setValue}
    />
  )
}

function Counted() {
  // The button switches between 47 and 8, so the text is seen going both down and up, and between
  // two digits and one.
  const [count, setCount] = useState(47)
  return (
    <>
      <CountedText before="Tìm thấy " count={count} after=" chuyến xe" duration={500} />
      <SpecimenButton onTap={() => setCount(count === 47 ? 8 : 47)}>Đổi số</SpecimenButton>
    </>
  )
}

function Scenes() {
  // The count serves as the key of the box, so each tap makes React throw the old scene away and
  // mount a new one that plays from its start.
  const [played, setPlayed] = useState(0)
  return (
    <>
      <SpecimenButton onTap={() => setPlayed(played + 1)}>Xem lại</SpecimenButton>
      <div key={played} className="flex">
        <Scene scale={1} />
      </div>
    </>
  )
}

export default {
  ...Object.fromEntries(
    Object.entries(trips).map(([name, trip]) => [
      name,
      <div key={name} className="bg-surface p-16">
        <TripCard trip={trip} onTap={() => {}} />
      </div>,
    ]),
  ),
  'A range': <Slider hasUpper />,
  'A least value': <Slider hasUpper={false} />,
  'A number that changes': <Counted />,
  'Before buses can be booked': <Scenes />,
}
