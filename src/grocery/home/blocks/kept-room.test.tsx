/*
 * Opens a page of ten home blocks while its data requests hang, notes the top of each block's
 * place, then lets the answers in and checks that once the placeholders are gone no top has moved.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import homeBlocks, { icons } from 'sandbox/answers/grocery/home-blocks'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, test } from 'vitest'

const title = { text_name: 'Hôm nay' }

test('blocks take the room that was kept for them: nothing below them moves when they come', async () => {
  let answer = () => {}
  // A handler that resolves to undefined leaves the request to the next matching one, so after
  // answer() the held requests go on to the icon list and homeBlocks.
  const isAnswered = new Promise<undefined>((resolve) => {
    answer = () => resolve(undefined)
  })
  const blocks = [
    { type: 'CategoryWigdet' },
    { type: 'ProductSliderWidget', title },
    { type: 'ProductCardsWidget', title },
    { type: 'MembershipPackageWidget', title },
    { type: 'ProductSliderBasicWidget', title, params: 'collection=cold' },
    { type: 'GoodPriceDailyWidget', title },
    { type: 'BannerWidget' },
    { type: 'RecommendedDishWidget', title, path: '/api/v2/dish/recommend' },
    { type: 'VoucherSlideWidget', title },
    { type: 'SlideInfoWidget' },
  ]
  const { screen } = await openBlocks(blocks, {
    answers: [
      http.get('*', () => isAnswered),
      http.get('*/icon/list', () => ogAnswer({ list: icons })),
      ...homeBlocks,
    ],
  })
  const placeholders = screen.getByRole('status', { name: 'Đang tải' })
  await expect.poll(() => placeholders.elements().length).toBeGreaterThanOrEqual(blocks.length)
  const page = placeholders.first().element().closest('.overflow-y-auto')
  const tops = () =>
    Array.from(page?.children ?? [], (block) => Math.round(block.getBoundingClientRect().top))
  const kept = tops()
  // Without a page found, tops() would give an empty list both times and the last comparison would
  // pass for nothing.
  expect(kept).toHaveLength(blocks.length)
  answer()
  await expect.poll(() => placeholders.elements().length).toBe(0)
  expect(tops()).toEqual(kept)
})
