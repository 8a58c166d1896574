import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ProductDetail } from '@/grocery/base/goods/product-detail'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { showProductDetailBottomSheet } from './show-product-detail-bottom-sheet'

beforeEach(async () => {
  rootNavigator.restart(<p>Thanh toán</p>)
  await render(
    <div className="h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

const button = (name: string) => page.getByRole('button', { name, exact: true }).last()

test.each([
  [false, ['Xác nhận'], 2],
  [false, ['Thêm', 'Xác nhận'], 3],
  [false, ['Bớt', 'Bớt', 'Xoá sản phẩm'], 0],
  [true, ['Bớt', 'Bớt', 'Xoá sản phẩm', 'Xoá'], 0],
  [true, ['Bớt', 'Bớt', 'Xoá sản phẩm', 'Giữ lại'], undefined],
  [false, ['Thêm', 'Đóng'], undefined],
])('the last product: %s, taps on %o: %s', async (isLastProduct, taps, quantity) => {
  const productDetail = ProductDetail.read({ quantity_in_cart: 2, quantity: 3 })
  const answer = showProductDetailBottomSheet({ productDetail, isLastProduct })
  for (const name of taps) await button(name).click()
  expect(await answer).toBe(quantity)
})

test('more than there is can’t be taken, and the buyer is told for a while', async () => {
  const exceeded_limit_message = { title: 'Hết hàng', message: 'Chỉ còn 3.' }
  const productDetail = ProductDetail.read({ quantity_in_cart: 3, quantity: 3, exceeded_limit_message })
  void showProductDetailBottomSheet({ productDetail, isLastProduct: false })
  await button('Thêm').click()
  await expect.element(page.getByText('Chỉ còn 3.')).toBeVisible()
  await expect.element(page.getByRole('status').filter({ hasText: '3' }).first()).toHaveTextContent('3')
  await expect.element(page.getByText('Chỉ còn 3.')).not.toBeInTheDocument()
})
