/*
 * Runs fetchProgramme against mocked answers for a cinema's schedule and for the film list, with
 * the clock set to an hour at which the date in Vietnam differs from the one in UTC.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, expect, test, vi } from 'vitest'
import { Cinema } from '../cinema'
import { fetchProgramme } from './cinema-programme'

/**
 * Wraps the data in the envelope of a successful answer.
 */
const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

// Gives the real clock back even when the test fails halfway.
afterEach(() => {
  vi.useRealTimers()
})

test('a week from today in Vietnam, with the films that are known', async () => {
  // 18:00 UTC on the 29th is 01:00 on the 30th in Vietnam, seven hours ahead, so the week has to
  // begin with the 30th. Faking Date alone leaves real timers to the mocked requests.
  vi.useFakeTimers({ now: new Date('2024-12-29T18:00Z'), toFake: ['Date'] })
  answerWith(
    http.post('*/films/scheduled_by_cinema', () =>
      good([
        {
          date: '2025-01-02',
          films: [
            { filmId: 7, schedules: [{ sessionId: 70 }] },
            { filmId: 8, schedules: [{ sessionId: 80 }] },
          ],
        },
        { date: '2024-12-29', films: [{ filmId: 7, schedules: [] }] },
      ]),
    ),
    http.get('*/cinema/1.0/films', () => good([{ filmId: 7, filmNameVn: 'Mùa sen nở', statusId: 1 }])),
  )
  const answer = await fetchProgramme(Cinema.make({ id: 1 }))
  const days = answer.ok ? answer.value : []
  expect(days.map(({ day, films }) => [`${day}`, films.map(({ title }) => title)])).toEqual([
    ['2024-12-30', []],
    ['2024-12-31', []],
    ['2025-01-01', []],
    ['2025-01-02', ['Mùa sen nở']],
    ['2025-01-03', []],
    ['2025-01-04', []],
    ['2025-01-05', []],
  ])
  // Place 3 is 2 January. The showing comes from the schedule, while the title checked above comes
  // from the film list; film 8 is missing there and drops out.
  expect(days[3]?.films[0]?.showings[0]?.id).toBe(70)
})
