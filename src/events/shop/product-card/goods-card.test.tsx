/*
 * Renders both product cards in a real browser and checks what a buyer reads and taps. A table of
 * small changes to one product covers the texts, and a second test covers equal heights and the
 * two tap targets.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GoodsCard, LProductCard } from './goods-card'
import type { ProductUI } from './product-ui'

const product: ProductUI = { name: 'Nho đen', finalPrice: '189000', oldPrice: '189000', rating: 4.56 }

// Each row changes the base product and names a text the card has to contain. With 50 in stock and
// 20 remaining it says 30 are sold; with 60 remaining, more than the stock, it still reads as just
// opened.
test.each<[Partial<ProductUI>, string | RegExp]>([
  [{ finalPrice: 'abc' }, '0đ'],
  [{ oldPrice: '250000', promotionPercent: '15' }, '250.000đ-15%189.000đ'],
  [{ oldPrice: '250000', promotionPercent: '0' }, '250.000đ0%'],
  [{ stockTotal: 50, remaining: 0 }, 'Cháy hàng'],
  [{ stockTotal: 50, remaining: 20 }, 'Đã bán 30'],
  [{ stockTotal: 50, remaining: 50 }, 'Mở bán'],
  [{ stockTotal: 50, remaining: 60 }, 'Mở bán'],
  [{ stockTotal: 0, orderCount: 1200 }, /Đã bán 1,2\sN/],
  [{ orderCount: 1200, orderCountText: '1k+' }, 'Đã bán 1k+'],
  [{ rating: 4.0 }, '4/5'],
  [{}, '4.6/5'],
])('a card of %o says "%s"', async (difference, text) => {
  await render(
    <LProductCard product={{ ...product, ...difference }} onTap={() => {}} onAddToCart={() => {}} />,
  )
  await expect.element(page.getByRole('article')).toHaveTextContent(text)
})

test('cards beside each other are equally high, and a hasty second tap adds nothing', async () => {
  const [onTap, onAddToCart] = [vi.fn(), vi.fn()]
  const full = {
    ...product,
    oldPrice: '250000',
    promotionPercent: '24',
    bottomBadge: { text: 'Mua 2 giảm 10%' },
  }
  // The grid aligns its items at the top, so it stretches neither card. Equal heights then come
  // from the cards themselves: the first has no old price or promotion and must keep their space.
  await render(
    <div className="grid grid-cols-2 items-start">
      <GoodsCard product={product} onTap={onTap} onAddToCart={onAddToCart} />
      <GoodsCard product={full} onTap={onTap} onAddToCart={() => {}} />
    </div>,
  )
  const [plain, other] = page.getByRole('article').elements()
  expect(plain?.getBoundingClientRect().height).toBe(other?.getBoundingClientRect().height)

  const add = page.getByRole('button', { name: 'Thêm vào giỏ' }).first()
  // Both clicks of a double click fall within the button's 500 ms, so the second is dropped.
  await add.dblClick()
  expect(onAddToCart).toHaveBeenCalledOnce()
  expect(onTap).not.toHaveBeenCalled()
  await page.getByRole('button', { name: 'Nho đen' }).first().click()
  expect(onTap).toHaveBeenCalledOnce()
})
