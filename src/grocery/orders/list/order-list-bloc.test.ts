/*
 * Drives the bloc without any page, against faked answers, to check which requests it sends and
 * what each tab holds afterwards. The stress is on overlapping calls, on where a list ends and on
 * what a failure leaves standing. Each test starts with the tabs loaded and no orders yet.
 */
import { delay, HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { OrderListBloc } from './order-list-bloc'

const tabs = [
  { value: 'a&b', label: 'Đang xử lý', total: '2' },
  { value: 'history', label: 'Lịch sử' },
]

/**
 * A test's own answers go before the defaults, because msw uses the first handler that matches.
 */
async function start(...answers: Parameters<typeof answerWith>) {
  const services = answerWith(
    ...answers,
    http.get('*/order/list/tab', () => ogAnswer({ data: tabs })),
    // Two orders on each page, and no end.
    http.get('*/order/list', async ({ request }) => {
      // The numbers follow from the place asked for: skip 0 gives orders 1 and 2 and leads to 2,
      // skip 2 gives 3 and 4.
      const skip = Number(new URL(request.url).searchParams.get('skip'))
      await delay(20)
      const numbers = [skip + 1, skip + 2]
      return ogAnswer({ skip: skip + 2, list_order: numbers.map((order_number) => ({ order_number })) })
    }),
  )
  const bloc = new OrderListBloc()
  await bloc.add({ kind: 'EventFetchListTab' })
  const list = (tab = 'a&b') => bloc.state.dataMapTab.get(tab)
  const numbers = (tab?: string) => list(tab)?.listItem.map(({ orderNumber }) => orderNumber)
  return { ...services, bloc, list, numbers }
}

test('a page that was asked for before a refresh doesn’t land in the new list', async () => {
  const { bloc, numbers, requests } = await start()
  await bloc.open('a&b')
  const late = bloc.loadMore('a&b')
  // Tabs, first page, next page: the third request must be out before the refresh, or there would
  // be no late answer to discard.
  await vi.waitFor(() => expect(requests).toHaveLength(3), { interval: 1 })
  const fresh = bloc.refresh('a&b')
  await late
  // The refresh has changed the tab's round, so the late page is dropped. Otherwise 3 and 4 would
  // stand here.
  expect(numbers()).toEqual(['1', '2'])
  await fresh
  expect(numbers()).toEqual(['1', '2'])
  // Doubled calls must add one page each: the second loadMore sees isLoadingMore, and the second
  // open finds its tab filled when its turn comes.
  await Promise.all([bloc.loadMore('a&b'), bloc.loadMore('a&b'), bloc.open('history'), bloc.open('history')])
  expect([numbers(), numbers('history')]).toEqual([
    ['1', '2', '3', '4'],
    ['1', '2'],
  ])
})

test('a page that leads back to itself ends the list', async () => {
  const { bloc, numbers, requests } = await start(
    http.get('*/order/list', () => ogAnswer({ skip: 7, list_order: [{ order_number: 1 }] })),
  )
  await bloc.open('a&b', '9')
  // Asked for at 7, the answer leads to 7 again. Its orders are dropped and skip becomes 0, so the
  // next call sends nothing.
  await bloc.loadMore('a&b')
  await bloc.loadMore('a&b')
  expect(numbers()).toEqual(['1'])
  const queries = requests.map(({ url }) => Object.fromEntries(new URL(url).searchParams)).slice(1)
  expect(queries).toMatchObject([
    { tab: 'a&b', skip: '0', order_number: '9' },
    { tab: 'a&b', skip: '7' },
  ])
})

test.each([
  ['no network', () => HttpResponse.error(), 'Server Failure'],
  ['a refusal', () => ogRefusal('Bảo trì'), 'Bảo trì'],
  ['no list', () => ogAnswer({}), 'Có lỗi xảy ra. Vui lòng thử  lại.'],
])('%s in place of the tabs', async (_, answer, error) => {
  const { bloc } = await start(http.get('*/order/list/tab', answer))
  expect(bloc.state).toMatchObject({ error, isLoading: false })
})

test('a first page that fails is told in place of the orders; what fails later leaves them', async () => {
  const { bloc, list, add, numbers } = await start()
  // Each call refuses just one request; the one after it is answered as usual.
  const refuse = () => add(http.get('*/order/list', () => ogRefusal('Bảo trì'), { once: true }))
  refuse()
  await bloc.open('a&b')
  expect([list()?.error, numbers()]).toEqual(['Bảo trì', []])
  await bloc.refresh('a&b')
  expect([list()?.error, numbers()]).toEqual([undefined, ['1', '2']])

  refuse()
  await bloc.loadMore('a&b')
  refuse()
  await bloc.refresh('a&b')
  // The failed refresh keeps the orders, their place and the mark of the failed next page, so
  // loadMore below goes on from 2.
  expect([list()?.error, list()?.hasNextFailed, numbers()]).toEqual([undefined, true, ['1', '2']])
  await bloc.loadMore('a&b')
  expect([list()?.hasNextFailed, numbers()]).toEqual([false, ['1', '2', '3', '4']])
})
