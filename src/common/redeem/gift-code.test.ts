/*
 * Checks that gifts survive reading and writing unchanged, that a type outside the known list
 * falls back to a game, and that an order's gifts are requested with its id in the query.
 */
import catalogue from 'sandbox/answers/utilities/catalogue'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { GiftCodeData, getType } from './gift-code'
import { getGiftThankYou } from './gift-codes-api'

test('gifts are written as they were read; those of unknown types are games', () => {
  const gifts =
    '{"title":"Quà","content":null,"items":[{"title":"Game","content":"Lắc xì","txtColor":"#fff","bgImage":null,' +
    '"btnText":"Chơi","deeplink":null,"type":"wheel","conditionId":5,"conditionHost":null,"code":"A",' +
    '"dueDate":1717600000,"labels":[{"_id":"1","type":"text","value":"Mới","image":null}],"description":null}]}'
  // Compared as text, so the order of the keys and the explicit nulls count too, not just the
  // values.
  expect(writeJson(GiftCodeData.write(GiftCodeData.read(parseJson(gifts))))).toBe(gifts)
  expect(GiftCodeData.read(parseJson(gifts)).items?.map(getType)).toEqual(['game'])
  // Absent fields are written as null, except items, which the record lists under omitAbsent.
  expect(GiftCodeData.write({})).toEqual({ title: null, content: null })
})

test('the gifts of an order are asked for by its id', async () => {
  const { requests } = answerWith(...catalogue)
  // The empty object only demands that a second gift exists; its fields are left open.
  expect(await getGiftThankYou('order 1')).toMatchObject({
    ok: true,
    value: { items: [{ type: 'voucher' }, {}] },
  })
  // A space in the id is sent as a plus, and the list holds exactly one request.
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?id=order+1'])
})
