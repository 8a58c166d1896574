import { expect, onTestFinished, test, vi } from 'vitest'
import { fakeHost } from '../host/fake-host'
import { followBrowserBack } from './browser-back'
import { Navigator } from './navigator'
import { Route } from './route'

test('the browser goes back through the routes, also after some were closed by the module', async () => {
  const navigator = new Navigator([new Route('Đầu')])
  // A window of its own: going back here would take the test runner's page away.
  const view = open(URL.createObjectURL(new Blob(['<title>Trang'], { type: 'text/html' })))
  if (!view) throw new Error('No window could be opened')
  await vi.waitFor(() => expect(view.document.title).toBe('Trang'))
  onTestFinished(() => view.close())
  const { history } = view
  const start = history.length
  followBrowserBack(navigator, view)
  for (const page of ['A', 'B', 'C']) void navigator.push(page)
  expect(history.length).toBe(start + 3)

  const moved = new Promise((resolve) => view.addEventListener('popstate', resolve, { once: true }))
  navigator.pop()
  void navigator.push('D')
  await moved
  expect(history.state.depth).toBe(3)
  history.back()
  await vi.waitFor(() => expect(navigator.top?.content).toBe('B'))

  // A page that holds back keeps its entry.
  const release = navigator.top?.holdBack(() => true)
  history.back()
  await vi.waitFor(() => expect(history.state?.depth).toBe(2))
  expect(navigator.top?.content).toBe('B')
  release?.()
  navigator.popUntil(() => false)
  await vi.waitFor(() => expect(history.state?.depth ?? 0).toBe(0))

  // A first page with an exit of its own keeps an entry, however often it is asked to leave.
  const exit = vi.fn()
  navigator.onExit = exit
  expect(history.state.depth).toBe(1)
  history.back()
  await vi.waitFor(() => expect(exit).toHaveBeenCalledOnce())
  expect(history.state.depth).toBe(1)
  navigator.onExit = undefined
  await vi.waitFor(() => expect(history.state?.depth ?? 0).toBe(0))

  // So does one that wants to hear of "back", and the app closes the module when it doesn't hold it.
  const host = fakeHost()
  const hold = vi.fn(() => true)
  const letGo = navigator.state[0]?.holdBack(hold)
  navigator.exitChanged.send()
  expect(history.state.depth).toBe(1)
  history.back()
  await vi.waitFor(() => expect(hold).toHaveBeenCalledOnce())
  expect(host.callsOf('actionCloseScreen')).toEqual([])
  hold.mockReturnValue(false)
  await vi.waitFor(() => expect(history.state?.depth).toBe(1))
  history.back()
  await vi.waitFor(() => expect(host.callsOf('actionCloseScreen')).toHaveLength(1))
  letGo?.()
})

test('a frame that has gone on and is away again costs no step back', async () => {
  const navigator = new Navigator([new Route('Đầu')])
  const view = open(URL.createObjectURL(new Blob(['<title>Trang'], { type: 'text/html' })))
  if (!view) throw new Error('No window could be opened')
  await vi.waitFor(() => expect(view.document.title).toBe('Trang'))
  onTestFinished(() => view.close())
  followBrowserBack(navigator, view)
  void navigator.push('A')

  const frame = view.document.createElement('iframe')
  frame.src = view.location.href
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }))
  view.document.body.append(frame)
  await loaded
  frame.contentWindow?.history.pushState(null, '')
  frame.remove()
  navigator.pop()
  await vi.waitFor(() => expect(view.history.state).toBeNull())
})
