/*
 * Renders the cards in a browser and measures them, so that the drawn heights and the computed
 * ones can't drift apart. A second group of cases checks which price texts appear.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { getHeight, type LayoutProductCardGallery } from './layout-product-card-gallery'
import { ProductCardGallery, ProductCardList } from './product-card-gallery'

const data = {
  image: '',
  name: 'Gạo thơm lài túi 5kg, hạt dài, dẻo và thơm nhẹ, thu hoạch vụ mới',
  price: '150.000đ',
  finalPrice: '127.500đ',
  percent: '15',
}

const all = {
  hasPromotion1: true,
  hasPromotion2: true,
  hasPriceOld: true,
  hasMinorInfo: true,
  hasAction: true,
}

// The bare grid card is 150 of picture, 8 above the name, 36 for it, 26 for the price and 8 below:
// 150 + 78. The last case adds up to 128 in a list and is lifted to the least height, 136.
test.each<[LayoutProductCardGallery, number, number]>([
  [{}, 150 + 78, 136],
  [all, 150 + 194, 198],
  [{ hasPromotion1: true, hasPromotion2: true, nameHeight: 18, hasPriceOld: true }, 274, 136],
])('a card with %o is as high as a grid expects', async (layout, inGrid, inList) => {
  const screen = await render(
    <>
      <div className="w-150">
        <ProductCardGallery layout={layout} data={data} />
      </div>
      <ProductCardList layout={layout} data={data} />
    </>,
  )
  // The grid card is rendered first, so its height comes first here as in the expected pair.
  const heights = screen
    .getByRole('article')
    .elements()
    .map((card) => card.getBoundingClientRect().height)
  expect(heights).toEqual([inGrid, inList])
  expect([getHeight(layout, 150), getHeight(layout)]).toEqual([inGrid, inList])
})

test.each([
  ['127.500đ', '15', '127.500đ'],
  ['150.000đ', '0', '127.500đ150.000đ'],
  ['150.000đ', '15', '127.500đ150.000đ-15%'],
])('a price of %s cut by %s percent reads %s', async (price, percent, text) => {
  // The name is emptied so that the card's whole text is its prices. In the first case both prices
  // are equal, so the 15 percent must not show.
  const card = { ...data, name: '', price, percent }
  const screen = await render(<ProductCardGallery layout={{ hasPriceOld: true }} data={card} />)
  expect(screen.container.textContent).toBe(text)
})
