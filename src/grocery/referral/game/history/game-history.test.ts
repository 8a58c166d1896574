/*
 * Runs `GameHistory` against a mocked activities endpoint and checks how pages follow each other
 * and how a reminder changes the list. `start` serves its arguments as pages 0, 1 and so on, and
 * returns the mocked service with the history. `shown` reads the state anew at each call, so a
 * test can act first and compare afterwards.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { GameHistory } from './game-history'

const group = (title: string, ...names: readonly string[]) => ({
  title,
  activities: names.map((name) => ({ title: name, zorvo_id: name })),
})

function start(...pages: readonly JsonObject[]) {
  fakeHost({})
  const service = answerWith(
    http.get('*/game-referral/activities', ({ request }) => {
      const page = Number(new URL(request.url).searchParams.get('page'))
      return pages[page] ? ogAnswer(pages[page]) : ogRefusal('')
    }),
    http.post('*/game-referral/remind-order', () => ogAnswer({ activity: { title: 'Đã nhắc' } })),
  )
  // The page=7 must not reach the service: the first test expects status=1 to be kept and the page
  // to be 0, then 1.
  const history = new GameHistory({ sourcePageId: '', sourceBlockId: '' }, 'status=1&page=7')
  const shown = () => history.state.items.map(({ heading, activity }) => `${heading} ${activity.title}`)
  return { ...service, history, shown }
}

test('pages follow each other until there is no next one', async () => {
  const { history, shown, requests } = start(
    { histories: [group('T1', 'a'), group('T2', 'b')], next_page: '1' },
    { histories: [group('T2', 'c')], next_page: '0' },
  )
  await history.load()
  await history.loadMore()
  // The second page names 0 as its next one, so this call must send nothing.
  await history.loadMore()
  expect(shown()).toEqual(['T1 a', 'T2 b', 'T2 c'])
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?status=1&page=0', '?status=1&page=1'])
})

test('a reminded friend shows what they were sent', async () => {
  const { history, shown } = start({ histories: [group('T1', 'a', 'b'), group('T2', 'c')] })
  await history.load()
  // The items are flat across groups, so 1 is `b` under T1.
  const friend = history.state.items[1]
  if (friend) await history.remind(friend.activity)
  expect(shown()).toEqual(['T1 a', 'T1 Đã nhắc', 'T2 c'])
})
