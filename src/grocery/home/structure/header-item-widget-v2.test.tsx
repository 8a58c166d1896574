/*
 * Draws the heading of a block with its countdown and checks the time shown and the call at its
 * end. ConfiguredAt gives the moment from which the remaining seconds count, so elapsed time is
 * simulated by moving that moment back.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { HomeItemTitleEntity } from '@/grocery/product/home-item-title-entity'
import { HeaderItemWidgetV2 } from './header-item-widget-v2'
import { ConfiguredAt } from './widget-header-count-down'

// Hours aren't carried into days: 90061 seconds are 25 hours, 1 minute and 1 second.
test.for([
  [90061, 0, '25:01:01'],
  [360000, 0, '100:00:00'],
  [3, 2000, '00:00:01'],
] as const)('%i seconds, %i milliseconds ago, are shown as %s', async ([remainingTime, ago, shown]) => {
  const screen = await render(
    <ConfiguredAt value={Date.now() - ago}>
      <HeaderItemWidgetV2 title={HomeItemTitleEntity.make()} remainingTime={remainingTime} />
    </ConfiguredAt>,
  )
  await expect.element(screen.getByRole('timer')).toHaveTextContent(shown)
})

test('an offer that ended before its heading was drawn is told as well', async () => {
  const onTimeOut = vi.fn()
  await render(
    <ConfiguredAt value={Date.now() - 9000}>
      <HeaderItemWidgetV2 title={HomeItemTitleEntity.make()} remainingTime={3} onTimeOut={onTimeOut} />
    </ConfiguredAt>,
  )
  await vi.waitFor(() => expect(onTimeOut).toHaveBeenCalledTimes(1))
})
