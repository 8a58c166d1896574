/*
 * Draws product cards against a sandboxed server and follows their quantities through the saved
 * cart. The tests cover cards that share a product, cards from the cache, a failed reload before
 * and after the end of an offer, and the page that opens after a purchase. The sandbox's cart and
 * the saved cart outlive a test, so both are emptied before the next one.
 */
import { HttpResponse, http } from 'msw'
import cart from 'sandbox/answers/grocery/cart'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { quantitiesInCart } from 'sandbox/answers/grocery/goods'
import homeBlocks from 'sandbox/answers/grocery/home-blocks'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { rootNavigator } from '@/platform/navigation/navigator'
import { allQuantitiesSent } from '../cart/quantity-requests'
import { savedCart } from '../cart/saved-cart'
import type { BlockProps } from './block-props'
import { ProductCards } from './product-cards'

beforeEach(() => {
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
})

// Quantities are sent after a pause. Waiting for them here keeps a late request out of the next
// test.
afterEach(allQuantitiesSent)

const cards = (text_name: string, collection: string) => ({
  type: 'ProductCardsWidget',
  path: '/api/v2/product/collection/list',
  params: `collection=${collection}`,
  title: { text_name },
})

test('cards of two blocks agree on what the cart holds; each product is sent once', async () => {
  const { screen, requests } = await openBlocks([cards('Bán chạy', 'all'), cards('Giá tốt', 'cheap')], {
    answers: [...cart, ...homeBlocks],
  })
  const banana = screen.getByRole('article', { name: 'Chuối già hương nải 1,2kg' })
  const carrot = screen.getByRole('article', { name: 'Cà rốt Đà Lạt gói 500g' })
  await expect.element(banana.last()).toBeVisible()
  // No pause between taps is as long as the one after which the server hears of them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Three taps on two cards of the same product: the first card takes it to 1 and 2, the second to
  // 3. Both must then show 3, as they share the saved cart.
  await banana.first().getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await banana.first().getByRole('button', { name: 'Thêm', exact: true }).click()
  await banana.last().getByRole('button', { name: 'Thêm', exact: true }).click()
  await carrot.last().getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await expect.element(banana.first().getByLabelText('Số lượng')).toHaveTextContent('3')
  await expect.element(banana.last().getByLabelText('Số lượng')).toHaveTextContent('3')

  // Computed anew at each call, since requests keep coming in. Other requests than those that
  // change the cart are left out.
  const updates = () =>
    requests.flatMap(({ method, url, body }) => (method === 'POST' && url.endsWith('/cart') ? [body] : []))
  // One request for the banana with its final quantity, not three, and then one for the carrot.
  const sent = [{ item: { product_id: '10112', quantity: 3 } }, { item: { quantity: 1 } }]
  // The faked timers have held the requests back until here.
  vi.advanceTimersByTime(300)
  await vi.waitFor(() => expect(updates()).toMatchObject(sent))
})

test('a card from the last opening takes over what was chosen since, then the present cart', async () => {
  const line = { cartType: 'normal', finalPrice: 27_500, hash: '', prices: [], isFridgeProduct: false }
  const choice = { hash: '', productType: 0, isPreOrder: false, isItemFridge: false, cartType: 'normal' }
  const blocks = [cards('Bán chạy', 'all')]
  const options = { answers: [...cart, ...homeBlocks] }
  const { screen } = await openBlocks(blocks, options)
  const banana = screen.getByRole('article', { name: 'Chuối già hương nải 1,2kg' })
  await expect.element(banana).toBeVisible()
  // The first opening has put its answer into the cache, from which the second one draws its
  // cards.
  await screen.unmount()

  // A choice that the cart's own products don't hold yet: the card must show its 2, not the
  // quantity from the kept answer.
  const selected = new Map([['10112', { ...choice, quantity: 2, totalPrice: 55_000 }]])
  savedCart.update((saved) => ({ ...saved, selected }))
  const again = await openBlocks(blocks, { ...options, isFromCache: true })
  const kept = again.screen.getByRole('article', { name: 'Chuối già hương nải 1,2kg' })
  await expect.element(kept.getByLabelText('Số lượng')).toHaveTextContent('2')
  const carrot = again.screen.getByRole('article', { name: 'Cà rốt Đà Lạt gói 500g' })
  await carrot.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await expect.element(carrot.getByLabelText('Số lượng')).toHaveTextContent('1')
  // A step on one cached card mustn't set another back to what the cache says.
  await expect.element(kept.getByLabelText('Số lượng')).toHaveTextContent('2')
  // Once the cart itself holds the product, its 3 counts instead of the chosen 2, and the next tap
  // goes on from there to 4.
  const products = new Map([['10112', { ...line, id: '10112', quantityInCart: 3 }]])
  savedCart.update((saved) => ({ ...saved, products }))
  await expect.element(kept.getByLabelText('Số lượng')).toHaveTextContent('3')
  await kept.getByRole('button', { name: 'Thêm' }).click()
  await expect.element(kept.getByLabelText('Số lượng')).toHaveTextContent('4')
})

test("cards stay when they can't be loaded anew, but not past the end of their offer", async () => {
  let isLost = false
  const product = { product_id: '1', product_name: 'Táo', quantity: '9' }
  const lists = http.get('*/product/collection/list', () =>
    isLost ? new HttpResponse('', { status: 500 }) : ogAnswer({ list: [product] }),
  )
  // This offer ends 600 seconds after the configuration; the other block names no time and so has
  // no end.
  const sale = { ...cards('Giờ vàng', 'flash_sale'), remaining_time: '600' }
  const { screen, reload, askedFor } = await openBlocks([cards('Bán chạy', 'all'), sale], {
    answers: [lists, ...cart],
  })
  const names = () => screen.getByRole('article').elements().length
  await vi.waitFor(() => expect(names()).toBe(2))
  isLost = true
  reload()
  // Two blocks have asked twice, at the opening and at the reload.
  await vi.waitFor(() => expect(askedFor('collection/list')).toBe(4))
  // There were two cards before the failure as well, so a check without this pause could pass
  // before the failure had any effect.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(names()).toBe(2)

  // One second past the offer's end. Just the date is faked, so real timers still drive the
  // waiting below. The sale's card goes, the other stays.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 601_000 })
  reload()
  await vi.waitFor(() => expect(names()).toBe(1))
})

const CardsAfterOrder = (props: BlockProps) => (
  <ProductCards {...props} pageId="og_result" sourcePageId="" hasDivider isRedirect />
)

test('after an order a product opens once it is in the cart', async () => {
  const link = 'https://zorvo.example/grelby/danh-sach-san-pham'
  const product = {
    product_id: '1',
    product_name: 'Táo',
    quantity: '9',
    tracking_internal: { deeplink: link },
  }
  const steps: string[] = []
  const { screen } = await openBlocks([cards('Mua thêm', 'all')], {
    answers: [
      http.get('*/product/collection/list', () => ogAnswer({ list: [product] })),
      http.post('*/cart', () => {
        // Notes which page is on top at the moment the server hears of the product.
        steps.push(`sent, on ${rootNavigator.top?.name}`)
        return ogAnswer({ product_id: '1', quantity: '1' })
      }),
      ...cart,
    ],
    Block: CardsAfterOrder,
  })
  const before = rootNavigator.top
  await screen.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await vi.waitFor(() => expect(rootNavigator.top).not.toBe(before))
  // One request, made while the old page was still on top: the product's page came after it.
  expect(steps).toEqual([`sent, on ${before?.name}`])
})
