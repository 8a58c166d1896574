import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { updateOrder } from './update-order'

test('only what changes is sent, and a refusal never counts as done', async () => {
  const answers = [() => ogAnswer({ station_info: { station_code: 'HN7' } }), () => ogRefusal('')]
  const { requests } = answerWith(http.post('*/api/v1/order/update/93%2F1', () => answers.shift()?.()))
  const change = { orderNumber: '93/1', receiveName: '', deliveryTimestamp: '1716080400.6' }
  expect(await updateOrder(change)).toMatchObject({
    value: { isError: false, stationInfo: { stationCode: 'HN7' } },
  })
  expect(await updateOrder({ orderNumber: '93/1', deliveryTimestampList: [] })).toMatchObject({
    value: { isError: true },
  })
  expect(requests.map(({ body }) => body)).toEqual([
    { order_number: '93/1', delivery_timestamp: 1_716_080_401, confirm_update: false },
    { order_number: '93/1', confirm_update: false },
  ])
})
