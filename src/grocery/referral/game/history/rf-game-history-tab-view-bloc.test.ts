/*
 * Drives `RFGameHistoryTabViewBloc` against a mocked activities endpoint and checks how groups
 * merge over pages, how a refused page is asked for again and how a reminder replaces one
 * activity. `start` serves its arguments as pages 0, 1 and so on. `shown` gives a line per group,
 * or the state's kind when no histories are loaded, so a failed comparison names the state.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { RFGameHistoryTabViewBloc } from './rf-game-history-tab-view-bloc'

const group = (title: string, ...names: readonly string[]) => ({
  title,
  activities: names.map((name) => ({ title: name, zorvo_id: name })),
})

function start(...pages: readonly JsonObject[]) {
  fakeHost({})
  const service = answerWith(
    http.get('*/game-referral/activities', ({ request }) => {
      const page = Number(new URL(request.url).searchParams.get('page'))
      // A page that wasn't handed to `start` is refused; the second test relies on this for its
      // first `loadMore`.
      return pages[page] ? ogAnswer(pages[page]) : ogRefusal('')
    }),
    http.post('*/game-referral/remind-order', () => ogAnswer({ activity: { title: 'Đã nhắc' } })),
  )
  const bloc = new RFGameHistoryTabViewBloc({ sourcePageId: '', sourceBlockId: '' })
  const shown = () =>
    bloc.state.kind === 'RFGameHistoryTabViewLoadSuccess'
      ? bloc.state.histories.map(({ title, activities }) =>
          [title, ...activities.map((one) => one.title)].join(' '),
        )
      : bloc.state.kind
  return { ...service, bloc, shown }
}

test('groups go on with the next page, until there is none', async () => {
  const { bloc, shown, requests } = start(
    { histories: [group('T1', 'a'), group('T2', 'b')], next_page: '1' },
    { histories: [group('T2', 'c'), group('T3', 'd')] },
  )
  await bloc.refresh('status=1&page=7')
  // Both calls come before any answer. The second must find a load under way and send nothing, or
  // page 1 would be asked for twice.
  await Promise.all([bloc.loadMore(), bloc.loadMore()])
  expect(shown()).toEqual(['T1 a', 'T2 b c', 'T3 d'])
  await bloc.loadMore()
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?status=1&page=0', '?status=1&page=1'])
  // Page 0 replaces the groups instead of adding to them, so `c` and T3 are gone.
  await bloc.refresh('')
  expect(shown()).toEqual(['T1 a', 'T2 b'])
})

test('a page that fails can be asked for again', async () => {
  const { bloc, shown, add } = start({ histories: [group('T1', 'a')], next_page: 1 })
  await bloc.refresh('')
  await bloc.loadMore()
  expect(shown()).toEqual(['T1 a'])
  add(http.get('*/game-referral/activities', () => ogAnswer({ histories: [group('T2', 'b')] })))
  await bloc.loadMore()
  expect(shown()).toEqual(['T1 a', 'T2 b'])
})

test('a reminded friend shows what they were sent', async () => {
  const { bloc, shown } = start({ histories: [group('T1', 'a', 'b'), group('T2', 'c')] })
  await bloc.refresh('')
  if (bloc.state.kind !== 'RFGameHistoryTabViewLoadSuccess') throw new Error(bloc.state.kind)
  // Taken from the state itself, since `remind` finds the activity by identity and would miss an
  // equal copy.
  const friend = bloc.state.histories[0]?.activities[1]
  if (friend) await bloc.remind(friend)
  expect(shown()).toEqual(['T1 a Đã nhắc', 'T2 c'])
})
