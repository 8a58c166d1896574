/*
 * Checks the rules of a bus booking without showing a page: how many seats can be taken, when
 * PointPicker lets the buyer go on, what the service is sent, and how a contact is matched to a
 * saved passenger. The first three tests build on the sandbox's map and order, varied through
 * spread copies, so the expected ids, times and amounts change with those fixtures.
 */
import { busMap as map, busOrder as order } from 'sandbox/testing/bus-order'
import { expect, test } from 'vitest'
import { SavedPassenger } from '../../base/passengers/passenger-info'
import type { BusPoint, CoachSeat } from '../seat-map'
import { bookingBody, supplierFees } from './booking-body'
import { chooseSeat } from './choose-seat'
import { contactDraft, contactOf, filledWith } from './contact-draft'
import { PointPicker } from './point-picker'

const { seats = [] } = order
/**
 * The casts rely on the order of the fixture, the station before the door that asks for an
 * address. Nothing checks this at run time.
 */
const [station, door] = map.pickupPoints as [BusPoint, BusPoint]
const [office] = map.pickupTransfers as [BusPoint]
const [hotel] = map.dropOffPoints as [BusPoint]

test.each([
  [0, 0],
  [1, 1],
  [undefined, 2],
])('an order that takes at most %s seats gets %s of two', (maxSeats, count) => {
  // When chooseSeat gives nothing, the seats chosen so far stand. That is how a limit of 0 leaves
  // the list empty, while no limit lets both seats in.
  const take = (chosen: readonly CoachSeat[], seat: CoachSeat) =>
    chooseSeat(chosen, seat, { ...map, maxSeats }) ?? chosen
  const chosen = seats.reduce(take, [] as readonly CoachSeat[])
  expect(chosen).toHaveLength(count)
  // Choosing a seat again gives it back. reduce walks the list it started with, so each chosen
  // seat gets its turn although the result shrinks.
  expect(chosen.reduce(take, chosen)).toEqual([])
})

test('both ends are needed, with the address that a point asks for and keeps', () => {
  const picker = new PointPicker(order, map)
  // The elements are evaluated from left to right, so end and warning are read after confirm has
  // changed them.
  const confirm = () => [picker.confirm(), picker.state.end, picker.state.warning]
  expect(picker.offered('pickup').stops).toEqual([station, door])
  expect(confirm()).toEqual([false, 'pickup', 'Vui lòng chọn Điểm đón để tiếp tục mua vé.'])
  picker.choose(door)
  // Blanks alone don't count as an address.
  picker.type('  ')
  expect(confirm()).toEqual([false, 'pickup', 'Vui lòng nhập địa chỉ Điểm đón để tiếp tục mua vé.'])
  picker.type('12 Hàng Bạc')
  picker.choose(office)
  // A complete pickup leads on to the drop-off but is still false, because that end is open. Its
  // warning waits for the next try.
  expect(confirm()).toEqual([false, 'dropOff', undefined])
  expect(confirm()).toEqual([false, 'dropOff', 'Vui lòng chọn Điểm trả để tiếp tục mua vé.'])
  picker.choose(hotel)
  expect(confirm()).toEqual([true, 'dropOff', undefined])
  picker.show('pickup')
  // The office was chosen in between, and the address typed for the door must have outlived it.
  picker.choose(door)
  expect(picker.order).toMatchObject({ pickup: { address: '12 Hàng Bạc' }, dropOff: { point: hotel } })

  const nowhere = new PointPicker(order, { ...map, dropOffPoints: [] })
  nowhere.choose(station)
  expect(nowhere.confirm()).toBe(true)
})

test('the service hears of the points as they are, and what is paid on board', () => {
  const atDoor = { ...order, pickup: { point: door, address: '12 Hàng Bạc' }, dropOff: { point: hotel } }
  // The door's surcharge is paid online and is a supplier fee. The hotel's is paid on board, so it
  // is 0 here and appears as 60.000 in the booking.
  expect(supplierFees(atDoor)).toEqual({ busService: 10_000, pickupFee: 20_000, dropoffFee: 0 })
  expect(bookingBody(atDoor, {})).toMatchObject({
    tripCode: '29.1290.2027-03-05.3',
    seats: ['A1|', 'B1|'],
    pickupId: 2,
    pickup: '12 Hàng Bạc',
    pickupTime: '04:30',
    isPickupUserAddress: true,
    dropOffInfo: 'Khách sạn',
    dropOffUnchargedFee: 60_000,
    unchargedFee: 60_000,
  })

  const shuttle = bookingBody({ ...order, pickup: { point: office } }, {})
  expect(shuttle).toMatchObject({
    transferId: 1,
    transfer: 'Văn phòng',
    dropOffPointId: null,
    dropOffInfo: null,
    dropOffPointTime: '',
    isDropOffUserAddress: false,
  })
  // What doesn't apply must be missing altogether, not null.
  for (const name of ['pickupId', 'unchargedFee', 'customerIdNumber', 'note', 'routeDetail'])
    expect(shuttle).not.toHaveProperty(name)
})

test('a contact tells which saved passenger it is, as long as that one is still saved', () => {
  const mai = SavedPassenger.make({ id: 'mai', lastName: 'TRAN', idNumber: '012345678' })
  const draft = filledWith(contactDraft.state, mai)
  // A copy of the passenger, so the match can't rest on object identity. It is second in the list,
  // hence index 1.
  const needs = { needsIdNumber: true, saved: [SavedPassenger.make({ id: 'nam' }), { ...mai }] }
  expect(contactOf(draft, needs)).toMatchObject({ contactPassengerIndex: 1, idNumber: '012345678' })
  // The draft still has the ID number, but a trip that doesn't need it leaves it out.
  const other = contactOf(draft, { needsIdNumber: false, saved: [] })
  expect([other.contactPassengerIndex, other.idNumber]).toEqual([undefined, undefined])
})
