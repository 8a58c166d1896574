import { expect, test } from 'vitest'
import { fail, ok, type Result } from '../result/result'
import { type ListFailure, PagedList } from './paged-list'

interface Bills {
  bills: readonly string[]
  total?: number
  cursor?: string
}

/** Bills whose pages are answered by hand, in any order; their first letters are their ids. */
function start(hasMore?: (answer: Bills, count: number) => boolean) {
  const requests: { asked: unknown; answer: (answer: Result<Bills, ListFailure>) => void }[] = []
  const list = new PagedList({
    fetch: (page, month: string, before?: Bills) =>
      new Promise<Result<Bills, ListFailure>>((answer) => {
        requests.push({ asked: [page, month, before?.cursor], answer })
      }),
    itemsOf: ({ bills }) => bills,
    ...(hasMore && { hasMore }),
    idOf: (bill) => bill[0],
    filter: 'May',
  })
  const settled = () => new Promise((resolve) => setTimeout(resolve))
  const answer = async (request: number, bills: readonly string[], more: Omit<Bills, 'bills'> = {}) => {
    requests[request]?.answer(ok({ bills, ...more }))
    await settled()
  }
  const lose = async (request: number) => {
    requests[request]?.answer(fail({ kind: 'empty' }))
    await settled()
  }
  const shown = () => [list.state.status, ...list.state.items, list.state.nextPage].join(' ')
  return { list, requests, answer, lose, shown, asked: () => requests.map(({ asked }) => asked) }
}

test('every page is asked for once, with what the one before told; an empty one is the last', async () => {
  const { list, asked, answer, shown } = start()
  void list.open()
  void list.open()
  void list.loadMore()
  await answer(0, ['a', 'b', ''], { cursor: 'x' })
  expect(shown()).toBe('loaded a b  waiting')
  void list.loadMore()
  void list.loadMore()
  expect(shown()).toBe('loaded a b  loading')
  // A new bill has moved the others on.
  await answer(1, ['b', 'c', ''], { cursor: 'y' })
  void list.loadMore()
  await answer(2, [], { cursor: 'z' })
  void list.loadMore()
  expect(shown()).toBe('loaded a b  c  none')
  expect(asked()).toEqual([
    [1, 'May', undefined],
    [2, 'May', 'x'],
    [3, 'May', 'y'],
  ])
})

test('a service that goes on sending the same page has no more', async () => {
  const { list, answer, shown } = start()
  void list.open()
  await answer(0, ['a', 'b'])
  void list.loadMore()
  await answer(1, ['a', 'b'])
  expect(shown()).toBe('loaded a b waiting')
  void list.loadMore()
  await answer(2, ['a', 'b'])
  expect(shown()).toBe('loaded a b none')
})

test('pages that overlap are put in order', async () => {
  const pages = [
    [5, 2],
    [4, 1],
  ]
  const list = new PagedList({
    fetch: async (page) => ok(pages[page - 1] ?? []),
    itemsOf: (page: readonly number[]) => page,
    order: (one, other) => other - one,
  })
  await list.open()
  await list.loadMore()
  expect(list.state.items).toEqual([5, 4, 2, 1])
})

test('a total counts what has come, also what came twice', async () => {
  const { list, answer, shown } = start(({ total = 0 }, count) => count < total)
  void list.open()
  await answer(0, ['a', 'b'], { total: 3 })
  void list.loadMore()
  await answer(1, ['b', 'c'], { total: 4 })
  expect(shown()).toBe('loaded a b c none')
})

test('a page that fails is asked for again, and what came before it stays', async () => {
  const { list, asked, answer, lose, shown } = start()
  void list.open()
  await lose(0)
  expect(shown()).toBe('failed none')
  void list.load()
  expect(shown()).toBe('loading none')
  await answer(1, ['a'])
  const more = list.loadMore()
  await lose(2)
  expect(await more).toMatchObject({ ok: false })
  expect(shown()).toBe('loaded a failed')
  void list.loadMore()
  await answer(3, ['b'])
  expect(shown()).toBe('loaded a b waiting')
  expect(asked().slice(2)).toEqual([
    [2, 'May', undefined],
    [2, 'May', undefined],
  ])
})

test('a refresh replaces the list when it has come, and never mixes with it', async () => {
  const { list, asked, answer, lose, shown } = start()
  void list.open()
  await answer(0, ['a'])
  void list.loadMore()
  void list.refresh()
  expect(shown()).toBe('loaded a loading')
  await answer(2, ['n', 'a'])
  await answer(1, ['b'])
  expect(shown()).toBe('loaded n a waiting')

  void list.refresh()
  void list.loadMore()
  await lose(3)
  await answer(4, ['b'])
  expect(shown()).toBe('loaded n a b waiting')
  expect(asked()[4]).toEqual([2, 'May', undefined])
})

test('only the newest filter counts', async () => {
  const { list, asked, answer, lose, shown } = start()
  void list.open()
  await answer(0, ['a'])
  void list.loadMore()
  void list.load('June')
  void list.load('July')
  expect(shown()).toBe('loading none')
  await answer(3, ['j'])
  await answer(1, ['b'])
  await lose(2)
  expect(shown()).toBe('loaded j waiting')
  void list.loadMore()
  expect([list.state.filter, asked().at(-1)]).toEqual(['July', [2, 'July', undefined]])
})
