/*
 * Renders GoogleMap against a fake script, once failing and once delivering a fake map. The
 * failure has to come first: it lets the loader try again, whereas a loaded library is kept for
 * later maps.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GoogleMap } from './google-map'

/** Answers for Google’s script, which no test may fetch. */
function serveGoogle(answer: (script: HTMLScriptElement) => void) {
  // Nothing is really appended, so no request goes out. The answer waits for a microtask, as a
  // real script also answers only after the loader has finished its setup.
  vi.spyOn(document.head, 'append').mockImplementation((script) => {
    if (script instanceof HTMLScriptElement) queueMicrotask(() => answer(script))
  })
}

test('speaks with Google’s map, and gives way when there is none', async () => {
  const listeners: Record<string, () => void> = {}
  const panTo = vi.fn()
  class FakeMap {
    setOptions = vi.fn()
    panTo = panTo
    getCenter = () => ({ lat: () => 10.5, lng: () => 106.5 })
    addListener = (event: string, listener: () => void) => {
      listeners[event] = listener
    }
  }
  const props = { apiKey: 'k', onMove: vi.fn(), onRest: vi.fn(), onFailure: vi.fn() }

  serveGoogle((script) => script.onerror?.(new Event('error')))
  const failed = await render(<GoogleMap {...props} center={{ lat: 10, long: 106 }} />)
  await vi.waitFor(() => expect(props.onFailure).toHaveBeenCalledOnce())
  await failed.unmount()

  serveGoogle(() => {
    // The library must be in place before the callback, which reads it from the window.
    Object.assign(window, { google: { maps: { Map: FakeMap } } })
    window.zorvoMapsLoaded?.()
  })
  const screen = await render(<GoogleMap {...props} center={{ lat: 10, long: 106 }} />)
  await vi.waitFor(() => expect(listeners.idle).toBeDefined())
  listeners.dragstart?.()
  listeners.idle?.()
  expect(props.onMove).toHaveBeenCalledOnce()
  expect(props.onRest).toHaveBeenCalledWith({ lat: 10.5, long: 106.5 })
  await screen.rerender(<GoogleMap {...props} center={{ lat: 11, long: 107 }} />)
  expect(panTo).toHaveBeenLastCalledWith({ lat: 11, lng: 107 })
  window.gm_authFailure?.()
  // Counts on from the first render: one failed script, one refused key.
  expect(props.onFailure).toHaveBeenCalledTimes(2)
})
