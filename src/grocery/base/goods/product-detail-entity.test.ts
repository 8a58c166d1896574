/*
 * Reads product pages from raw answers and checks the defaults, the mapped warning types and the
 * derived picture, then feeds some of the results to the promotion and message rules. The table
 * compares with `toMatchObject`, so a row pins down just the members it names.
 */
import { expect, test } from 'vitest'
import { ProductDetail } from './product-detail'
import { isShowMessage } from './product-display'
import { isOverBoughtPromotion } from './promotion-rules'

test.each<[string, object, Partial<ProductDetail> | object]>([
  [
    'nothing',
    {},
    { id: '', images: [], quantityInCart: 0, promotionInfo: undefined, warningInfo: undefined },
  ],
  ['a warning of a new kind', { warning_info: { type: '3' } }, { warningInfo: { type: 'none' } }],
  ['a warning', { warning_info: { type: 5 } }, { warningInfo: { type: 'preOrderOutOfStock' } }],
  ['objects without members', { warning_info: {}, base_promotion: {} }, { warningInfo: undefined }],
  ['pictures', { images: ['a.png', 'b.png'] }, { image: 'a.png' }],
  ['rows of labels', { labels: [null, [{ text: 'Mới' }]] }, { labelView: { list: [[{ text: 'Mới' }]] } }],
  [
    'a mission',
    { shared_info: { label: { value: '5.000đ' }, labels: [{}], mission_rule: { title: 'Thể lệ' } } },
    { sharedMission: { label: { value: '5.000đ' }, missionRule: { title: 'Thể lệ' } } },
  ],
])('an answer with %s', (_, answer, expected) => {
  expect(ProductDetail.read(answer)).toMatchObject(expected)
})

// An empty `promotion_info` still gives a promotion, unlike an absent one: it covers 0 units, so
// the first is already over it and brings up the message.
test('an empty promotion holds for no unit, and messages follow the quantity', () => {
  const detail = ProductDetail.read({ promotion_info: {}, message_info: { content: 'Giá thường' } })
  expect([0, 1].map((quantity) => isOverBoughtPromotion(detail, quantity))).toEqual([false, true])
  expect([0, 1].map((quantity) => isShowMessage(detail, quantity))).toEqual([false, true])
})

// `images` is a strict list, so a number inside it throws instead of being dropped.
test('a picture that is no text spoils the answer', () => {
  expect(() => ProductDetail.read({ images: [1] })).toThrow()
})
