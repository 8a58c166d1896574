/*
 * Drives a Navigator and the NavigatorView that draws it, by direct calls and by taps, and checks
 * the answers, the stack and what is on the screen. `show` draws whichever stack `navigator` holds
 * at that moment, so tests that swap or restart it do so first. The stack changes at once, but the
 * drawing follows in a microtask and its animations later still, which is why checks of the screen
 * mostly wait.
 */
import { lazy } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '../host/fake-host'
import { Navigator, rootNavigator } from './navigator'
import { NavigatorView } from './navigator-view'
import { Route } from './route'
import { showDialog } from './show-dialog'
import { hideKeyboard, useBackHandler, useClose, useLifecycle, useNavigator } from './use-route'

let navigator: Navigator

beforeEach(() => {
  navigator = new Navigator([new Route(<Page name="Nhà" />)])
})

/**
 * The places in the swipe test are pixels of this width: 100 is about 27 percent of it, 300 is 80
 * percent.
 */
const show = () =>
  render(
    <div data-testid="phone" style={{ width: 375, height: 812 }}>
      <NavigatorView navigator={navigator} />
    </div>,
  )

test('closing the only page leaves the module, and no empty screen behind', async () => {
  const host = fakeHost({ '/native': { actionCloseScreen: null } })
  navigator = rootNavigator
  // The root stack outlives a single test, so it is given a known first page here, before it is
  // drawn.
  navigator.restart(<Page name="Nhà" />)
  const screen = await show()
  await screen.getByRole('button', { name: 'Đóng Nhà' }).click()
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')).toHaveLength(1))
  await expect.element(screen.getByRole('heading', { name: 'Nhà' })).toBeVisible()
})

test('a page answers what it is closed with, and nothing when it is dismissed, replaced or removed', async () => {
  const screen = await show()
  const closed = navigator.push(<Page name="Giỏ hàng" answer="mua" />)
  await screen.getByRole('button', { name: 'Đóng Giỏ hàng' }).click()
  expect(await closed).toBe('mua')

  // A tap at once may be the second of two.
  const dismissed = navigator.push(<p>Hộp thoại</p>, { kind: 'dialog', duration: 300 })
  // The exact name keeps "Đóng Nhà" from matching, and the corner keeps the click away from the
  // middle, where the dialog may lie.
  await screen.getByRole('button', { name: 'Đóng', exact: true }).click({ position: { x: 5, y: 5 } })
  expect(await dismissed).toBeUndefined()

  const replaced = navigator.push(<Page name="A" />)
  // Closed routes have left the state even while they slide out, so index 1 is page A.
  void navigator.replace(navigator.state[1] as Route, <Page name="B" />)
  expect(await replaced).toBeUndefined()

  const removed = navigator.push(<Page name="C" />)
  // No route passes, so `popUntil` keeps the first one: of Nhà, B and C only Nhà remains.
  navigator.popUntil(({ name }) => name === 'nowhere')
  expect(await removed).toBeUndefined()
  await expect.element(screen.getByText('C', { exact: true })).not.toBeInTheDocument()
  await expect.element(screen.getByText('Nhà', { exact: true })).toBeVisible()
})

test('a tap reaches no page while one of them is on its way in or out', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const screen = await show()
  // Long enough that the animations can't end by themselves while the second tap is made; the same
  // route also takes this long to leave.
  const slow = { duration: 60_000 }
  const order = vi.fn(() => void navigator.pop())
  const open = vi.fn(() => void navigator.push(<FullButton name="Thanh toán" onClick={order} />, slow))
  void navigator.push(<FullButton name="Đặt mua" onClick={open} />)
  // Most of the way is done early: by then the second of two quick taps would meet the other page.
  const tapAgain = async () => {
    const moving = () => document.getAnimations().filter(({ playState }) => playState === 'running')
    // The stack changes before its animations start, so a tap without this wait could come too
    // early.
    await expect.poll(moving).not.toHaveLength(0)
    // About 27 percent of the time, but with the easing of a slide nearly 80 percent of the way.
    for (const animation of moving()) animation.currentTime = 16_000
    await screen.getByTestId('phone').click({ force: true })
    // Finishing settles the animations' promises, on which the view waits before it takes the
    // layer as shown or drops it.
    for (const animation of moving()) animation.finish()
  }
  await screen.getByRole('button', { name: 'Đặt mua' }).click()
  await tapAgain()
  expect(order).not.toHaveBeenCalled()

  await screen.getByRole('button', { name: 'Thanh toán' }).click()
  await tapAgain()
  expect(order).toHaveBeenCalledOnce()
  // The second tap came while "Đặt mua" was being uncovered; a second call would mean that it got
  // through.
  expect(open).toHaveBeenCalledOnce()
})

