/*
 * Checks the product tracking by what reaches the host. Each test hands its calls to `sentBy`,
 * which gives back the events in the order of sending, each as sink, event name and parameters.
 * The shared product has three different prices, 1000, 950 and 900, so that a mix-up between them
 * shows.
 */
import { beforeEach, expect, test } from 'vitest'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { ProductEntity } from '../goods/product-entity'
import { eventsAt } from './events-at'
import { trackProductAdjust, trackProductClick, trackProductImpression } from './product-tracking'

// The impression test depends on a region, since `og_item_impression` isn't sent with an empty
// one.
beforeEach(() => session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN1', regionId: '1' })))

// Three are in the cart, one more than the promotion allows: the card shows 950.
const product = ProductEntity.read({
  product_id: 5,
  product_name: 'Cải',
  price: 1000,
  final_price: 900,
  quantity_in_cart: 3,
  base_promotion: { promotion_price: 950 },
  promotion_info: { buy_limit_remain: 2, promotion_remain: 9 },
  promotion_percent: '10',
  search_term: 'cai',
  tracking_internal: { block_id: 'b', algo: 'v1', icon_id: '7', icon_name: 'Rau', item_variant: 'kg' },
})
const place = { product, position: 2, pageId: 'og_home', sourcePageId: 'link' }
/**
 * The discount is 1000 - 900 = 100, taken from the final price and not from the 950 on the card.
 * `item_list_id` joins the block "b" and the page.
 */
const item = {
  item_id: '5',
  item_name: 'Cải',
  item_variant: 'kg',
  affiliation: 'grelby',
  discount: 100,
  index: 2,
  item_list_id: 'b&og_home',
  location_id: '1',
  price: 1000,
}

test('a product comes into view at the price that its card shows', async () => {
  // The given icon name wins over the product's "Rau", while the icon id, not given, falls back to
  // the product's "7".
  const seen = { ...place, iconName: 'Trái cây', listingType: 'listing', searchTerm: 'x' } as const
  const [firebase, tolmi, google] = await sentBy(() => trackProductImpression(seen))
  expect(firebase).toMatchObject([
    'firebase',
    'og_item_impression',
    { final_price: '950', price: '1000', icon_id: '7', icon_name: 'Trái cây', view_type: 'list' },
  ])
  // The term "x" was given, but the page is `og_home`, so the parameter must be missing
  // altogether.
  expect(firebase?.[2]).not.toHaveProperty('search_term')
  expect(tolmi).toMatchObject(['tolmi', 'og_item_impression', { algo: 'v1', api_session: '' }])
  expect(google).toMatchObject(['googleAnalytics', 'view_item_list', { items: [item] }])

  // On the search page a missing term becomes an empty one and is still sent.
  const [found] = await sentBy(() => trackProductImpression({ ...place, pageId: 'og_search' }))
  expect(found?.[2]).toMatchObject({ search_term: '' })
})

test.each([
  { isIncrease: true, quantity: 1, type: 'add' },
  { isIncrease: true, quantity: 4, type: 'plus' },
  { isIncrease: false, quantity: 1, type: 'minus' },
])('the quantity becomes $quantity: $type', async ({ type, ...change }) => {
  const sent = await sentBy(() => trackProductAdjust({ ...place, ...change }))
  const quantity = String(change.quantity)
  const added = { value: 900, items: [{ ...item, quantity: change.quantity }] }
  // Matching the whole array also checks its length, so a decrease proves that Google Analytics
  // hears nothing.
  expect(sent).toMatchObject([
    ...(change.isIncrease ? [['googleAnalytics', 'add_to_cart', added]] : []),
    ['firebase', 'og_adjust', { type, quantity, final_price: '900', search_term: 'cai' }],
    ['tolmi', 'og_adjust', { type, quantity, product_name: 'Cải', promo_percent: 10, algo: 'v1' }],
  ])
})

// Without `tracking_internal`, a click leaves the unset block out, whereas an adjustment sends it
// as an empty text.
test('a product of which the server wants nothing told', async () => {
  const plain = { ...place, product: ProductEntity.read({ product_id: 5, price: 1000, final_price: 900 }) }
  const sent = await sentBy(() => {
    trackProductClick({ ...plain, clickType: 'share_ruban' })
    trackProductAdjust({ ...plain, isIncrease: false, quantity: 0 })
  })
  const click = { product_id: '5', quantity: '0', position: '2', click_type: 'share_ruban' }
  expect(sent).toMatchObject([
    ['firebase', 'og_click', click],
    ['tolmiNow', 'og_click', click],
    ['firebase', 'og_adjust', { block_id: '', item_type: '', icon_name: '' }],
    ['tolmi', 'og_adjust', { block_id: '', algo: '' }],
  ])
  // `toMatchObject` overlooks additional keys, so the absence needs a check of its own.
  expect(sent[0]?.[2]).not.toHaveProperty('block_id')
})

/**
 * The fake host is made anew before `act` runs, so a second call within one test doesn't see the
 * events of the first.
 */
async function sentBy(act: () => void) {
  const host = fakeHost()
  act()
  return eventsAt(host)
}
