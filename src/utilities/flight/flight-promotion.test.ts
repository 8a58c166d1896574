/*
 * Checks that promotions survive being read and written, and that the offers are asked for with
 * the right query. The first test works on text alone; the second answers requests from the
 * sandbox's catalogue.
 */
import catalogue from 'sandbox/answers/utilities/catalogue'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { Promotion } from './flight-promotion'
import { getHotFlight } from './hot-flights-api'

test('promoted flights are written as they were read, and nothing fails for what is absent', () => {
  const text =
    '{"title":"Vé rẻ","promotions":[{"_id":"1","category":"air-ticket","fromLocation":"SGN","fromLocationName":null,' +
    '"fromLocationShortName":"Sài Gòn","toLocation":"HAN","toLocationName":"Hà Nội","toLocationShortName":null,' +
    '"appBanner":null,"webBanner":null,"basePrice":999000,"price":899000,"departureDate":"2024-06-05","adult":1,' +
    '"child":0,"infant":0,"intl":false}],"warning":null,"isActive":true}'
  // Compares text, so the order of the keys, the nulls and the form of the date must all come back
  // unchanged.
  expect(writeJson(Promotion.write(Promotion.read(parseJson(text))))).toBe(text)
  expect(writeJson(Promotion.write({}))).toBe(
    '{"title":null,"promotions":null,"warning":null,"isActive":null}',
  )
  // A row without any field is still read: it is neither dropped nor an error, and its count of
  // adults falls back to 1.
  expect(Promotion.read({ promotions: [{}] }).promotions?.[0]?.adult).toBe(1)
})

test('the offers are asked for by service', async () => {
  const { requests } = answerWith(...catalogue)
  expect(await getHotFlight()).toMatchObject({ ok: true, value: { isActive: true } })
  // The whole list is compared, so a second request would fail the test too.
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?category=air-ticket'])
})
