/*
 * Drives SeatPicker through choosing, holding and giving back, against the sandbox's answers.
 * openPicker searches a trip, loads a picker for it and returns a helper that chooses seats by
 * number, along with the requests sent. What the railway holds is read from heldTickets, which the
 * tests share. Releases that the picker doesn't wait for are checked with waitFor, the others at
 * once.
 */
import { HttpResponse, http } from 'msw'
import trains, { heldTickets } from 'sandbox/answers/utilities/trains'
import { answerWith } from 'sandbox/testing/answer-with'
import { roundTrip } from 'sandbox/testing/train-trip'
import { expect, test, vi } from 'vitest'
import { noteOrder } from '../sent-orders'
import type { TrainTrip } from '../train-order'
import { searchTrips } from '../trains-api'
import { SeatPicker } from './seat-picker'

async function openPicker({ isOneWay = false } = {}) {
  // Tickets left by an earlier test would spoil the counts.
  heldTickets.clear()
  const sent = answerWith(...trains)
  const search = isOneWay ? { ...roundTrip, return: undefined } : roundTrip
  const found = await searchTrips(search)
  const [there, back] = found.ok ? [found.value.departure, found.value.return] : []
  // Takes the first train of a way. A failed search leaves the way there undefined, so the setup
  // throws here instead of going on without a train.
  const way = (found: typeof there) => {
    const [train] = found?.trains ?? []
    if (!train) throw new Error('No train')
    return { train, bookingCode: found?.bookingCode }
  }
  // Without a way back the key is left out, and the picker then makes the order after a single
  // hold.
  const trip: TrainTrip = { search, departure: way(there), ...(back && { return: way(back) }) }
  const picker = new SeatPicker(trip)
  await picker.load()
  /** Of the wagon on show. */
  const choose = async (...numbers: readonly number[]) => {
    // The picker starts fetching a wagon's seats without waiting for them. Until they come the
    // entry is missing or the text 'loading', so only a map ends the wait.
    const seats = await vi.waitUntil(() => {
      const seats = picker.state.seats.get(picker.state.wagon?.id)
      return typeof seats === 'object' && seats
    })
    // Gives choose's answer for each number: a text when the party is full, otherwise undefined,
    // even for a seat that was passed over.
    return numbers.map((number) => {
      const seat = seats.get(number)
      return seat && picker.choose(seat)
    })
  }
  return { ...sent, picker, choose, trip }
}

const numbers = (picker: SeatPicker) => picker.state.chosen.map(({ seat }) => seat.number)

test('only free seats are chosen, as many as travel, from any wagon', async () => {
  const { picker, choose, trip } = await openPicker()
  expect(await picker.hold()).toEqual({ message: 'Bạn chưa chọn ghế' })
  // 3 is sold, 5 is being sold, 11 kept for a longer way.
  await choose(3, 5, 11, 1)
  expect(numbers(picker)).toEqual([1])
  expect(await picker.hold()).toEqual({ message: 'Bạn chưa chọn đủ số lượng ghế' })

  // The third wagon has a seat 1 too, which shows that seats are told apart by wagon as well as by
  // number.
  const [first, , sleeper] = trip.departure.train.wagons
  if (sleeper) picker.showWagon(sleeper)
  await choose(1)
  if (first) picker.showWagon(first)
  // Three travel: with seat 1 of two wagons and now seat 2, seat 4 is one too many.
  expect(await choose(2, 4)).toEqual([undefined, 'Bạn đã chọn đủ số chỗ'])
  // Seat 2 was chosen last, yet it stands after the last seat of its own wagon and before the one
  // in wagon 3.
  expect(picker.state.chosen.map(({ wagon, seat }) => [wagon.name, seat.number])).toEqual([
    ['1', 1],
    ['1', 2],
    ['3', 1],
  ])
  // A second tap gives up seat 1 of the wagon on show; the 1 that stays is in wagon 3.
  await choose(1)
  expect(numbers(picker)).toEqual([2, 1])
})

