import { expect, test } from 'vitest'
import { Room, Seat } from '../room'
import { TicketType } from '../ticket-type'
import { planOf } from './room-plan'
import { SeatChoice } from './seat-choice'

const middle = 'Bạn không thể bỏ trống 1 ghế ở giữa'
const end = 'Bạn không thể bỏ trống 1 ghế ở đầu mỗi dãy'

/** Types of the seats in each row, "x" for a normal one that is sold; seats are A1, A2, … and lie in the area of their type. */
function room(tickets: Readonly<Record<number, number>>, ...rows: readonly string[]) {
  const seats = rows.map((row, at) =>
    [...row].map((sign, place) => {
      const [areaId, status] = sign === 'x' ? [0, 1] : [Number(sign), 0]
      const type = sign === '-' ? 99 : areaId
      return Seat.make({ code: `${'ABC'[at]}${place + 1}`, type, status, data: { areaId } })
    }),
  )
  const types = Object.entries(tickets).map(([area, quantity]) =>
    TicketType.make({ areaId: Number(area), quantity }),
  )
  const choice = new SeatChoice(planOf(seats), types)
  const tap = (...codes: readonly string[]) => {
    for (const wanted of codes) {
      const place = choice.plan.flat().find(({ seat }) => seat.code === wanted)
      if (place?.group) choice.tap(place.group)
    }
  }
  return { choice, tap, codes: () => choice.seats.map(({ code }) => code).join(' ') }
}

test.each([
  ['a seat between two chosen ones', { 0: 2 }, '0000000', 'A3 A5', 'A3 A5', middle],
  ['a third seat for two tickets', { 0: 2 }, '0000000', 'A3 A5 A4', 'A5 A4', undefined],
  ['the first seat, once all are chosen', { 0: 2 }, '0000000', 'A2 A4', 'A2 A4', end],
  ['the first seat, with a ticket left for it', { 0: 3 }, '0000000', 'A2 A3', 'A2 A3', undefined],
  ['the last seat before the wall', { 0: 1 }, '0000--', 'A3', 'A3', end],
  ['a sold seat between two chosen ones', { 0: 2 }, '00x00', 'A2 A4', 'A2 A4', end],
  ['a sold seat at the end of a row', { 0: 1 }, 'x0000', 'A2', 'A2', undefined],
  ['seats that no ticket is for', { 1: 1 }, '0011', 'A2', '', undefined],
  ['a seat that was given back', { 0: 1 }, '0000', 'A1 A1', '', undefined],
])('%s', (_, tickets, row, taps, chosen, gap) => {
  const { choice, tap, codes } = room(tickets, row)
  tap(...taps.split(' '))
  expect([codes(), choice.gap]).toEqual([chosen, gap])
})

test('joined seats are taken and given back together', () => {
  const { choice, tap, codes } = room({ 3: 2, 7: 1 }, '3333', '777777')
  tap('A2', 'B5')
  expect(codes()).toBe('A1 A2 B4 B5 B6')
  expect(choice.seats[4]).toMatchObject({
    status: 9999,
    data: { clientRow: 1, clientCol: 5, clientMultipleSeatIndex: 3, clientMultipleSeatMax: 3 },
  })
  tap('B6')
  expect(codes()).toBe('A1 A2')
})

test('nobody gets half of a double seat whose other half is sold, or isn’t there', () => {
  const rows = [[0, 1, 0, 0, 0].map((status, place) => Seat.make({ code: `A${place}`, type: 3, status }))]
  expect(planOf(rows)[0]?.map(({ group }) => group?.isFree)).toEqual([false, false, true, true, false])
})

test('a seat that can’t be read leaves its neighbours in their places', () => {
  const seats = ['A1', 'A2', 'A3', 'A4'].map((code) => ({
    code,
    type: 3,
    status: code === 'A1' ? 'free' : 0,
  }))
  const [row] = planOf(Room.read({ seats: [seats] }).rows)
  expect(row?.map(({ seat, group }) => [seat.code, group?.isFree])).toEqual([
    ['', false],
    ['A2', false],
    ['A3', true],
    ['A4', true],
  ])
})

test('rows begin their joined seats anew, and short ones end with gaps', () => {
  const plan = planOf([[3], [3, 3]].map((types) => types.map((type) => Seat.make({ type }))))
  expect(plan.map((places) => places.map(({ group }) => group?.seats.length))).toEqual([
    [1, undefined],
    [2, 2],
  ])
})

test('several types of tickets for the same seats need a seat each', () => {
  const tickets = [2, 1].map((quantity) => TicketType.make({ areaId: 0, quantity }))
  const seats = [Array.from({ length: 5 }, () => Seat.make({ type: 0, status: 0, data: { areaId: 0 } }))]
  const choice = new SeatChoice(planOf(seats), tickets)
  const groups = choice.plan.flat().flatMap(({ group }) => group ?? [])
  expect(choice.fault).toBe('Bạn chưa chọn ghế.')
  for (const group of groups.slice(0, 2)) choice.tap(group)
  expect(choice.fault).toBe('Bạn chưa chọn đủ số lượng ghế.')
  if (groups[2]) choice.tap(groups[2])
  expect(choice.fault).toBeUndefined()
})
