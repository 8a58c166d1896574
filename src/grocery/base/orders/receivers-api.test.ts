import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { deleteReceiver, getReceivers, ReceiverEntity, saveReceiver } from './receivers-api'

const answer = (code: unknown, data: object = {}, error = '') =>
  HttpResponse.json({ status: { code }, result: { data, metaData: { error } } })

const mai = { hash: 'r1', name: 'Mai', phone: '0901', is_default: true }

test('receivers are listed, added, changed and deleted', async () => {
  const { requests } = answerWith(
    http.post('*/og-address', () => answer(0, mai)),
    http.put('*/og-address', () => answer(0, { ...mai, name: 'Mai Anh' })),
    http.all('*/og-address', () => answer(0, { receivers: [mai] })),
  )
  const added = ReceiverEntity.make({ name: 'Mai', phone: '0901' })
  expect(await getReceivers({ name: 'Mai & Lan', phone: '0901', receiverId: 'r1' })).toMatchObject({
    value: [{ hash: 'r1', isDefault: true }],
  })
  await getReceivers({ name: 'Mai', receiverId: 'r1' })
  expect(await saveReceiver(added)).toMatchObject({ value: { hash: 'r1' } })
  expect(await saveReceiver({ ...added, hash: 'r1' })).toMatchObject({ value: { name: 'Mai Anh' } })
  expect(await deleteReceiver('a&b')).toMatchObject({ value: [{ hash: 'r1' }] })

  const sent = requests.map(({ method, url, body }) => [method, new URL(url).search, body])
  const body = { is_default: false, phone: '0901', name: 'Mai' }
  expect(sent).toEqual([
    ['GET', '?name=Mai+%26+Lan&phone=0901&receiver_id=r1', undefined],
    ['GET', '', undefined],
    ['POST', '', body],
    ['PUT', '', { ...body, hash: 'r1' }],
    ['DELETE', '?hash=a%26b', undefined],
  ])
})

test.each([
  ['a refusal with its reason', () => answer(3, {}, 'Số điện thoại đã có'), 'Số điện thoại đã có'],
  ['a refusal without a text', () => answer(3), ''],
  ['a code that is a text', () => answer('0', mai), ''],
  ['another answer', () => HttpResponse.json([]), ''],
])('%s never counts as done', async (_, refuse, message) => {
  answerWith(http.all('*/og-address', refuse))
  for (const call of [getReceivers(), saveReceiver(ReceiverEntity.make()), deleteReceiver('r1')])
    expect(await call).toMatchObject({ ok: false, failure: { kind: 'refused', message } })
})