test('seats that are held only after the buyer has left are given back', async () => {
  const { picker, choose, add, requests } = await openPicker()
  await choose(1, 2, 4)
  // Filled once the request arrives, so the test decides when the railway answers.
  let answer: (() => void) | undefined
  add(
    http.post('*/ticket/add_multiple', async () => {
      await new Promise<void>((resolve) => (answer = resolve))
      return HttpResponse.json({ error: { status: 1 }, data: [] })
    }),
  )
  const held = picker.hold()
  // While they are being held, none can be taken out of the order.
  await choose(1)
  expect(numbers(picker)).toEqual([1, 2, 4])
  // The way there isn't held yet, so there is nothing to go back to.
  expect(picker.goBack()).toBe(false)
  // With no held departure in the state, dispose releases nothing itself. The pending hold must
  // notice that it is late and do so.
  picker.dispose()
  const giveAnswer = await vi.waitUntil(() => answer)
  giveAnswer()
  expect(await held).toBeUndefined()
  expect(requests.at(-1)).toMatchObject({
    url: expect.stringContaining('delete_multiple'),
    body: [{ bookingCode: 'DI-2041' }, {}, {}],
  })
})

test('back from the order of a round trip, only the way back is chosen anew, in the time that is left', async () => {
  const { picker, choose, requests } = await openPicker()
  await choose(1, 2, 4)
  expect(await picker.hold()).toBeUndefined()
  // The deadline set with the way there; holding the way back must not extend it.
  const { heldUntil } = picker.state
  await choose(6, 7, 8)
  const held = await picker.hold()
  if (!held || !('order' in held)) throw new Error('Not held')
  expect(held.order).toMatchObject({
    departure: { bookingCode: 'DI-2041', seats: [{ seat: { number: 1 } }, {}, {}] },
    return: { bookingCode: 'VE-2042', seats: [{ description: 'Ngồi mềm điều hòa' }, {}, {}] },
    heldUntil,
  })
  expect(heldTickets.size).toBe(6)

  // Stands for coming back from the overview. The release is awaited, so three of the six tickets
  // are gone right after.
  await picker.reopen(held.order)
  expect(heldTickets.size).toBe(3)
  expect(requests.findLast(({ url }) => url.includes('delete_multiple'))?.body).toMatchObject([
    { bookingCode: 'VE-2042' },
    {},
    {},
  ])
  expect(picker.state).toMatchObject({ chosen: [], heldUntil, departure: held.order.departure })

  // goBack answers before the release is done, hence the wait.
  expect(picker.goBack()).toBe(true)
  await vi.waitFor(() => expect(heldTickets.size).toBe(0))
  expect(picker.state).toMatchObject({ chosen: [], heldUntil: undefined, departure: undefined })
})

test('seats that may have been bought are not given back, unless their order was refused', async () => {
  const { picker, choose } = await openPicker({ isOneWay: true })
  await choose(1, 2, 4)
  const held = await picker.hold()
  if (!held || !('order' in held)) throw new Error('Not held')
  // From here on the order counts as possibly bought, until takeBack is called.
  const takeBack = noteOrder(held.order)
  // A copy is passed, so recognising the order can't rest on its being the same object.
  await picker.reopen({ ...held.order })
  expect(picker.state).toMatchObject({ chosen: [], isLoading: false, heldUntil: undefined })
  expect(heldTickets.size).toBe(3)
  takeBack()
  // The picker's state was emptied by the first reopen, but the order still carries its seats, so
  // they can be released.
  await picker.reopen(held.order)
  expect(heldTickets.size).toBe(0)
})

test('all that is held is given back when the app closes all pages at once', async () => {
  const { picker, choose } = await openPicker()
  await choose(1, 2, 4)
  await picker.hold()
  await choose(6, 7, 8)
  await picker.hold()
  expect(heldTickets.size).toBe(6)
  // The way back is kept only in the picker's order, not in its state, so dispose has to look
  // there to release all six.
  picker.dispose()
  await vi.waitFor(() => expect(heldTickets.size).toBe(0))
})
