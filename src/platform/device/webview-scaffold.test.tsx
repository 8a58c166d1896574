import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '../host/fake-host'
import { Navigator } from '../navigation/navigator'
import { NavigatorView } from '../navigation/navigator-view'
import { WebviewScaffold } from './webview-scaffold'

const url = 'https://bank.example/link'

async function open(height = 600) {
  const host = fakeHost({ '/webview': { launch: null, close: null, show: null, hide: null, resize: null } })
  const navigator = new Navigator()
  navigator.restart(<p>Trang trước</p>)
  const screen = (height: number) => (
    <div style={{ width: 360, height }}>
      <NavigatorView navigator={navigator} />
    </div>
  )
  const { rerender } = await render(screen(height))
  void navigator.push(
    <WebviewScaffold url={url} appBar={<header style={{ height: 56 }}>Ngân hàng</header>} />,
  )
  await vi.waitFor(() => expect(host.callsOf('launch')).toHaveLength(1))
  const methods = () => host.calls.map(({ method }) => method)
  return { host, navigator, methods, resize: (height: number) => rerender(screen(height)) }
}

test('lies below the app bar, hidden until the page has loaded, and follows a burst of changes once', async () => {
  const { host, methods, resize } = await open()
  expect(host.callsOf('launch')).toEqual([
    expect.objectContaining({ url, hidden: true, rect: { left: 0, top: 56, width: 360, height: 544 } }),
  ])
  await host.call('/webview', 'onState', { type: 'startLoad', url })
  expect(methods()).toEqual(['close', 'launch'])
  await host.call('/webview', 'onState', { type: 'finishLoad', url })
  await vi.waitFor(() => expect(methods()).toEqual(['close', 'launch', 'show']))

  for (const height of [580, 560, 540]) await resize(height)
  await vi.waitFor(() => expect(host.callsOf('resize')).toHaveLength(1))
  expect(host.callsOf('resize')).toEqual([{ rect: { left: 0, top: 56, width: 360, height: 484 } }])
})

test('makes way for what opens above it', async () => {
  const { host, navigator, methods } = await open()
  await host.call('/webview', 'onState', { type: 'finishLoad' })
  void navigator.push(<p>Bạn có chắc?</p>, { kind: 'dialog' })
  await vi.waitFor(() => expect(methods().slice(2)).toEqual(['show', 'hide']))
  navigator.pop()
  await vi.waitFor(() => expect(methods().slice(2)).toEqual(['show', 'hide', 'show']))
})

test('its page ends with the native view, and the native view with its page', async () => {
  const first = await open()
  await first.host.call('/webview', 'onDestroy')
  expect(first.navigator.state).toHaveLength(1)

  const second = await open()
  second.navigator.pop()
  await vi.waitFor(() => expect(second.methods()).toEqual(['close', 'launch', 'close']))
})
