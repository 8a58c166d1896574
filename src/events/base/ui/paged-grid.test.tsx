/*
 * Runs PagedGrid with a real PagedList in a browser, over small fake services, to check that
 * loading goes on by itself where a page adds nothing new or a request is lost.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fail, ok } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { PagedGrid } from './paged-grid'

test('a page that brings only known items is followed by the next one', async () => {
  // Page 2 repeats page 1, so the grid gains no row from it; page 3 must be asked for all the
  // same. Pages past the third are empty.
  const pages = [['nồi'], ['nồi'], ['chảo']]
  const list = new PagedList({
    fetch: async (asked) => ok(pages[asked - 1] ?? []),
    itemsOf: (items) => items,
    idOf: (item) => item,
  })
  await render(
    <PagedGrid list={list} empty="">
      {(item) => item}
    </PagedGrid>,
  )
  await expect.element(page.getByText('chảo')).toBeVisible()
  expect(page.getByText('nồi').elements()).toHaveLength(1)
})

test.each([
  ['failed', () => Promise.resolve(fail({ kind: 'timeout' as const }))],
  ['was overtaken', () => new Promise<never>(() => {})],
])('a next page that %s comes once the list has been loaded anew', async (_, lose) => {
  const asked: number[] = []
  const list = new PagedList({
    fetch: async (asking) => {
      asked.push(asking)
      // Loses just the first request for page 2. When it is asked for again, after the refresh,
      // asked holds four entries, and it is answered.
      return asking === 2 && asked.length === 2 ? lose() : ok([['nồi'], ['chảo']][asking - 1] ?? [])
    },
    itemsOf: (items) => items,
    idOf: (item) => item,
  })
  await render(
    <PagedGrid list={list} empty="">
      {(item) => item}
    </PagedGrid>,
  )
  // Refreshing sooner would leave no lost request to recover from.
  await expect.poll(() => asked).toEqual([1, 2])
  await list.refresh()
  await expect.element(page.getByText('chảo')).toBeVisible()
  // The refresh starts again at 1, and the empty page 3 ends the list.
  await expect.poll(() => asked).toEqual([1, 2, 1, 2, 3])
})