test('a covered page keeps its scroll position and is hidden from view and from readers', async () => {
  const screen = await show()
  const home = screen.getByTestId('scroller')
  home.element().scrollTop = 300
  void navigator.push(<p>Trang trên</p>)
  // The page below is hidden only once the upper one has fully come in, so this also waits for the
  // slide.
  await vi.waitFor(() => expect(getComputedStyle(home.element()).visibility).toBe('hidden'))
  expect(home.element().closest('[inert]')).not.toBeNull()
  navigator.pop()
  await expect.element(home).toBeVisible()
  expect(home.element().scrollTop).toBe(300)
  await expect.element(screen.getByText('Trang trên')).not.toBeInTheDocument()
})

test('pages hear of being covered by routes of every kind, and of what is opened as one change', async () => {
  const events: string[] = []
  navigator.restart(<Page name="Nhà" tell={(event) => events.push(event)} />)
  await show()
  await vi.waitFor(() => expect(events).toEqual(['drawn']))
  void navigator.push(<p>Hộp thoại</p>, { kind: 'dialog' })
  // Replacing all above the page never uncovers it.
  void navigator.pushAndRemoveUntil(({ kind }) => kind === 'page', <p>Tờ</p>, { kind: 'sheet' })
  navigator.pop()
  // The dialog brings the pause, the sheet in its place brings nothing, and the pop brings the
  // resume. There is no wait here: the page has to hear of it during the calls themselves.
  expect(events).toEqual(['drawn', 'pause', 'resume'])
})

test('the address history shrinks when a page has left the screen, not when it is closed', async () => {
  const gone: string[] = []
  navigator.changes.listen(({ kind, route }) => kind === 'gone' && gone.push(route.address ?? ''))
  await show()
  void navigator.push(<p>Trang</p>, { address: '/su-kien/a', duration: 60 })
  navigator.pop()
  // While a view draws the stack, the navigator sends "popped" at once but leaves "gone" to the
  // view.
  expect(gone).toEqual([])
  await vi.waitFor(() => expect(gone).toEqual(['/su-kien/a']))
})

test('a popup closes the open ones, unless it is an overlay', async () => {
  await show()
  const first = showDialog(<p>Một</p>, { navigator })
  void showDialog(<p>Hai</p>, { navigator })
  expect(await first).toBeUndefined()
  void showDialog(<p>Ba</p>, { navigator, overlay: true })
  // The first page, "Hai" and "Ba": the overlay has left the dialog beneath it open.
  expect(navigator.state).toHaveLength(3)
})

test('back goes to the inner stack first, and a page may hold it', async () => {
  const inner = new Navigator([new Route(<p>Bước 1</p>)])
  const held = vi.fn(() => true)
  const screen = await show()
  void navigator.push(<NavigatorView navigator={inner} />)
  void inner.push(<Holding held={held} />)
  // The handler exists only once the page is mounted, so "back" has to wait for it.
  await expect.element(screen.getByText('Bước 2')).toBeVisible()

  expect(navigator.back()).toBe(true)
  expect(inner.state).toHaveLength(2)
  held.mockReturnValue(false)
  // No longer held, "back" pops the inner stack from two routes to one. The next call finds
  // nothing to pop in there and closes the outer page instead.
  navigator.back()
  expect(inner.state).toHaveLength(1)
  navigator.back()
  expect(navigator.state).toHaveLength(1)
  expect(navigator.back()).toBe(false)
})

test('a page that had to be loaded holds "back" from the moment it can be seen', async () => {
  const screen = await show()
  const Late = lazy(async () => ({ default: Holding }))
  void navigator.push(<Late held={() => true} />)
  // Runs at each change of the document and answers null until the text is there, so "back" is
  // pressed at the first sight of the page.
  const seen = vi.fn(() => screen.getByText('Bước 2').query() && navigator.back())
  const observer = new MutationObserver(seen)
  observer.observe(screen.container, { childList: true, subtree: true })
  await vi.waitFor(() => expect(seen).toHaveReturnedWith(true))
  observer.disconnect()
  // `back` answers true for a pop as well, so only the length of the stack shows that the page has
  // held it.
  expect(navigator.state).toHaveLength(2)
})

