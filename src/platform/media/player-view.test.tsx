/*
 * Takes one video through a whole visit in a real browser: played in the page, then on the full
 * screen, then back. The same controller serves both places, so its state shows whether the video
 * went on or began anew, while the fake host records how the screen was turned. The controls'
 * timeouts are faked before anything is drawn, but the video itself runs in real time.
 */
import { sampleVideo } from 'sandbox/answers/common/sample-video'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '../host/fake-host'
import { Navigator } from '../navigation/navigator'
import { NavigatorView } from '../navigation/navigator-view'
import { PlayerView } from './player-view'
import { VideoController } from './video-controller'
import type { ControlEvent } from './video-controls'

// Drawing the clip takes a while on a busy machine.
const clip = await sampleVideo()

test('plays in the page, goes on at the same second on the full screen, and comes back paused', async () => {
  const host = fakeHost({ '/screen': { setSystemOverlays: null, setPreferredOrientations: null } })
  const controller = new VideoController(URL.createObjectURL(clip))
  const events: ControlEvent[] = []
  const navigator = new Navigator()
  navigator.restart(
    <PlayerView
      controller={controller}
      aspectRatio={16 / 9}
      startAt={8000}
      onUserControl={(event) => events.push(event)}
    />,
  )
  // The controls show and hide as the test goes on, not as the machine does.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await render(
    <div className="h-dvh">
      <NavigatorView navigator={navigator} />
    </div>,
  )
  vi.advanceTimersByTime(200)
  await page.getByRole('button', { name: 'Phát' }).click()
  // Above 8300 only if it began at the 8000 of `startAt`; from 0 it would have to play for over
  // eight seconds.
  await expect.poll(() => controller.state.position).toBeGreaterThan(8300)
  expect(controller.state).toMatchObject({ isPlaying: true, duration: 40_000 })

  const before = controller.state.position
  await page.getByRole('button', { name: 'Toàn màn hình' }).click()
  await vi.waitFor(() => expect(navigator.state).toHaveLength(2))
  await vi.waitFor(() => expect(controller.state.position).toBeGreaterThan(before + 300))
  // Had it begun at 8400, it would now be between 8700 and 11400: neither back at the start nor
  // far ahead.
  expect(controller.state.position).toBeLessThan(before + 3000)
  expect(controller.state.isPlaying).toBe(true)

  navigator.back()
  expect(controller.state.isPlaying).toBe(false)
  await expect.element(page.getByRole('button', { name: 'Toàn màn hình' })).toBeInTheDocument()
  // The controller has a single element, which moves between the pages.
  expect(document.querySelectorAll('video')).toHaveLength(1)
  // The second PLAY comes without a tap: the full screen starts the video itself.
  expect(events).toEqual(['PLAY', 'EXPAND', 'PLAY'])
  // Upright comes only once the pushed page has completed, which is after `back` returns.
  await vi.waitFor(() =>
    expect(host.callsOf('setPreferredOrientations')).toEqual([
      [{ orientations: ['landscapeLeft', 'landscapeRight'] }],
      [{ orientations: ['portraitUp', 'portraitDown'] }],
    ]),
  )
  controller.dispose()
})
