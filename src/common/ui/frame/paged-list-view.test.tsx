import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { drag, line } from '@/common/ui/scroll/finger'
import { Overlays } from '@/platform/navigation/overlays'
import { fail, ok, type Result } from '@/platform/result/result'
import { type ListFailure, PagedList } from '@/platform/state/paged-list'
import { PagedListView } from './paged-list-view'

type Answer = Result<readonly string[], ListFailure>

const lost = fail({ kind: 'unreachable', error: undefined }) as Answer

async function open(only?: (trip: string) => boolean) {
  const fetch = vi.fn<(page: number) => Promise<Answer>>()
  const list = new PagedList({ fetch: (at) => fetch(at), itemsOf: (trips) => trips })
  const show = () =>
    render(
      <div className="h-800">
        <PagedListView list={list} {...(only && { only })} empty={<p>Chưa có chuyến nào</p>} end={<p>Hết</p>}>
          {(trip, _, above) => (
            <p className="h-100">
              {above?.[0] !== trip[0] && `Tháng ${trip[0]}: `}
              {trip}
            </p>
          )}
        </PagedListView>
        <Overlays />
      </div>,
    )
  return { fetch, show }
}

const retry = page.getByRole('button', { name: 'Thử lại' })
const up = line({ x: 200, y: 600 }, { x: 200, y: 400 })
const down = [...up].reverse()

test('a list in all its forms: loading, failed, full, a page missing, its end', async () => {
  const { fetch, show } = await open()
  let answer = (_: Answer) => {}
  fetch.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  await show()
  await expect.element(page.getByRole('status')).toBeVisible()
  answer(lost)
  await expect.element(retry).toBeVisible()
  fetch.mockResolvedValueOnce(ok(['5a', '5b', '4a']))
  await retry.click()
  await expect.element(page.getByText('Tháng 4: 4a')).toBeVisible()
  await expect.element(page.getByText('5b')).toHaveTextContent(/^5b$/)

  fetch
    .mockResolvedValueOnce(lost)
    .mockResolvedValueOnce(ok(['3a']))
    .mockResolvedValueOnce(ok([]))
  await drag(up)
  await retry.click()
  await expect.element(page.getByText('3a')).toBeVisible()
  await vi.waitFor(async () => {
    await drag(up)
    expect(page.getByText('Hết').elements()).toHaveLength(1)
  })
  expect(fetch.mock.calls).toEqual([[1], [1], [2], [2], [3]])
})

test('a refresh that fails says so and leaves the list', async () => {
  const { fetch, show } = await open()
  fetch
    .mockResolvedValueOnce(ok(['5a']))
    .mockResolvedValueOnce(lost)
    .mockResolvedValueOnce(ok([]))
  await show()
  await expect.element(page.getByText('5a')).toBeVisible()
  await drag(down)
  await expect.element(page.getByText('Không tải được dữ liệu.')).toBeVisible()
  await expect.element(page.getByText('5a')).toBeVisible()
  await drag(down)
  await expect.element(page.getByText('Chưa có chuyến nào')).toBeVisible()
})

test('what a view shows may be on a later page: it isn’t called empty before all have come', async () => {
  const { fetch, show } = await open((trip) => trip.startsWith('1'))
  fetch
    .mockResolvedValueOnce(ok(['5a']))
    .mockResolvedValueOnce(ok(['4a']))
    .mockResolvedValueOnce(ok(['1a']))
    .mockResolvedValueOnce(ok([]))
  await show()
  await expect.element(page.getByText('Tháng 1: 1a')).toBeVisible()
  await expect.element(page.getByText('Hết')).toBeVisible()
  expect(fetch).toHaveBeenCalledTimes(4)
})
