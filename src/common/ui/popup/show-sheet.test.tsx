/*
 * Drives a real sheet in a browser with touches and reads its place on the screen. `open` builds a
 * navigator with one page, shows the sheet over it and waits until it rests, so that each test
 * starts with the sheet's top at 300. The tests then cover the ways to close it, the options that
 * prevent them, the keyboard and a separate time for the way in.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { drag, line, touch } from '@/common/ui/scroll/finger'
import { Navigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Route } from '@/platform/navigation/route'
import { type SheetOptions, showSheet } from './show-sheet'

/** A sheet 500 high on a screen of 800, with a list of 1000 inside. */
async function open(options: SheetOptions = {}) {
  const navigator = new Navigator([new Route(<p>Trang</p>)])
  const screen = await render(
    <div className="relative h-800">
      <NavigatorView navigator={navigator} />
    </div>,
  )
  const answer = showSheet(
    <div className="flex h-500 flex-col">
      <h2 className="h-100">Chọn ga</h2>
      <ul aria-label="Các ga" className="min-h-0 overflow-y-auto overscroll-contain">
        <li className="h-1000">Hà Nội</li>
      </ul>
    </div>,
    { navigator, ...options },
  )
  const title = screen.getByText('Chọn ga')
  const top = () => Math.round(title.element().getBoundingClientRect().top)
  // The sheet stands at the bottom: 800 - 500 = 300.
  await expect.poll(() => title.query() && top()).toBe(300)
  // Nothing can be touched before the sheet has come to rest.
  await expect.poll(() => document.elementFromPoint(200, 320)).toBe(title.element())
  const list = screen.getByRole('list', { name: 'Các ga' }).element()
  // The page itself is the first route, so a second one means the sheet.
  const isOpen = () => navigator.state.length > 1
  return { navigator, screen, answer, title, top, list, isOpen }
}

/**
 * Starts inside the list, which begins at 300 + 100 = 400.
 */
const pull = (way: number) => line({ x: 200, y: 450 }, { x: 200, y: 450 + way }, 12)
/**
 * Longer than the 100 ms in which a lift still counts as a fling, so the distance alone decides.
 */
const gently = { hold: 150 }

test('a drag scrolls the list back first and then pulls the sheet, which closes from half-way down', async () => {
  const { answer, title, top, list, isOpen } = await open()
  list.scrollTop = 80
  // The list takes 80 of the 200 pixels; the remaining 120 or so are 0.24 of the sheet's height,
  // too little to close it.
  await drag(pull(200), {
    hold: 150,
    meanwhile: async () => {
      await expect.poll(() => list.scrollTop).toBe(0)
      await expect.poll(top).toBeGreaterThan(300)
    },
  })
  await expect.poll(top).toBe(300)
  expect(isOpen()).toBe(true)

  // The list is at its start now, so the sheet gets the whole way: 290 / 500 = 0.58, more than
  // half.
  await drag(pull(290), gently)
  await expect.poll(isOpen).toBe(false)
  expect(await answer).toBeUndefined()
  await expect.element(title).not.toBeInTheDocument()
})

test('a fast fling closes it from anywhere', async () => {
  const { isOpen } = await open()
  // 180 / 500 = 0.36 would not be enough without the speed.
  await drag(line({ x: 200, y: 320 }, { x: 200, y: 500 }, 5), { isFling: true })
  await expect.poll(isOpen).toBe(false)
})

test('a second finger on a sheet that is being pulled leaves it in its place', async () => {
  const { top, isOpen } = await open()
  await drag(line({ x: 200, y: 320 }, { x: 200, y: 400 }), {
    ...gently,
    // The second touch comes while the sheet is 80 pixels down; on release it has to settle back.
    meanwhile: () =>
      touch('touchStart', [
        { x: 200, y: 400 },
        { x: 300, y: 420 },
      ]),
  })
  await expect.poll(top).toBe(300)
  expect(isOpen()).toBe(true)
})

// Each row pairs the options with whether the sheet is still open after a tap beside it, a drag
// and the system's back.
test.for<[SheetOptions, { tap: boolean; drag: boolean; back: boolean }]>([
  [{}, { tap: false, drag: false, back: false }],
  [{ isDismissible: false }, { tap: true, drag: false, back: false }],
  [{ enableDrag: false }, { tap: false, drag: true, back: false }],
  [{ closesOnBack: false }, { tap: false, drag: false, back: true }],
])('%o leaves it open after: %o', async ([options, stays]) => {
  // Opens a new sheet for each act, since the one before may have closed it.
  const check = async (isOpenAfter: boolean, act: (navigator: Navigator) => unknown) => {
    const { navigator, screen, isOpen } = await open(options)
    await act(navigator)
    // The poll would pass at once on an open sheet, so a wrong closing gets time to happen first.
    if (isOpenAfter) await new Promise((resolve) => setTimeout(resolve, 100))
    await expect.poll(isOpen).toBe(isOpenAfter)
    await screen.unmount()
  }
  const tap = async () => {
    // 100 is above the sheet's top at 300, so this hits the barrier.
    await touch('touchStart', { x: 200, y: 100 })
    await touch('touchEnd')
  }
  await check(stays.tap, tap)
  await check(stays.drag, () => drag(pull(320), gently))
  await check(stays.back, (navigator) => navigator.back())
})

test('stands on the keyboard', async () => {
  const { top } = await open()
  const view = window.visualViewport
  if (!view) throw new Error('This browser has no visual viewport')
  const height = vi.spyOn(view, 'height', 'get').mockReturnValue(innerHeight - 260)
  view.dispatchEvent(new Event('resize'))
  // The keyboard covers 260, and 300 - 260 = 40. The listener measures within the event, so no
  // poll is needed.
  expect(top()).toBe(40)
  // Enlarged with two fingers, less of the page is seen without a keyboard.
  const scale = vi.spyOn(view, 'scale', 'get').mockReturnValue(2)
  height.mockReturnValue(innerHeight / 2)
  view.dispatchEvent(new Event('resize'))
  expect(top()).toBe(300)
  for (const size of [height, scale]) size.mockRestore()
})

test('can be there at once, and still slide away', async () => {
  // The 0 holds for the way in only; the long way out leaves time to see the sheet moving.
  const { navigator, title, top } = await open({ entrance: { duration: 0 }, duration: 5000 })
  navigator.pop()
  await expect.poll(top).toBeGreaterThan(300)
  await expect.element(title).toBeInTheDocument()
})
