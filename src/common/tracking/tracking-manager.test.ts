/*
 * Follows events from the tracking functions to a fake host and compares the recorded calls,
 * including their order. The sending functions return nothing to wait for, so the tests poll until
 * the expected number of calls has arrived. The second test goes through the signal of drawing
 * errors instead of calling a tracker.
 */
import { expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { viewErrors } from '@/platform/report/error-boundary'
import { trackViewErrors } from './track-view-errors'
import { sendEventToFireBase, trackingEvent, trackingFirebaseEvent, trackingScreen } from './tracking-manager'

test('events reach the host in order; those without a name are dropped', async () => {
  const host = fakeHost()
  sendEventToFireBase({ a: null, b: '', c: 0, d: 'x', e: [] }, 'view_event_template')
  // Dropped for its empty name, like the event below with an empty `actionName`; so five calls
  // here leave three at the host.
  trackingFirebaseEvent('', { a: 1 })
  // Null arrives as it is, since only `sendEventToFireBase` removes absent values and empty texts.
  trackingFirebaseEvent('banner', { a: null })
  trackingEvent({ groupName: 'BilvoGroup', sourceName: 'category_item', actionName: '', label: '' })
  trackingScreen('DailySale')
  await vi.waitFor(() => expect(host.calls).toHaveLength(3))
  expect(host.calls).toEqual([
    event('view_event_template', { c: 0, d: 'x', e: [] }),
    event('banner', { a: null }),
    { channel: '/channel/main', method: 'actionTrackingScreen', argument: [{ screenName: 'DailySale' }] },
  ])
})

test('analytics hear of views that fail to draw', async () => {
  const host = fakeHost()
  const stop = trackViewErrors()
  viewErrors.send(new TypeError('no price, otp=123456'))
  // The error was sent before listening stopped, so its event still arrives.
  stop()
  await vi.waitFor(() => expect(host.calls).toHaveLength(1))
  const error_message = 'TypeError: no price, otp=***'
  expect(host.calls).toEqual([
    event('view_error', { center: 'dc2', error_type: 'event_exception', error_message }),
  ])
})

function event(sourceName: string, customTrackingData: object) {
  return {
    channel: '/channel/main',
    method: 'actionTrackingEvent',
    argument: [{ sourceName, customTrackingData }],
  }
}
