import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Showing } from './showing'

export const Actor = record({ name: strict.text('artistName'), picture: strict.text('avatar') })
export type Actor = Of<typeof Actor>

export const Film = record({
  id: maybe.text('filmId'),
  /** What buyers read. */
  title: or(strict.text('filmNameVn'), ''),
  /** What orders and events call it. */
  name: strict.text('filmName'),
  slug: strict.text(),
  poster: strict.text('filmPoster'),
  /** Wide, for lists. */
  banner: strict.text('filmBanner'),
  /** How old one must be: 0, 13, 16 or 18. */
  age: strict.int('filmAge'),
  /** In minutes. */
  duration: strict.int('filmDuration'),
  releasedAt: strict.text('publishDate'),
  status: strict.int('statusId'),
  director: strict.text('filmDirector'),
  country: strict.text('filmCountry'),
  genres: strict.text('filmCategory'),
  language: strict.text('filmLanguage'),
  formats: strict.text('filmVersion'),
  description: strict.text('filmDescription'),
  /** The trailer's id at the video site. */
  trailerId: strict.text('mediaId'),
  /** Both out of 10. */
  imdbRating: or(strict.real('imdbPoint'), 0),
  rating: or(strict.real('avgPoint'), 0),
  actors: or(strict.list(Actor, 'filmActors'), []),
  /** In the programme of a cinema. */
  showings: or(strict.list(Showing, 'schedules'), []),
})
export type Film = Of<typeof Film>

/** What the service calls films on show and those to come. */
export const filmStatus = { showing: 2, upcoming: 1, all: 3 } as const

export const isShowing = ({ status }: Film) => status === filmStatus.showing
