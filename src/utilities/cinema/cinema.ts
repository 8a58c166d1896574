/*
 * Describes how cinemas and their chains are read from the service's JSON, with the key there
 * given for each field whose name differs. A chain holds cinemas and a cinema holds showings. Both
 * lists fall back to empty, so they can be gone through without asking whether they came.
 */
import { maybe, or, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { withOtherKeys } from './other-keys'
import { Showing } from './showing'

export const Cinema = withOtherKeys(
  record({
    id: strict.int('cinemaId'),
    name: text('cinemaName'),
    address: maybe.text('cinemaAddress'),
    /** Sent as texts. */
    latitude: maybe.real('cinemaLatitude'),
    longitude: maybe.real('cinemaLongitude'),
    chainId: strict.int('pCinemaId'),
    chainName: text('pCinemaName'),
    chainLogo: maybe.text('pCinemaLogo'),
    /** In the programme of a film. */
    showings: or(strict.rows(Showing, 'scheduleds'), []),
  }),
  { cinemaAddress: 'address' },
)
export type Cinema = Of<typeof Cinema>

export const Chain = record({
  id: strict.int('pCinemaId'),
  name: text('pCinemaName'),
  logo: maybe.text('pCinemaLogo'),
  cinemas: or(strict.rows(Cinema), []),
})
export type Chain = Of<typeof Chain>
