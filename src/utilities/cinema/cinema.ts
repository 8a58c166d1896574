import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { withOtherKeys } from './other-keys'
import { Showing } from './showing'

export const Cinema = withOtherKeys(
  record({
    id: strict.int('cinemaId'),
    name: or(strict.text('cinemaName'), ''),
    address: strict.text('cinemaAddress'),
    /** Sent as texts. */
    latitude: maybe.real('cinemaLatitude'),
    longitude: maybe.real('cinemaLongitude'),
    chainId: strict.int('pCinemaId'),
    chainName: or(strict.text('pCinemaName'), ''),
    chainLogo: strict.text('pCinemaLogo'),
    /** In the programme of a film. */
    showings: or(strict.list(Showing, 'scheduleds'), []),
  }),
  { cinemaAddress: 'address' },
)
export type Cinema = Of<typeof Cinema>

export const Chain = record({
  id: strict.int('pCinemaId'),
  name: or(strict.text('pCinemaName'), ''),
  logo: strict.text('pCinemaLogo'),
  cinemas: or(strict.list(Cinema), []),
})
export type Chain = Of<typeof Chain>
