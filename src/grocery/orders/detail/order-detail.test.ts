/*
 * Checks two things without a browser: that an order can be read from a sparse answer, and where
 * `placeButtons` puts the buttons it is given. Both go through `OrderDetail.read`, so the names of
 * the server's fields are tested along with the rules.
 */
import { expect, test } from 'vitest'
import { placeButtons } from './order-button'
import { OrderDetail } from './order-detail'

// A missing status reads as -1. Of the two discount rows only the one worth 0đ is dropped.
test('an order is read although most of it is missing', () => {
  const order = OrderDetail.read({
    order_step_v2: [{ step_id: 1 }],
    total_info: {
      total_detail: [
        { label: 'Ưu đãi', value: '0đ' },
        { label: 'Ưu đãi', value: '-5.000đ' },
      ],
    },
  })
  expect(order).toMatchObject({ orderStatus: -1, ratingBottomSheet: { title: '' }, buttons: [] })
  expect(order.orderFeedback).toBeUndefined()
  expect(order.totalInfo.totalDetails.map(({ value }) => value)).toEqual(['-5.000đ'])
})

const cancel = (position: number) => ({ button_cancel: { label: 'Hủy', position: String(position) } })
/**
 * Positions follow the order of the names, from 1 up. In the last case `feedback` gets 1 and
 * `repurchase` 5; the footer is expected to hold `repurchase`, `received` and `rating`, with
 * `unknown` dropped.
 */
const others = (...names: string[]) =>
  Object.fromEntries(names.map((name, index) => [`button_${name}`, { label: name, position: index + 1 }]))

test.each([
  ['alone', cancel(0), true, []],
  ['not to be shown', cancel(-1), false, []],
  ['beside another', { ...cancel(0), ...others('repurchase') }, true, ['repurchase']],
  ['while the order can be paid', { ...cancel(0), ...others('repayment') }, false, ['repayment', 'cancel']],
  [
    'absent, with more than fit and one unknown',
    others('feedback', 'rating', 'unknown', 'received', 'repurchase'),
    false,
    ['repurchase', 'received', 'rating'],
  ],
])('the cancel button %s', (_, order_button, isCancelInContent, footer) => {
  const placed = placeButtons(OrderDetail.read({ order_button }).buttons)
  expect(placed.isCancelInContent).toBe(isCancelInContent)
  expect(placed.footer.map(({ type }) => type)).toEqual(footer)
})
