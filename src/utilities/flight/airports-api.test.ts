/*
 * Checks the memory of `getAirports`: a failure isn't kept, a list is. The memory lasts as long as
 * the module, so the failing call has to come before the successful ones.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { getAirports } from './airports-api'

test('airports are asked for once for each kind of flight, and again after a failure', async () => {
  finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true })
  const refused = answerWith(http.all('*', () => HttpResponse.json({ error: { status: 0 } })))
  expect((await getAirports()).ok).toBe(false)
  expect(refused.requests).toHaveLength(1)

  const { requests } = answerWith(
    http.get('*/flight/4.0/airs/airports', ({ request }) => {
      // The code depends on the query, so a list kept under the wrong kind would be noticed.
      const code = request.url.endsWith('?intl=true') ? 'CDG' : 'HAN'
      return HttpResponse.json({ error: { status: 1 }, data: [{ code }] })
    }),
  )
  for (const isInternational of [false, true, false, true]) {
    expect(await getAirports({ isInternational })).toEqual({
      ok: true,
      value: [{ code: isInternational ? 'CDG' : 'HAN' }],
    })
  }
  // Four calls, two requests: the second round is answered from memory.
  expect(requests).toHaveLength(2)
})
