/*
 * Draws the remaining time for a deadline a given number of seconds ahead and checks its wording
 * in days, hours, minutes and seconds.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { VoucherCampaignSectionRemainTime } from './voucher-campaign-section-remain-time'

beforeEach(() => {
  // Date has to stand still, or the time between computing the deadline and drawing would shorten
  // 86,399 seconds.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  return () => vi.useRealTimers()
})

test.each([
  [90_000, 'Còn {time}', 'Còn 2 ngày'],
  [86_399, 'Còn hh:ii nữa', 'Còn 23:59 giờ nữa'],
  [3599, 'Còn {time}', 'Còn 59 phút'],
  [58, '{time}', '58 giây'],
])('%i seconds: "%s" reads "%s"', async (seconds, message, expected) => {
  const deadline = Date.now() + seconds * 1000
  const screen = await render(
    <VoucherCampaignSectionRemainTime {...{ message, deadline }} onFinished={() => {}} />,
  )
  expect(screen.getByRole('timer').element().textContent).toBe(expected)
})
