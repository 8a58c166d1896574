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

test.each([
  ['Rồng lửa 2', 'PHIM1_Rồng lửa 2.png'],
  ['../../Ma: "đêm"\\trắng?', 'PHIM1_ Ma đêm trắng.png'],
])('the picture of "%s" stays in the gallery’s folder', (film, name) => {
  expect(fileNameOf({ code: 'PHIM1', film })).toBe(name)
})
