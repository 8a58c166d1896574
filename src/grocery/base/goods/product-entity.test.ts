/*
 * Reads products from raw answers and checks what the display and promotion helpers make of them:
 * prices, tiers, messages, pictures and limits. The main table runs each answer through one
 * function and names just what departs from the result for an empty answer. The new buyer's case
 * also depends on shared state, the stored choice and a configuration switch, which are put back
 * after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { groceryShared } from '../core/grocery-shared'
import {
  isContainOtherNewBuyerProductBefore,
  removeSelectedNewBuyerProduct,
  selectNewBuyerProduct,
} from './new-buyer-promotion'
import {
  displayedFinalPrice,
  finalPriceToDisplayAtQuantity,
  getImageWithResolution,
  imgProduct,
  isShowMessage,
  isShowProgressBar,
  isShowSharedMission,
  messageContent,
  prices,
  promotionPercentIntValue,
  promotionPercentToDisplay,
} from './product-display'
import { ProductEntity } from './product-entity'
import { isOverBoughtPromotion, isShowNewBuyerMessage } from './promotion-rules'
import { toInCartPrices } from './to-in-cart-prices'

// Both the chosen product and the switch outlive a single test; left as they are, they would
// change limits and messages in the next one.
afterEach(() => {
  removeSelectedNewBuyerProduct()
  groceryShared.configuration.update((state) => ({ ...state, isActive1kNew: true }))
})

/**
 * `nextUnit` asks for one unit more than the cart holds, so it can differ from `shown`: with 3
 * units of a promotion for 3, the shown price is still 9.000đ while the next unit costs 15000.
 */
const derived = (answer: object) => {
  const product = ProductEntity.read(answer)
  return {
    price: product.price,
    shown: displayedFinalPrice(product),
    nextUnit: finalPriceToDisplayAtQuantity(product, product.quantityInCart + 1),
    percent: [promotionPercentIntValue(product), promotionPercentToDisplay(product)],
    tiers: toInCartPrices(prices(product), product.quantityInCart).map(({ price, quantity }) => [
      price,
      quantity,
    ]),
    overBought: isOverBoughtPromotion(product),
    progressBar: isShowProgressBar(product),
    message: isShowMessage(product) && messageContent(product),
    newBuyerMessage: isShowNewBuyerMessage(product),
    pictures: [imgProduct(product), getImageWithResolution(product)],
    mission: isShowSharedMission(product),
    banner: product.banner?.text,
  }
}

/**
 * What an empty answer comes to. Rows are spread over it and compared as a whole, so a value that
 * changes without being named in its row fails the test.
 */
const nothing = {
  price: 0,
  shown: '0đ',
  nextUnit: 0,
  percent: [0, 0],
  tiers: [],
  overBought: false,
  progressBar: false,
  message: false,
  newBuyerMessage: false,
  pictures: ['', ''],
  mission: false,
  banner: undefined,
}

/**
 * With 3 left and a limit of 5, the rows below expect 3 units to be within the promotion and a
 * fourth to be over it.
 */
const promotion = { promotion_remain: '3', buy_limit_remain: 5, message_info: { content: 'Tối đa 3' } }
/**
 * Together the tiers hold 2 + 3 = 5 units. Four units fill the first tier and put 2 in the second;
 * of seven, the last 2 fit no tier and are not listed. The spread names the later tier first.
 */
const tiers = [
  { price: '10000', buy_limit: 2 },
  { price: 12000, buy_limit: '3' },
]

// Rows come in pairs that differ in one point: numbers against texts, a bar that is fixed against
// one that isn't, a base promotion against none. Without a base promotion the price over the limit
// falls back to `price` and the percentage to 0.
test.each<[string, object, Partial<ReturnType<typeof derived>>]>([
  ['nothing', {}, {}],
  [
    'prices as numbers',
    { price: 15000, final_price: 12500, promotion_percent: 17 },
    { price: 15000, shown: '12.500đ', nextUnit: 12500, percent: [17, 17] },
  ],
  [
    'prices as texts',
    { price: '15000', final_price: '12500', promotion_percent: '17' },
    { price: 15000, shown: '12.500đ', nextUnit: 12500, percent: [17, 17] },
  ],
  ['texts that are no whole numbers', { price: '15.000', final_price: '1,5', promotion_percent: '17%' }, {}],
  [
    "the server's own price text",
    { final_price: 12500, final_price_string: '12.500đ/kg' },
    { shown: '12.500đ/kg', nextUnit: 12500 },
  ],
  ['a null banner', { banner: null }, { banner: '' }],
  ['absent objects in all their forms', { gift_info: 'null', label_view: 'null', promotion_info: null }, {}],
  [
    'only a plain picture',
    { image: 'a.png', image_with_size: { medium: '' } },
    { pictures: ['a.png', 'a.png'] },
  ],
  [
    'pictures by size',
    { image: 'a.png', image_with_size: { medium: 'm.png', largest: 'l.png' } },
    { pictures: ['m.png', 'a.png'] },
  ],
  ['a mission', { shared_mission: { label: { value: '5.000đ' } } }, { mission: true }],
  [
    'as many units as the promotion has',
    { price: 15000, final_price: 9000, quantity_in_cart: 3, promotion_info: promotion, progress_bar: {} },
    { price: 15000, shown: '9.000đ', nextUnit: 15000, progressBar: true },
  ],
  [
    'one unit more',
    {
      price: 15000,
      final_price: 9000,
      promotion_percent: 40,
      quantity_in_cart: 4,
      promotion_info: promotion,
      progress_bar: {},
      message_info: { content: 'Giá thường' },
    },
    {
      price: 15000,
      shown: '15.000đ',
      nextUnit: 15000,
      percent: [40, 0],
      overBought: true,
      message: 'Giá thường',
      newBuyerMessage: true,
    },
  ],
  [
    'one unit more, with a price of its own and a fixed bar',
    {
      price: 15000,
      final_price: 9000,
      quantity_in_cart: 4,
      promotion_info: promotion,
      base_promotion: { promotion_price: '14000', promotion_percent: 7 },
      progress_bar: { is_fixed: 1 },
    },
    {
      price: 15000,
      shown: '14.000đ',
      nextUnit: 14000,
      percent: [0, 7],
      overBought: true,
      progressBar: true,
      newBuyerMessage: true,
    },
  ],
  ...[
    { quantity: 0, spread: [] },
    {
      quantity: 4,
      spread: [
        [12000, 2],
        [10000, 2],
      ],
    },
    {
      quantity: 7,
      spread: [
        [12000, 3],
        [10000, 2],
      ],
    },
  ].map(({ quantity, spread }): [string, object, Partial<ReturnType<typeof derived>>] => [
    `price tiers and ${quantity} units`,
    {
      price: 15000,
      final_price: 10000,
      quantity_in_cart: quantity,
      promotion_info: { promotion_prices: tiers, promotion_remain: 9, buy_limit_remain: 9 },
      progress_bar: {},
    },
    { price: 15000, shown: '10.000đ', nextUnit: 10000, tiers: spread, progressBar: true },
  ]),
])('an answer with %s', (_, answer, expected) => {
  expect(derived(answer)).toEqual({ ...nothing, ...expected })
})

