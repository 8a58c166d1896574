/*
 * Checks mergeVouchers with lists written as short texts, where each word becomes a voucher. The
 * expected list is written in the same way, so order, selection and message are compared at once.
 */
import { expect, test } from 'vitest'
import { Voucher } from '@/grocery/base/vouchers/voucher'
import { mergeVouchers } from './merge-vouchers'

/** "A*" is applied; "A!" is the server's new word. */
const list = (text: string) =>
  text.split(' ').map((one) =>
    Voucher.make({
      voucherCode: one.replace(/[*!]/g, ''),
      isSelected: one.includes('*'),
      voucherMessage: one.includes('!') ? 'mới' : '',
    }),
  )

// In the first row A was applied and B is now, so both take the answer's version, while C keeps
// its old message: 'A! B*! C'. In the third, D isn't added, as only shown vouchers are mapped.
test.each([
  {
    what: 'a refused choice that the server marks',
    shown: 'A* B C',
    answered: 'C! B*! A!',
    isChoice: true,
    merged: 'A! B*! C',
  },
  {
    what: 'a refused choice that leaves the applied one',
    shown: 'A* B',
    answered: 'B! A*!',
    isChoice: true,
    merged: 'A*! B',
  },
  { what: 'a refused code', shown: 'A B* C', answered: 'C! B*! D!', isChoice: false, merged: 'A B*! C' },
  { what: 'a dropped voucher', shown: 'A B*', answered: 'B! A!', isChoice: false, merged: 'A B!' },
  {
    what: 'one that the server lists no more',
    shown: 'A B*',
    answered: 'A!',
    isChoice: false,
    merged: 'A B',
  },
])('the list keeps its order after $what', ({ shown, answered, isChoice, merged }) => {
  expect(mergeVouchers(list(shown), list(answered), { isChoice })).toEqual(list(merged))
})

test('two vouchers with one code differ by their type', () => {
  // Neither is given a code, so both have the same one and only the type tells them apart.
  const [one, other] = [
    Voucher.make({ voucherType: 'a', isSelected: true }),
    Voucher.make({ voucherType: 'b' }),
  ]
  // Only the first is answered; matching by code alone would give its message to the other too.
  const answered = [{ ...one, voucherMessage: 'mới' }]
  expect(mergeVouchers([one, other], answered, { isChoice: true })).toEqual([...answered, other])
})
