/*
 * Checks the time left in a block's heading, counted from the moment its data was configured and
 * not from when it is drawn.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { HomeItemTitle } from '../goods/home-item-title'
import { BlockHeading } from './block-heading'
import { ConfiguredAt } from './header-count-down'

// 90061 seconds are 25 hours, 1 minute and 1 second: hours run past 24 and may take three digits.
test.for([
  [90061, 0, '25:01:01'],
  [360000, 0, '100:00:00'],
  [3, 2000, '00:00:01'],
] as const)('%i seconds, %i milliseconds ago, are shown as %s', async ([remainingTime, ago, shown]) => {
  const screen = await render(
    <ConfiguredAt value={Date.now() - ago}>
      <BlockHeading title={HomeItemTitle.make()} remainingTime={remainingTime} />
    </ConfiguredAt>,
  )
  await expect.element(screen.getByRole('timer')).toHaveTextContent(shown)
})

// 3 seconds, configured 9 seconds ago, were over before the first drawing.
test('an offer that ended before its heading was drawn is told as well', async () => {
  const onTimeOut = vi.fn()
  await render(
    <ConfiguredAt value={Date.now() - 9000}>
      <BlockHeading title={HomeItemTitle.make()} remainingTime={3} onTimeOut={onTimeOut} />
    </ConfiguredAt>,
  )
  await vi.waitFor(() => expect(onTimeOut).toHaveBeenCalledTimes(1))
})
