/*
 * Checks that two fingers can enlarge the scrolling views, and that one finger on an enlarged page
 * neither refreshes it nor pulls its sheet away. The first test changes the browser's real scale,
 * the second replaces the scale that the page reads.
 */
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GiftCodeBottomSheet } from '@/common/redeem/gift-code-bottom-sheet'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { TabController } from '@/common/ui/frame/tab-controller'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { drag, line, spread } from '@/common/ui/scroll/finger'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { Navigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Route } from '@/platform/navigation/route'
import { letFingersMoveEnlarged } from './let-fingers-move-enlarged'

const text = <p className="h-2000">Điều kiện áp dụng</p>

/** The browser enlarges the whole window, in which the tests have a frame. */
const scale = () => top?.visualViewport?.scale ?? 0
const session = () => cdp() as unknown as { send(method: string, params: object): Promise<unknown> }
/**
 * The scale belongs to the browser window and not to what a test renders, so it would carry over
 * to the next test unless it were set back.
 */
const restore = () => session().send('Emulation.setPageScaleFactor', { pageScaleFactor: 1 })
beforeEach(restore)
afterEach(restore)

test.for<[string, ReactNode]>([
  ['page', <Scroller key="page">{text}</Scroller>],
  [
    'tab',
    <TabBarViewClone key="tab" controller={new TabController(1)}>
      {[<Scroller key="">{text}</Scroller>]}
    </TabBarViewClone>,
  ],
  [
    'sheet of gifts',
    <GiftCodeBottomSheet key="sheet" heightFactor={0.2} isExpanded={false} onExpand={() => {}}>
      {text}
    </GiftCodeBottomSheet>,
  ],
])('two fingers enlarge a %s', async ([, view]) => {
  await render(<div className="h-800">{view}</div>)
  await spread({ x: 180, y: 400 })
  // Polled, since the new scale may show only some time after the fingers have moved.
  await expect.poll(scale).toBeGreaterThan(1.2)
})

test('an enlarged page and its sheet are moved about, neither loaded anew nor pulled away', async () => {
  const view = window.visualViewport
  if (!view) throw new Error('This browser has no visual viewport')
  letFingersMoveEnlarged()
  const enlarge = (size: number) => {
    // Puts a fixed scale in place of the real one and sends the resize event by which a page
    // learns of such a change.
    vi.spyOn(view, 'scale', 'get').mockReturnValue(size)
    view.dispatchEvent(new Event('resize'))
  }
  const refresh = vi.fn(async () => {})
  const page = (
    <Scroller>
      <RefreshIndicator onRefresh={refresh} />
      {text}
    </Scroller>
  )
  const navigator = new Navigator([new Route(page)])
  await render(
    <div className="relative h-800">
      <NavigatorView navigator={navigator} />
    </div>,
  )
  // Runs 400 pixels straight down, far enough to refresh the page or close the sheet at normal
  // size. The same pull is used at both scales, so only the scale can make the difference.
  const pull = () => drag(line({ x: 180, y: 300 }, { x: 180, y: 700 }, 12), { hold: 150 })
  enlarge(2)
  await pull()
  enlarge(1)
  expect(refresh).not.toHaveBeenCalled()
  await pull()
  // Proves that the earlier pull was held back by the scale and not by being too short.
  expect(refresh).toHaveBeenCalledOnce()

  // Not awaited, as the sheet has to stay open for the pulls that follow.
  void showSheet(<p className="h-600">Quà tặng</p>, { navigator, entrance: { duration: 0 } })
  // The pull starts at this very point, so the sheet must lie there first, or the finger would
  // take hold of the page below.
  await expect.poll(() => document.elementFromPoint(180, 300)?.textContent).toBe('Quà tặng')
  enlarge(2)
  await pull()
  enlarge(1)
  // The page and the sheet are both still on the stack; once the sheet has been pulled away at
  // normal size, one route is left.
  expect(navigator.state).toHaveLength(2)
  await pull()
  await expect.poll(() => navigator.state.length).toBe(1)
})
