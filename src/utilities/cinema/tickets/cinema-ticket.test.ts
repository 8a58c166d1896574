/*
 * Checks that ticketIn makes the same ticket from the differing key names of two kinds of orders,
 * that odd values leave the rest readable, and that fileNameOf yields a plain file name.
 */
import { expect, test } from 'vitest'
import { ticketIn } from './cinema-ticket'
import { fileNameOf } from './save-code'

test.each([
  [
    'a payment’s result',
    { filmName: 'Rồng lửa', filmAge: 13, filmBanner: 'b' },
    { cinemaAddress: '1 Lê Lợi' },
  ],
  ['the order history', { name: 'Rồng lửa', age: 13, banner: 'b' }, { address: '1 Lê Lợi' }],
])('reads the ticket of %s', (_, film, cinema) => {
  // The code comes as a number here and must be read as the text "2041".
  const metadata = { film, cinema: { cinemaName: 'Sao Đêm', ...cinema }, ticketCode: 2041, stringSeats: 'C4' }
  expect(ticketIn(metadata, 'success')).toMatchObject({
    status: 'success',
    film: 'Rồng lửa',
    age: 13,
    banner: 'b',
    cinema: 'Sao Đêm',
    address: '1 Lê Lợi',
    code: '2041',
    seatsText: 'C4',
    seats: undefined,
  })
})

test('odd values don’t keep the code from the buyer', () => {
  const metadata = { film: { filmAge: 'C13' }, ticketCode: 'PHIM1', seats: [{ code: 'C4', type: 'VIP' }] }
  const concessions = [{ id: 'C1', name: 'Combo', price: '79000' }]
  expect(ticketIn({ ...metadata, concessions }, 'success')).toMatchObject({
    code: 'PHIM1',
    seats: [{ code: 'C4' }],
    snacks: [{ name: 'Combo' }],
  })
})

test.each([
  ['Rồng lửa 2', 'PHIM1_Rồng lửa 2.png'],
  ['../../Ma: "đêm"\\trắng?', 'PHIM1_ Ma đêm trắng.png'],
])('the picture of "%s" stays in the gallery’s folder', (film, name) => {
  // In the second case the run "../../" becomes one space, which stays because it follows the
  // underscore; the "?" at the end becomes a space that trim removes.
  expect(fileNameOf({ code: 'PHIM1', film })).toBe(name)
})
