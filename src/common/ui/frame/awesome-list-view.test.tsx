/*
 * Mounts the list in a frame 800 high and moves a finger over it, since paging, refreshing and
 * folding the header begin with a drag. `list` supplies three rows unless a test overrides them,
 * and `Growing` keeps the rows in state so that loaded ones show up. The tests then count calls of
 * the mocks and measure edges, polling where a result follows the gesture.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { drag, line } from '@/common/ui/scroll/finger'
import { fail } from '@/platform/result/result'
import { AwesomeListView } from './awesome-list-view'

const trips = (count: number) => Array.from({ length: count }, (_, trip) => trip + 1)

/**
 * Three rows of 100 leave most of the 800 free, so the end is in view from the start, and a list
 * that loaded on sight would be noticed.
 */
const list = (props: Partial<Parameters<typeof AwesomeListView<number>>[0]>) => (
  <div style={{ height: 800 }}>
    <AwesomeListView items={trips(3)} keyOf={(trip) => trip} {...props}>
      {(trip) => <div className="h-100">Chuyến {trip}</div>}
    </AwesomeListView>
  </div>
)

function Growing({ load }: { load: () => Promise<unknown> }) {
  const [items, setItems] = useState(trips(3))
  const onLoadMore = async () => {
    const answer = await load()
    // An empty answer counts as success and adds three rows; a failure is handed on so that the
    // list can offer its retry button.
    if (!answer) setItems((known) => trips(known.length + 3))
    return answer
  }
  return list({ items, onLoadMore })
}

const up = line({ x: 200, y: 600 }, { x: 200, y: 400 })
const down = [...up].reverse()
const pause = () => new Promise((resolve) => setTimeout(resolve, 600))

test('asks for more when the buyer drags towards the end, again after a failure, and never by itself', async () => {
  const load = vi.fn(async (): Promise<unknown> => undefined)
  // The first call answers with a failure, the second rejects, and from the third on the plain
  // mock succeeds; both kinds of failure must lead to the same button.
  load.mockResolvedValueOnce(fail('noAnswer')).mockRejectedValueOnce(new Error('Mất mạng'))
  const screen = await render(<Growing load={load} />)
  const retry = screen.getByRole('button', { name: 'Thử lại' })

  await drag(down)
  await pause()
  expect(load).not.toHaveBeenCalled()

  await drag(up)
  await expect.element(retry).toBeVisible()
  await retry.click()
  await expect.poll(() => load.mock.calls.length).toBe(2)
  await expect.element(retry).toBeVisible()
  // Leaves time for an unwanted third request to show, as the end is still in view after the
  // failure.
  await pause()
  expect(load).toHaveBeenCalledTimes(2)

  await drag(up)
  await expect.element(screen.getByText('Chuyến 6')).toBeVisible()
  await expect.element(retry).not.toBeInTheDocument()
})

test('pulling it down refreshes it once', async () => {
  let finish = () => {}
  const onRefresh = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)))
  const screen = await render(list({ onRefresh, items: trips(30) }))
  const spinner = screen.getByRole('progressbar')
  // A pull of 60 is too short to refresh; the 200 of `down` is enough.
  await drag(line({ x: 200, y: 300 }, { x: 200, y: 360 }))
  expect(onRefresh).not.toHaveBeenCalled()
  await drag(down)
  await expect.element(spinner).toBeVisible()
  await drag(down)
  expect(onRefresh).toHaveBeenCalledTimes(1)
  finish()
  await expect.element(spinner).not.toBeInTheDocument()
})

test('the placeholder comes before the rows, and the empty view fills the place of none', async () => {
  const empty = <p className="grow">Không có chuyến nào</p>
  const screen = await render(list({ empty, placeholder: <p>Đang tìm</p> }))
  expect(screen.container).toHaveTextContent('Đang tìm')
  await screen.rerender(list({ empty, placeholder: false }))
  expect(screen.container).toHaveTextContent('Chuyến 1Chuyến 2Chuyến 3')
  const header = { view: <p>Ngày đi</p>, maxExtent: 120, minExtent: 60 }
  await screen.rerender(list({ empty, items: [], header }))
  expect(screen.getByText('Không có chuyến nào').element().getBoundingClientRect()).toMatchObject({
    top: 120,
    bottom: 800,
  })
})

test('its header never stays half-way', async () => {
  const header = { view: <p className="h-full">Ngày đi</p>, maxExtent: 120, minExtent: 60 }
  const screen = await render(list({ items: trips(30), header }))
  const bottom = () => Math.round(screen.getByText('Ngày đi').element().getBoundingClientRect().bottom)
  const height = () => Math.round(screen.getByText('Ngày đi').element().getBoundingClientRect().height)
  const slowly = { hold: 150 }

  await drag(line({ x: 200, y: 600 }, { x: 200, y: 560 }), {
    ...slowly,
    // Proves that the header did shrink; otherwise a drag that moved nothing would pass the check
    // for 120 as well.
    meanwhile: () => expect.poll(height).toBeLessThan(120),
  })
  await expect.poll(height).toBe(120)
  // Fifteen pixels more than before tip it over: after 40 it springs back to 120, after 55 it
  // folds to 60.
  await drag(line({ x: 200, y: 600 }, { x: 200, y: 545 }), slowly)
  await expect.poll(bottom).toBe(60)
  await drag(line({ x: 200, y: 600 }, { x: 200, y: 400 }), slowly)
  expect([bottom(), height()]).toEqual([60, 60])
})
