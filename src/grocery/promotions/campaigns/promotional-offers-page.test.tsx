/*
 * Follows the buyer from the checkout to the offers and back, and checks what the checkout hears.
 * Each test ticks mango and milk before the page opens, changes the selection there and goes back.
 * Depending on what is ticked then, the page answers with the unticked ids, leads home, or first
 * asks about products that were added.
 */
import campaigns from 'sandbox/answers/grocery/campaigns'
import { findGoods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { removeSelectedProducts, updateProductSelectedQuantity } from '@/grocery/base/cart/saved-cart'
import { getProductsSelectedIds } from '@/grocery/base/cart/saved-cart-totals'
import { SharedProductSelected } from '@/grocery/base/cart/selected-products'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { rootNavigator } from '@/platform/navigation/navigator'

const idOf = (name: string) => findGoods(name)[0]?.product_id ?? ''
/**
 * Both ids are looked up by name in the sandbox's goods; a name that isn't found would give an
 * empty id.
 */
const [mango, milk] = [idOf('Xoài'), idOf('Sữa tươi')]

/** Opens the offers from the checkout, in which mangos and milk are ticked. */
async function openFromCheckout() {
  const { screen, card } = await openCatalogue('feed', ...campaigns)
  for (const id of [mango, milk]) {
    // The cart on the server's side and the selection in the app are set separately and have to
    // agree before the page opens, as it remembers the selection at its start.
    quantitiesInCart.set(id, 1)
    updateProductSelectedQuantity(id, SharedProductSelected.make({ hash: id, quantity: 1 }))
  }
  // Not awaited here: the promise settles only when the offers close, with the result that the
  // checkout would get.
  const answer = goToUrl('/grelby/uu-dai?from=checkout')
  const banana = card(findGoods('Chuối')[0]?.product_name ?? '').last()
  await expect.element(screen.getByText('Giảm 20.000đ cho đơn từ 100.000đ')).toBeVisible()
  await expect.element(banana).toBeVisible()
  return { screen, answer, addBanana: () => banana.getByRole('button', { name: 'Thêm' }).click() }
}

const openPages = () => rootNavigator.state.map(({ name }) => name)

// Without changes the checkout still gets an answer, with an empty list.
test.each([
  ['nothing', [], []],
  ['the milk', [milk], [milk]],
])('the checkout hears what was unticked: %s', async (_, unticked, removed_product_ids) => {
  const { answer } = await openFromCheckout()
  removeSelectedProducts(unticked)
  rootNavigator.back()
  expect(await answer).toEqual({ removed_product_ids })
})

test('with nothing left to buy the way back leads home', async () => {
  await openFromCheckout()
  removeSelectedProducts([mango, milk])
  rootNavigator.back()
  await vi.waitFor(() => expect(openPages()).toEqual(['ogHomeV2']))
})

test('products that were added are unticked again, unless the buyer stays', async () => {
  const { screen, answer, addBanana } = await openFromCheckout()
  await addBanana()
  await vi.waitFor(() => expect(getProductsSelectedIds()).toHaveLength(3))
  rootNavigator.back()
  // Closing the warning means staying: the page is still on top and the banana still ticked.
  await screen.getByRole('button', { name: 'Đóng' }).last().click()
  await vi.waitFor(() => expect(openPages().at(-1)).toBe('ogPromotionalOffers'))
  expect(getProductsSelectedIds()).toHaveLength(3)

  removeSelectedProducts([milk])
  rootNavigator.back()
  await screen.getByRole('button', { name: 'Không, mua sau' }).click()
  // Only the milk is reported. The banana wasn't ticked at the start, so it is unticked without a
  // word to the checkout, and the mango remains.
  expect(await answer).toEqual({ removed_product_ids: [milk] })
  expect(getProductsSelectedIds()).toEqual([mango])
})

test('or they begin a new checkout', async () => {
  const { screen, addBanana } = await openFromCheckout()
  await addBanana()
  await vi.waitFor(() => expect(getProductsSelectedIds()).toHaveLength(3))
  rootNavigator.back()
  await screen.getByRole('button', { name: 'Có, thanh toán ngay!' }).click()
  // The new checkout stands alone, with neither the offers nor the feed behind it.
  await vi.waitFor(() => expect(openPages()).toEqual(['ogCheckout']))
})
