import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, test, vi } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'

test('a strip counts taps on its products, not on its banners', async () => {
  const list = [
    { product_id: '1', product_name: 'Táo', card_type: 'product' },
    { product_id: '2', card_type: 'banner', banner: { text: 'Đồng giá', button_text: 'Mua ngay' } },
    { product_id: '3', product_name: 'Lê', card_type: 'video' },
  ]
  const { screen, eventsOf } = await openBlocks([{ type: 'ProductSliderBasicWidget' }], {
    answers: [http.get('*/product/collection/list', () => ogAnswer({ list }))],
  })
  await screen.getByRole('button', { name: 'Mua ngay' }).click()
  expect(await eventsOf('og_widget_click')).toHaveLength(0)
  await screen.getByRole('button', { name: 'Táo' }).click()
  expect(await eventsOf('og_widget_click')).toHaveLength(1)
  expect(screen.getByRole('listitem').elements()).toHaveLength(2)
})

test('a pack shows three products and how many more there are; without a link it opens its own page', async () => {
  addPages('ogEconomyPackDetail')
  const products = [1000, 2000, 3000, 4000, 5000].map((final_price) => ({ image: '', final_price }))
  const { screen } = await openBlocks([{ type: 'MembershipPackageWidget' }], {
    answers: [
      http.get('*/saving-campaigns/list', () =>
        ogAnswer({ list: [{ id: '7', name: 'Gói sáng', order_number: '12', products }] }),
      ),
    ],
  })
  const pack = screen.getByRole('button', { name: 'Gói sáng' })
  await expect.element(pack).toHaveTextContent(/3\.000đ\+2$/)
  await pack.click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('ogEconomyPackDetail'))
})

test('a show that the buyer has closed stays away; without a link there is none', async () => {
  let deeplink = 'https://zorvo.example/live'
  const { screen, home, reload, askedFor } = await openBlocks([{ type: 'LiveStreamWidget' }], {
    answers: [
      http.get('*/product/collection/list', () =>
        ogAnswer({ title: 'Lẩu Thái', deeplink, view_count: 'abc', comment_count: '-1' }),
      ),
    ],
  })
  const show = screen.getByRole('button', { name: 'Lẩu Thái' })
  await expect.element(show).toBeVisible()
  await expect.element(screen.getByText('0 lượt xem')).toBeVisible()
  expect(screen.getByText('bình luận').elements()).toHaveLength(0)
  await expect.poll(() => home.state.hasLiveStreamWidget).toBe(true)

  await screen.getByRole('button', { name: 'Đóng' }).click()
  reload()
  await vi.waitFor(() => expect(askedFor('collection')).toBe(2))
  await expect.element(show).not.toBeInViewport()

  deeplink = ''
  reload()
  await vi.waitFor(() => expect(home.state.hasLiveStreamWidget).toBe(false))
})
