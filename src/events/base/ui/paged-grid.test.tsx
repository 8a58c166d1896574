import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ok } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { PagedGrid } from './paged-grid'

test('a page that brings only known items is followed by the next one', async () => {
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
