/*
 * Exercises the product list in a real browser, from taps and scrolling down to the requests and
 * analytics events that result. Each test calls `openShop`, which answers requests from prepared
 * records, draws the first page and returns readers over what was asked and told. The session, the
 * quantities and the cart are shared modules, so they are reset before each test. The tests cover
 * agreement between pages, taps on a card, paging with impressions, and a very long list.
 */
import cart from 'sandbox/answers/grocery/cart'
import { goods, quantitiesInCart } from 'sandbox/answers/grocery/goods'
import longFeed from 'sandbox/answers/grocery/long-feed'
import { LongFeedPage } from 'sandbox/specimens/grocery/listing-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { savedCart } from '../cart/saved-cart'
import { totalItems } from '../cart/saved-cart-totals'
import { eventsAt } from '../tracking/events-at'

// These records live in modules and outlast a test. Without the reset, a product bought in one
// test would still count in the totals of the next.
beforeEach(() => {
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN1', regionId: '1' }))
  quantitiesInCart.clear()
  savedCart.update({ products: new Map(), selected: new Map() })
})

/**
 * With 60 products in pages of 20, the list takes three pages with goods and a fourth, empty one
 * that ends it.
 */
async function openShop({ count = 60, limit = 20, answers = [] as Parameters<typeof answerWith> } = {}) {
  const host = fakeHost()
  const { requests } = answerWith(...answers, ...cart, ...longFeed)
  rootNavigator.restart(<LongFeedPage title="Món ngon" count={count} limit={limit} />)
  const screen = await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return {
    screen,
    card: (name: string) => screen.getByRole('article', { name, exact: true }),
    /** The cursors of the pages that were asked for. */
    pages: () =>
      requests.flatMap(({ url }) =>
        url.includes('long-feed') ? [new URL(url).searchParams.get('cursor') ?? ''] : [],
      ),
    // The bodies in the order they were sent, so a test can compare the whole list and also notice
    // an update too many.
    updates: () =>
      requests.flatMap(({ method, url, body }) => (method === 'POST' && url.endsWith('/cart') ? [body] : [])),
    // Only one tracker is read, so an event that also goes to another doesn't count twice. The
    // position is made a number for the sorting later on.
    impressions: async () =>
      (await eventsAt(host)).flatMap(([tracker, event, { position, product_id }]) =>
        tracker === 'firebase' && event === 'og_item_impression' ? [[Number(position), product_id]] : [],
      ),
    /** The products that were opened, and their quantities. */
    clicks: async () =>
      (await eventsAt(host)).flatMap(([tracker, event, { product_id, quantity }]) =>
        tracker === 'firebase' && event === 'og_click' ? [[product_id, quantity]] : [],
      ),
    async scrollTo(top: number) {
      const scroller = screen.container.querySelector('[data-page] .overflow-y-auto')
      scroller?.scrollTo({ top })
      await nextFrames()
    },
  }
}

/** Time to draw what has come near, however long the machine needs for a frame. */
async function nextFrames() {
  // Each frame is awaited before the next is asked for; five callbacks requested at once would all
  // run in the same frame.
  for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame)
}

test('Steppers on two pages, badge and total agree after quick taps; each product is sent once', async () => {
  const { screen, card, updates } = await openShop()
  const banana = card('Chuối già hương nải 1,2kg')
  const mango = card('Xoài cát chín cây 1kg')
  await expect.element(banana).toBeVisible()
  // No pause between taps is as long as the one after which the server hears of them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await banana.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  // The name must match exactly, since "Thêm" is also a part of "Thêm vào giỏ". One tap on that
  // first button and two here make 3.
  for (const _ of [1, 2]) await banana.getByRole('button', { name: 'Thêm', exact: true }).click()
  await mango.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await expect.element(banana.getByLabelText('Số lượng')).toHaveTextContent('3')
  await expect.element(screen.getByText('4 món')).toBeVisible()
  await expect.element(screen.getByText('141.500đ')).toBeVisible()
  const both = [{ item: sent('10112', 3, 1) }, { item: sent('10113', 1, 2) }]
  // Only now does the stopped clock move. Comparing the whole list proves that the banana's
  // passing quantities 1 and 2 were never sent.
  vi.advanceTimersByTime(300)
  await vi.waitFor(() => expect(updates()).toEqual(both))
  vi.useRealTimers()

  // The second page lists the same products.
  await screen.getByText('4 món').click()
  // `banana` is looked up anew at each use. Once the first page is covered, the lines below
  // therefore speak of the card on the second.
  await expect.element(screen.getByText('Món ngon', { exact: true })).not.toBeVisible()
  await expect.element(banana.getByLabelText('Số lượng')).toHaveTextContent('3')
  await banana.getByRole('button', { name: 'Bớt' }).click()
  await expect.element(screen.getByText('3 món').last()).toBeVisible()
  rootNavigator.pop()
  await expect.element(banana).toBeVisible()
  // The first page follows a change made on the other one: 3 - 1 = 2 bananas, while the mango
  // stays at 1.
  await expect.element(banana.getByLabelText('Số lượng')).toHaveTextContent('2')
  await expect.element(mango.getByLabelText('Số lượng')).toHaveTextContent('1')
})

