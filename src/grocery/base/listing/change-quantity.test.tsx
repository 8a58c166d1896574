/*
 * Taps the stepper in a list of one product and follows what comes of it: notices, comments,
 * dialogs and the total in the cart. openListWith fakes the server, loads the list and hands back
 * the screen, the notices heard so far and the plus button. Cart and quantities live outside the
 * tests, so both are emptied before each one.
 */
import { http } from 'msw'
import cart from 'sandbox/answers/grocery/cart'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { ok } from '@/platform/result/result'
import { cartNotices } from '../cart/cart-notices'
import { savedCart } from '../cart/saved-cart'
import { totalItems } from '../cart/saved-cart-totals'
import { ProductEntity } from '../goods/product-entity'
import { ProductListing } from './product-listing'
import { ProductListingBloc } from './product-listing-bloc'

beforeEach(() => {
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
})

/** A list with one product of the sample store. */
async function openListWith(name: string, quantityInCart = 0) {
  // The cart's handlers have to stand before the catch-all, which answers everything else with an
  // empty body.
  answerWith(
    ...cart,
    http.all('*', () => ogAnswer({})),
  )
  // The product claims a quantity while the saved cart is still empty. A tap sends the new
  // quantity and not a difference, so 3 turns into a total of 4.
  const product = { ...ProductEntity.read(findGoods(name)[0]), quantityInCart }
  const listing = new ProductListingBloc({
    pageId: 'og_home',
    sourcePageId: '',
    // Page 0 holds the product, later pages are empty.
    fetch: async ({ page }) => ok({ products: page === 0 ? [product] : [] }),
  })
  void listing.load()
  rootNavigator.restart(<ProductListing listing={listing} />)
  const screen = await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const notices: unknown[] = []
  cartNotices.listen((notice) => notices.push(notice))
  return { screen, notices, more: screen.getByTestId('increase_quantity_label') }
}

test('The last unit in stock is the last one', async () => {
  const { more, notices } = await openListWith('dau tay', 3)
  const refusal = { type: 'error', title: 'Số lượng có hạn', message: 'Bạn được mua tối đa 4 sản phẩm.' }
  // From 3 to 4 is still allowed. The next tap would make it 5 and is refused, so the total stays
  // at 4.
  await more.click()
  expect(notices).not.toContainEqual(refusal)
  await more.click()
  expect(notices).toContainEqual(refusal)
  expect(totalItems()).toBe(4)
})

test('Only the first unit beyond an offer is commented', async () => {
  // The offer covers 5 units: the tap to 5 is silent, the tap to 6 brings the comment, and the tap
  // to 7 doesn't repeat it. “Bớt” then goes back to 6, silently as well.
  const { screen, more } = await openListWith('tao do', 4)
  const comment = screen.getByText('Sản phẩm thêm vào sẽ được tính theo giá thường.')
  await more.click()
  expect(comment.elements()).toHaveLength(0)
  await more.click()
  await expect.element(comment).toBeVisible()
  await screen.getByRole('button', { name: 'Đã hiểu' }).click()
  await expect.element(comment).not.toBeInTheDocument()
  await more.click()
  await screen.getByRole('button', { name: 'Bớt' }).click()
  expect(comment.elements()).toHaveLength(0)
  expect(totalItems()).toBe(6)
})

test('What is sold out for now can be ordered all the same', async () => {
  const { screen, more } = await openListWith('tra sua')
  await expect.element(more).toBeVisible()
  // Clicked on the element itself, both times in one go. Awaited clicks of the locator would leave
  // time for the dialog to open in between.
  const button = more.element()
  // Two quick taps ask once.
  if (button instanceof HTMLElement) for (const _ of [1, 2]) button.click()
  await screen.getByRole('button', { name: 'Xem món tương tự' }).click()
  await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('ProductBottomSheet'))
  rootNavigator.pop()
  // Looking at similar products orders nothing.
  expect(totalItems()).toBe(0)
  await more.click()
  await screen.getByRole('button', { name: 'Đặt trước' }).click()
  await expect.element(screen.getByLabelText('Số lượng')).toHaveTextContent('1')
  // With one unit ordered ahead, the next tap goes from 1 to 2 without the dialog.
  await more.click()
  await expect.element(screen.getByLabelText('Số lượng')).toHaveTextContent('2')
})

test('Who buys beer is asked once for the age', async () => {
  const { screen, more } = await openListWith('bia lon')
  await more.click()
  const notYet = screen.getByRole('button', { name: 'Để sau' })
  // Putting it off leaves the cart empty and isn't remembered, so the next tap asks again.
  await notYet.click()
  await expect.element(notYet).not.toBeInTheDocument()
  expect(totalItems()).toBe(0)
  await more.click()
  await screen.getByRole('button', { name: 'Tôi đã đủ 18 tuổi' }).click()
  await expect.element(screen.getByLabelText('Số lượng')).toHaveTextContent('1')
  // The confirmed age is kept: this tap goes straight to 2.
  await more.click()
  await expect.element(screen.getByLabelText('Số lượng')).toHaveTextContent('2')
})
