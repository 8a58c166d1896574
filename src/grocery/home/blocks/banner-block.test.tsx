/*
 * Checks the banner row in a browser, with made-up banners from a faked server. What was seen or
 * tapped is read from the recorded events, written as position and name.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, test, vi } from 'vitest'
import { touch } from '@/common/ui/scroll/finger'
import type { JsonObject } from '@/platform/json/json-object'

/**
 * The long default interval keeps banners from turning by themselves during a test; the circle
 * test passes 400 instead.
 */
const bannersOf = (count: number, auto_play_interval = '60000') =>
  http.get('*/config/banner', () =>
    ogAnswer({ auto_play_interval, banners: ['A', 'B', 'C'].slice(0, count).map(banner) }),
  )

const banner = (name: string): JsonObject => ({
  banner_id: name,
  name,
  banner_url: 'data:,',
  banner_type: 'SCROLL_HOME_MENU',
})

const names = (events: readonly JsonObject[]) => events.map(({ name, position }) => `${position} ${name}`)

test.for([2, 3])(
  '%i banners turn in a circle, also under a resting finger; each counts once',
  async (count) => {
    const { screen, eventsOf, reload } = await openBlocks([{ type: 'BannerWidget' }], {
      answers: [bannersOf(count, '400')],
    })
    const first = screen.getByRole('button', { name: 'A' }).first()
    await expect.element(first).toBeInViewport({ ratio: 0.9 })
    const { x, y } = first.element().getBoundingClientRect()
    // The finger stays down until touchEnd, so the whole round is made under it.
    await touch('touchStart', { x: x + 100, y: y + 20 })
    const all = ['0 A', '1 B', '2 C'].slice(0, count)
    const seen = async () => names(await eventsOf('og_banner_widget_impression'))
    await vi.waitFor(async () => expect(await seen()).toEqual(all))
    // Once round, and nobody counts again.
    await expect.element(first).toBeInViewport({ ratio: 0.9 })
    // The first banner is back in view, but the list hasn't grown.
    expect(await seen()).toEqual(all)
    await touch('touchEnd')

    reload()
    // Skips the impressions from before the reload: with 2 banners, the first two. A new '0 A'
    // must follow, so counting starts afresh.
    await vi.waitFor(async () => expect((await seen()).slice(count)).toContain('0 A'))
  },
)

test('one banner fills the row; a tap counts even where it leads nowhere', async () => {
  const { screen, eventsOf } = await openBlocks([{ type: 'BannerWidget' }], { answers: [bannersOf(1)] })
  const only = screen.getByRole('button', { name: 'A' })
  await expect.element(only).toBeVisible()
  const { width, height } = only.element().getBoundingClientRect()
  // The height is 9/32 of the width: 351 wide gives about 98.7.
  expect([width, height]).toEqual([351, (351 * 9) / 32])
  await only.click()
  // The banner carries no link, and its tap is still recorded.
  expect(names(await eventsOf('og_banner_widget_click'))).toEqual(['0 A'])
})