/**
 * The quantity is the one the cart should end up with, not the step: three taps send 3.
 */
const sent = (id: string, quantity: number, position: number) => ({
  product_id: id,
  hash: `hash-${id}`,
  quantity,
  tracking_source: `source_block_id=101&source_position=${position}`,
})

test('A tap anywhere on a card opens the product, and one on its stepper does not', async () => {
  const { card, clicks } = await openShop()
  const banana = card('Chuối già hương nải 1,2kg')
  await banana.getByRole('button', { name: 'Thêm vào giỏ' }).click()
  await banana.getByLabelText('Số lượng').click()
  // Neither the button nor the number between the buttons may have opened the product; the tap on
  // the picture below then gives the only click.
  expect(await clicks()).toEqual([])
  await banana.getByTestId('product_image_label').click()
  expect(await clicks()).toEqual([['10112', '1']])
})

test('A fast scroll asks once for each page and tells once of each product', async () => {
  const { card, pages, impressions, scrollTo, screen } = await openShop()
  await expect.element(card('Chuối già hương nải 1,2kg')).toBeVisible()
  expect(pages()).toEqual([''])
  // The second turn passes the same rows again, which must bring neither another request nor
  // another impression.
  for (let turn = 0; turn < 2; turn++) {
    for (let top = 0; top < 12_000; top += 900) await scrollTo(top)
    await scrollTo(0)
  }
  // A position beyond the end is cut to the lowest one possible, so this reaches the bottom
  // whatever the height of the list.
  await scrollTo(99_999)
  await expect.element(screen.getByText('Không còn sản phẩm nào')).toBeVisible()
  expect(pages()).toEqual(['', '20', '40', '60'])
  // Positions count rows, not products. A page has 20 products and one other row, so 20 and 41 are
  // left out of 0 to 61, which leaves 60. The sort compares numbers, as the default one would put
  // 10 before 9.
  const told = await impressions()
  expect(told.map(([position]) => position).sort((one, other) => Number(one) - Number(other))).toEqual(
    // The pages end with a banner or a collection.
    Array.from({ length: 62 }, (_, position) => position).filter((position) => position % 21 !== 20),
  )
})

test('Of 2,000 products only those around the buyer exist; one far down is bought like the first', async () => {
  const { scrollTo, screen } = await openShop({ count: 2000, limit: 500 })
  for (let top = 0; top < 26_000; top += 2000) await scrollTo(top)
  await scrollTo(60_000)
  const shown = [...screen.container.querySelectorAll('article')]
  expect(shown.length).toBeLessThan(200)

  // Others ask something first.
  const ordinary = goods.filter(({ cart_type, warning_popup }) => cart_type === 'normal' && !warning_popup)
  const names = ordinary.map(({ product_name }) => product_name)
  const fromTop = (element: Element) => Math.abs(element.getBoundingClientRect().top)
  // The ordinary card nearest to the top edge, above or below it, since rows outside the view may
  // be drawn as well.
  const [farDown] = shown
    .filter(({ ariaLabel }) => names.includes(ariaLabel ?? ''))
    .sort((one, other) => fromTop(one) - fromTop(other))
  // If no card was found, nothing is clicked, and the poll below fails for want of a quantity.
  farDown?.querySelector<HTMLElement>('[data-testid=increase_quantity_label]')?.click()
  // The same name stands in the list many times, as other products.
  const quantities = () => [...screen.container.querySelectorAll('output')].map((output) => output.value)
  await expect.poll(quantities).toEqual(['1'])
  expect(totalItems()).toBe(1)
})
