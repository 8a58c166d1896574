/*
 * Renders the bar against a fake host and follows its three buttons: cart, share and back. The
 * first render has no `shareUrl`, the second has one, and both keep the same `onExit`.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { router } from '@/platform/navigation/router'
import { ShopAppBar } from './shop-app-bar'

test('the bar leads to the cart, shares what there is to share, and leaves the first page', async () => {
  // The host tells the cart's total as text, and the button's label below shows it as 3.
  const host = fakeHost({ '/native': { actionShare: null }, '/channel/main': { getCartTotal: '3' } })
  // The router is kept from really leaving the page under test.
  const show = vi.spyOn(router, 'show').mockResolvedValue()
  const onExit = vi.fn()
  const { rerender } = await render(<ShopAppBar title="Sale" onExit={onExit} />)
  expect(page.getByRole('button', { name: 'Chia sẻ' }).elements()).toHaveLength(0)
  await page.getByRole('button', { name: 'Giỏ hàng, 3 sản phẩm' }).click()
  expect(show).toHaveBeenCalledExactlyOnceWith('https://zorvo.example/gio-hang')
  show.mockRestore()

  await rerender(<ShopAppBar title="Sale" onExit={onExit} shareUrl="https://zorvo.example/sale" />)
  await page.getByRole('button', { name: 'Chia sẻ' }).click()
  // The tap doesn't wait for the share call, so the test polls until the host has received it.
  await expect
    .poll(() => host.callsOf('actionShare'))
    .toEqual([[expect.objectContaining({ shareUrl: 'https://zorvo.example/sale' })]])
  await page.getByRole('button', { name: 'Quay lại' }).click()
  expect(onExit).toHaveBeenCalledOnce()
})
