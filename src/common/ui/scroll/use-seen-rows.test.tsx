/*
 * Runs useSeenRows in a scroller in the browser and checks which row positions it tells of, and
 * when the first row counts as gone. Both tests draw the same list of 200-pixel rows in a
 * 600-pixel box, move it by setting scrollTop and then wait for the mocks, since the observers
 * answer later. The rows live in a Cubit, so a test can change them from outside while the list
 * stays mounted.
 */
import { useRef } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import { Scroller } from './scroller'
import { useSeenRows } from './use-seen-rows'

test('Rows are seen as soon as a part of them shows, and not below another page', async () => {
  const onSeen = vi.fn()
  const onFirstRowGone = vi.fn()
  const rows = new Cubit<readonly number[]>(Array.from({ length: 40 }, (_, position) => position))
  rootNavigator.restart(<List {...{ rows, onSeen, onFirstRowGone }} />)
  const screen = await render(
    <div style={{ height: 600 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // The hook tells the same positions repeatedly, so the Set keeps one of each in the order first
  // told. Clearing the mock makes the next call cover only what comes after.
  const seen = () => {
    const positions = new Set(onSeen.mock.calls.map(([position]) => position))
    onSeen.mockClear()
    return [...positions]
  }
  await vi.waitFor(() => expect(onSeen).toHaveBeenCalled())
  // The fourth only touches the lower edge.
  expect(seen()).toEqual([0, 1, 2])
  // The view now spans 1005 to 1605: row 5 still shows 195 pixels, and row 8, which begins at
  // 1600, shows 5, a share of 0.025 against the least of 0.001.
  screen.getByTestId('scroller').element().scrollTop = 1005
  await vi.waitFor(() => expect(onFirstRowGone).toHaveBeenLastCalledWith(true))
  expect(seen()).toEqual([5, 6, 7, 8])

  void rootNavigator.push(<p>Trang khác</p>)
  await expect.element(screen.getByText('Trang khác')).toBeVisible()
  onSeen.mockClear()
  // Each new array makes the hook report again, which must stay silent while the list is covered.
  rows.update((items) => [...items])
  rows.update((items) => items.slice(0, 30))
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(seen()).toEqual([])
  rootNavigator.pop()
  await vi.waitFor(() => expect(onSeen).toHaveBeenCalled())
  expect(seen()).toEqual([5, 6, 7, 8])
  screen.getByTestId('scroller').element().scrollTop = 0
  await vi.waitFor(() => expect(onFirstRowGone).toHaveBeenLastCalledWith(false))
})

test('A jump to the page’s start passes a list further down, whose first row is then no longer gone', async () => {
  const onSeen = vi.fn()
  const onFirstRowGone = vi.fn()
  const rows = new Cubit<readonly number[]>([0, 1, 2, 3, 4, 5, 6, 7, 8, 9])
  const screen = await render(
    <div style={{ height: 600 }}>
      <List {...{ rows, onSeen, onFirstRowGone }} above={1000} />
    </div>,
  )
  const scroller = screen.getByTestId('scroller').element()
  scroller.scrollTop = 1000
  await vi.waitFor(() => expect(onSeen).toHaveBeenCalled())
  scroller.scrollTop = 2000
  await vi.waitFor(() => expect(onFirstRowGone).toHaveBeenLastCalledWith(true))
  // Row 0 passes from above the view to below it without being seen, so its own observer has no
  // change to tell. The list's share falling to 0, with its top at 1000, brings the false.
  scroller.scrollTop = 0
  await vi.waitFor(() => expect(onFirstRowGone).toHaveBeenLastCalledWith(false))
})

interface ListProps {
  rows: Cubit<readonly number[]>
  /** Pixels before the list. */
  above?: number
  onSeen: (position: number) => void
  onFirstRowGone: (isGone: boolean) => void
}

function List({ rows, above = 0, ...options }: ListProps) {
  const list = useRef<HTMLDivElement>(null)
  const items = useBloc(rows)
  const watch = useSeenRows(list, items, options)
  return (
    <Scroller data-testid="scroller">
      <div style={{ height: above }} />
      <div ref={list}>
        {items.map((item) => (
          <div key={item} ref={watch} data-position={item} style={{ height: 200 }} />
        ))}
      </div>
    </Scroller>
  )
}
