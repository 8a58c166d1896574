import { expect, test } from 'vitest'
import { billsTotal, FoundBills, feeOf } from './bills'
import { wordOfPage } from './pay-bills'

const bills = [
  { amount: '100000', paymentFee: '3000' },
  { amount: '50000', paymentFee: '0' },
]

test.each([
  [{ paymentFeeType: 1, percentFee: 9 }, 3000],
  [{ paymentFeeType: 2, percentFee: 0.01, constantFee: 1000 }, 2500],
  [{ paymentFeeType: 2, percentFee: 0.01 }, 1500],
  [{ paymentFeeType: 5, percentFee: 0.01, constantFee: 1000 }, 0],
])('%o costs %i', (fee, expected) => {
  const found = FoundBills.read({ ...fee, bills })
  expect(feeOf(found)).toBe(expected)
  expect(billsTotal(found)).toBe(150_000 + expected)
})

test.each([
  ['tirsel://bill?navigate=back&data=1', 'left'],
  ['TIRSEL://bill?data=%7B%22error%22%3A%7B%22status%22%3A1%7D%7D', 'success'],
  ['tirsel://bill?data=%7B%22error%22%3A%7B%22status%22%3A0%7D%7D', 'failure'],
  ['tirsel://bill?data=%7B', 'unknown'],
  ['tirsel://bill?data=%7B%22error%22%3A%7B%22status%22%3A%221%22%7D%7D', 'success'],
  ['tirsel://bill?data=%7B%7D', 'unknown'],
  ['tirsel://bill', 'nothing'],
  ['https://bank.example/end?error_code=05&error_text=Failed', 'failure'],
])('a payment page that ends on %s says "%s"', (address, status) => {
  expect(wordOfPage(address).told).toBe(status)
})
