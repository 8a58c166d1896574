/*
 * Opens a sheet over a page in a real `Navigator` and pulls it with made-up touches. The number of
 * routes in the navigator's state tells whether the sheet is still open.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { Navigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Route } from '@/platform/navigation/route'
import { showBottomSheet } from './show-bottom-sheet'

test('a sheet grows with its content up to the screen and can be pulled down, unless it is scrolled', async () => {
  const navigator = new Navigator([new Route(<p>Trang</p>)])
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={navigator} />
    </div>,
  )
  showBottomSheet(<div className="min-h-2000">Danh sách</div>, navigator)
  const content = screen.getByText('Danh sách')
  await expect.element(content).toBeVisible()
  // The content's parent is the element that scrolls.
  const sheet = content.element().parentElement as HTMLElement
  await expect.poll(() => sheet.getBoundingClientRect()).toMatchObject({ top: 0, height: 812 })

  // Away from its top, the same pull must not close the sheet.
  sheet.scrollTop = 100
  pull(content.element(), 600)
  expect(navigator.state).toHaveLength(2)
  sheet.scrollTop = 0
  pull(content.element(), 600)
  expect(navigator.state).toHaveLength(1)
  // The route goes at once, but the element may stay while the sheet leaves.
  await expect.element(content).not.toBeInTheDocument()
})

function pull(target: Element, way: number) {
  const send = (type: string, clientY: number) => {
    const touch = new Touch({ identifier: 1, target, clientX: 100, clientY })
    const touches = type === 'touchend' ? [] : [touch]
    target.dispatchEvent(
      new TouchEvent(type, { touches, changedTouches: [touch], bubbles: true, cancelable: true }),
    )
  }
  // A `way` of 600 moves the finger from 100 through 400 to 700.
  send('touchstart', 100)
  send('touchmove', 100 + way / 2)
  send('touchmove', 100 + way)
  send('touchend', 100 + way)
}