test('a new buyer gets one product at its special terms', () => {
  const [chosen, other] = ['1', '2'].map((product_id) =>
    ProductEntity.read({
      product_id,
      cart_type: 'first_shopper_type',
      message_info: { content: 'Giá thường' },
      promotion_info: {
        buyer_limit_remain_new_user: 1,
        buy_limit_remain: 3,
        message_info: { is_always_show: true, content: 'Chỉ 1 sản phẩm giá 1.000đ' },
      },
    }),
  )
  // Array destructuring may give undefined as far as the types know; this narrows both products
  // for the lines below.
  if (!chosen || !other) throw new Error('Two products were read')
  // The choice must be stored before the limits are asked for, as the rules look it up on each
  // call.
  selectNewBuyerProduct('1')
  const limits = (product: ProductEntity) =>
    [1, 2, 3, 4].map((count) => isOverBoughtPromotion(product, count))

  // The chosen product follows the new buyer's limit of 1, the other one the ordinary limit of 3.
  expect([limits(chosen), limits(other)]).toEqual([
    [false, true, true, true],
    [false, false, false, true],
  ])
  // The chosen product takes its message from the promotion, which is shown at any quantity. The
  // other keeps its own, which stays hidden as 1 unit is within its limit of 3.
  expect([isShowMessage(chosen, 1), messageContent(chosen)]).toEqual([true, 'Chỉ 1 sản phẩm giá 1.000đ'])
  expect([isShowMessage(other, 1), messageContent(other)]).toEqual([false, 'Giá thường'])
  expect([chosen, other].map(isContainOtherNewBuyerProductBefore)).toEqual([false, true])

  // Without the promotion, they are promoted like any other: none is left here.
  groceryShared.configuration.update((state) => ({ ...state, isActive1kNew: false }))
  // Product 1 is still the stored choice here; with the switch off, that choice no longer counts
  // for either product.
  expect([limits(chosen), isContainOtherNewBuyerProductBefore(other)]).toEqual([
    [true, true, true, true],
    false,
  ])
})

test('a product stays the same when only what doesn’t tell it apart changes, and is new when read again', () => {
  const answer = { product_id: '1', final_price: 9000 }
  const product = ProductEntity.read(answer)
  expect(ProductEntity.same(product, { ...product, productHash: 'h', finalPriceString: '9K' })).toBe(true)
  expect(ProductEntity.same(product, { ...product, quantityInCart: 1 })).toBe(false)
  // The same answer read twice gives equal values, yet two products that are not the same: equal
  // content alone is not enough.
  expect(ProductEntity.same(product, ProductEntity.read(answer))).toBe(false)
})

// Strict members throw on a wrong shape, whereas the text 'null' in the table above counts as
// absent. Campaign ids must be numbers once they come as an array.
test.each([{ label_view: 'x' }, { promotion_info: [1] }, { gift_info: { campaign_ids: ['1'] } }])(
  'a malformed %j spoils the answer',
  (answer) => {
    expect(() => ProductEntity.read(answer)).toThrow()
  },
)

// The null row is dropped from `list` but kept in `grid`, hence 1 and 2 rows.
test('labels of a list lose their empty rows, those of a grid keep them', () => {
  const rows = [null, [{ text: 'Mới' }]]
  const { labelView } = ProductEntity.read({ label_view: { list: rows, grid: rows } })
  expect([labelView.list.length, labelView.grid.length]).toEqual([1, 2])
})

// A small card is 100 points wide, so the ratios ask for 100, 200, 400 and 500 pixels. 100 is
// below the smallest step of 180 and gives the main picture; 400 reaches `medium` at 360, and 500
// just reaches `largest`.
test.each([
  [1, 'a.png'],
  [2, 's.png'],
  [4, 'm.png'],
  [5, 'l.png'],
])('a screen with %i pixels to each point gets a fitting picture', (ratio, picture) => {
  // The ratio is read from the global on each call, so it has to be set before the picture is
  // asked for.
  vi.stubGlobal('devicePixelRatio', ratio)
  const image_with_size = { small: 's.png', medium: 'm.png', largest: 'l.png' }
  expect(getImageWithResolution(ProductEntity.read({ image: 'a.png', image_with_size }))).toBe(picture)
  vi.unstubAllGlobals()
})
