/*
 * Takes invoices from JSON text to a record and back, comparing the texts exactly, so the order of
 * keys counts too. A separate test covers the label of the infants' row.
 */
import { expect, test } from 'vitest'
import { parseJson, writeJson } from '@/platform/json/json'
import { flightBabyBillingInfo } from './billing-info'
import { Invoice } from './invoice'

const rewritten = (text: string) => writeJson(Invoice.write(Invoice.read(parseJson(text))))

test('an invoice is written as it was read, without a blank address', () => {
  const invoice =
    '{"companyName":"Thu Co","companyAddress":"1 Lê Lợi","taxCode":"0312345678","contactName":"Mai",' +
    '"contactPhoneNumber":"0901234567","contactEmail":null,"note":null,"sendInvoiceToReceiver":true'
  expect(rewritten(`${invoice},"contactAddress":"2 Lê Lợi"}`)).toBe(`${invoice},"contactAddress":"2 Lê Lợi"}`)
  // Two spaces count as blank: the key goes altogether, while the null `contactEmail` and `note`
  // stay in the text.
  expect(rewritten(`${invoice},"contactAddress":"  "}`)).toBe(`${invoice}}`)
})

test('the row of the infants tells their number when there are several', () => {
  expect([flightBabyBillingInfo(1, 150_000), flightBabyBillingInfo(2, 150_000)]).toEqual([
    'Em bé (150.000đ)',
    'Em bé (2x150.000đ)',
  ])
})