test.each([
  ['a field that opens a choice', <input key="field" aria-label="Ngày" readOnly />, true],
  ['a field that would bring up the phone’s keyboard', <input key="field" aria-label="Ngày" />, false],
])('the focus comes back from a popup to %s: %o', async (_, field, comesBack) => {
  navigator.restart(field)
  const screen = await show()
  await screen.getByRole('textbox').click()
  void navigator.push(<p>Lịch</p>, { kind: 'dialog' })
  await expect.element(screen.getByRole('dialog')).toHaveFocus()
  navigator.pop()
  // Without this wait the second row would pass too early: a dialog that still has the focus isn't
  // the field either.
  await expect.poll(() => document.activeElement?.getAttribute('role')).not.toBe('dialog')
  expect(document.activeElement === screen.getByRole('textbox').element()).toBe(comesBack)
})

test.each([
  ['a field', <input key="field" aria-label="Ngày" />, '[data-page]'],
  ['a button', <button key="button" type="button" aria-label="Ngày" className="size-48" />, 'button'],
])('putting the keyboard away from %s keeps the focus on the page', async (_, view, focused) => {
  navigator.restart(view)
  const screen = await show()
  await screen.getByLabelText('Ngày').click()
  hideKeyboard()
  // A field has to give up the focus for the keyboard to go, and the page takes it; a button
  // simply keeps it.
  expect(document.activeElement?.matches(focused)).toBe(true)
})

test('a finger from the left edge pushes the page away, or lets it slide back', async () => {
  const screen = await show()
  void navigator.push(<p>Trang trên</p>, { duration: 50 })
  const page = screen.getByText('Trang trên')
  await vi.waitFor(() =>
    expect(getComputedStyle(screen.getByTestId('scroller').element()).visibility).toBe('hidden'),
  )

  await swipe(page.element(), [5, 60, 100])
  await expect.poll(() => page.element().getBoundingClientRect().left).toBe(0)
  // During the swipe the page below was made visible by an inline style, which must be cleared
  // when the upper page settles back.
  expect(getComputedStyle(screen.getByTestId('scroller').element()).visibility).toBe('hidden')

  await swipe(page.element(), [5, 150, 300])
  await expect.element(page).not.toBeInTheDocument()
  await expect.element(screen.getByTestId('scroller')).toBeVisible()
  // The page below is moved aside during a swipe, by 6 percent when the upper one is at 0.2 of its
  // way, and must end up at zero.
  expect(screen.getByTestId('scroller').element().getBoundingClientRect().left).toBe(0)
})

async function swipe(target: Element, [start = 0, ...places]: number[]) {
  const send = (type: string, clientX: number) => {
    const touch = new Touch({ identifier: 1, target, clientX, clientY: 400 })
    // `touches` lists the fingers still on the screen, so it is empty at the end; the lifted one
    // is found in `changedTouches`.
    const touches = type === 'touchend' ? [] : [touch]
    target.dispatchEvent(
      new TouchEvent(type, { touches, changedTouches: [touch], bubbles: true, cancelable: true }),
    )
  }
  send('touchstart', start)
  for (const place of places) {
    // Slow enough not to count as a fling.
    await new Promise((resolve) => setTimeout(resolve, 150))
    send('touchmove', place)
  }
  // Lifts the finger where it last was, so that the end adds no movement of its own.
  send('touchend', places.at(-1) ?? 0)
}

/**
 * Fills its page, so that a tap in the middle of the phone would hit it whenever its page can be
 * reached.
 */
const FullButton = ({ name, onClick }: { name: string; onClick: () => void }) => (
  <button type="button" className="size-full" onClick={onClick}>
    {name}
  </button>
)

function Holding({ held }: { held: () => boolean }) {
  useBackHandler(held)
  return <p>Bước 2</p>
}

function Page({ name, answer, tell }: { name: string; answer?: string; tell?: (event: string) => void }) {
  const close = useClose()
  // The stack's length is read as the page is drawn: one drawn alone gets the test id "scroller",
  // one pushed above another gets none, so the id finds the first page.
  const own = useNavigator()
  useLifecycle({
    onFirstFrame: () => tell?.('drawn'),
    onPause: () => tell?.('pause'),
    onResume: () => tell?.('resume'),
  })
  return (
    <div data-testid={own.state.length === 1 ? 'scroller' : undefined} className="h-full overflow-y-auto">
      <h1>{name}</h1>
      <button type="button" onClick={() => close(answer)}>
        Đóng {name}
      </button>
      <div className="h-2000" />
    </div>
  )
}
