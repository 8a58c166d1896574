import { CalendarDay } from '@/platform/format/calendar-day'
import { ok } from '@/platform/result/result'
import type { Cinema } from '../cinema'
import { fetchCinemaDays, fetchFilms } from '../cinema-api'
import type { Film } from '../film'
import { dayOf } from '../vietnam-time'

export interface ProgrammeDay {
  day: CalendarDay
  /** With their showings on that day. */
  films: readonly Film[]
}

/**
 * What a cinema shows today and in the six days that follow. Its own programme knows little of the films; those that
 * nobody knows more of are left out.
 */
export async function fetchProgramme(cinema: Cinema) {
  const [days, films] = await Promise.all([fetchCinemaDays(cinema), fetchFilms('all')])
  if (!days.ok) return days
  if (!films.ok) return films
  const known = new Map(films.value.map((film) => [film.id, film]))
  const today = CalendarDay.today()
  return ok(
    Array.from({ length: 7 }, (_, place): ProgrammeDay => {
      const day = today.plus(place)
      const shown = days.value.find(({ date }) => dayOf(date)?.valueOf() === day.valueOf())?.films ?? []
      const complete = shown.map(({ id, showings }) => {
        const film = known.get(id)
        return film && { ...film, showings }
      })
      return { day, films: complete.filter((film) => film !== undefined) }
    }),
  )
}
