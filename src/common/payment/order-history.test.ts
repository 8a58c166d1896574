/*
 * Checks how orders survive reading and writing, and how much a bad value costs. Order keeps a
 * date that it can't parse as text, ListedOrder drops it, and a value of the wrong kind makes the
 * reading of that one order fail.
 */
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { createdAtDate } from './order'
import { ListedOrder, OrderHistory } from './order-history'

const order =
  '{"_id":"665f","createdAt":"2024-06-05T16:30:00.000Z","category":"topup","provider":"viettel",' +
  '"providerName":"Viettel","providerImage":null,"product":"topup-50","phoneNumber":"0961234567",' +
  '"receiverName":null,"quantities":1,"pricePerItem":"50000","priceAfterPromo":49000,"paymentType":"wallet",' +
  '"orderStatus":"SUCCESS","paymentStatus":"PAID","paymentId":"P1","bankId":12,"bankName":null,"isOneClick":true,' +
  '"cards":[{"pin":"1"},null],"phoneHexColor":null,"productName":"Nạp 50.000đ","categoryName":"Nạp tiền",' +
  '"url":null,"serviceId":"topup","status":"Thành công","updatedAt":"hôm qua","amount":"49.000đ","icon":null,' +
  '"bgIcon":null,"color":"#00BE71","background":null,"dgIcon":null,"dgName":null,"paymentMethod":"Ví",' +
  '"paymentMethodId":3,"createdAtDate":"2024-06-05T16:30:00.000Z"}'
const history = `{"records":[${order}],"number_of_pages":4,"number_of_records":31}`

test('a page of orders is written as it was read, without the product groups', () => {
  // The group is put into the input alone, so the output can equal the history without it only if
  // productGroup is read but never written.
  const sent = history.replace('"quantities"', '"productGroup":{"id":12,"title":"Data"},"quantities"')
  const { records = [] } = OrderHistory.read(parseJson(sent))
  expect(records[0]?.productGroup).toEqual({ id: '12', title: 'Data' })
  expect(writeJson(OrderHistory.write(OrderHistory.read(parseJson(sent))))).toBe(history)
})

test('a date in words does no harm, another kind of value costs its order, not the others', () => {
  const [order] = OrderHistory.read({ records: [{ createdAt: 'hôm nay' }] }).records ?? []
  if (!order) throw new Error('An order was sent')
  expect([order.createdAt, createdAtDate(order)]).toEqual(['hôm nay', undefined])
  expect(OrderHistory.write({ records: [order] })).toMatchObject({ records: [{ createdAtDate: null }] })

  expect(ListedOrder.read({ createdAt: 'hôm nay', amount: 49000 })).toEqual({ amount: '49000' })
  // Each wrong row stands before an empty object, which is a valid order. A length of 1 therefore
  // shows that the wrong row alone was left out.
  for (const wrong of [5, { createdAt: 20240605 }, { cards: {} }, { quantities: '1' }])
    expect(OrderHistory.read({ records: [wrong, {}] }).records).toHaveLength(1)
  // Read by itself, the order has no list to be dropped from, so the error reaches the caller and
  // names the member.
  expect(() => ListedOrder.read({ createdAt: 20240605 })).toThrow('createdAt')
})
