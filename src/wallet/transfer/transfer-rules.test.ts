/*
 * Tests the rules of a transfer that need neither network nor screen: limits on amounts, obstacles
 * of an account, order and search of contacts, and the flag for a code. Inputs are plain values,
 * and the service's answers pass through the real `FoundAccount` reader before they are judged.
 */
import { expect, test } from 'vitest'
import { toBase64 } from '@/platform/format/base64'
import { faultInAmount } from './amount-rules'
import { inOrder, searchContacts } from './contacts/contact'
import { judge } from './receiver'
import { needsCodeOf } from './to-grelby'
import { FoundAccount } from './transfer-api'

/**
 * Leaves 900,000 − 500,000 = 400,000 for the day, so 400,000 passes and 400,001 doesn't.
 */
const sender = {
  minLimit: 10_000,
  transLimit: 500_000,
  totalLimit: 900_000,
  totalAmountUsed: 500_000,
  kycLevel: 4,
}
/**
 * The wallet has room for 1,000,000 − 750,000 = 250,000, less than the limits of 300,000 at once
 * and 350,000 a day. An amount of 350,001 breaks all three, and the expected message shows that
 * the day's limit is reported first.
 */
const receiver = {
  transLimit: 300_000,
  totalLimit: 350_000,
  totalAmountUsed: 0,
  walletMaxAmount: 1_000_000,
  totalAmount: 750_000,
}

// The receiver's messages differ only in their closing dots: one for the day, two for a single
// transfer, none for the wallet. That is why the patterns are anchored at the end.
test.each([
  ['all that can be sent', 250_000, {}, /^fine/],
  ['more than there is without the cashback', 2_000_001, {}, /^balance/],
  ['too little', 9999, {}, /^minimum/],
  ["all of the day's limit", 400_000, { receiver: undefined }, /^fine/],
  ["more than the day's limit", 400_001, {}, /^limit .*hiện tại của bạn là$/],
  ['too much at once', 300_000, { sender: { ...sender, transLimit: 299_999 } }, /^limit .*một lần giao dịch/],
  ["more than the receiver's day", 350_001, {}, /^receiver .*người nhận\.$/],
  ['more than the receiver may get at once', 300_001, {}, /^receiver .*người nhận\.\.$/],
  ["more than the receiver's wallet holds", 250_001, {}, /^receiver .*người nhận$/],
])('judges an amount: %s', (_, amount, change, expected) => {
  // `change` is spread last, so a row can replace the sender or drop the receiver, as the 400,000
  // row must to get past the receiver's limits.
  const fault = faultInAmount({ amount, balance: 2_000_000, sender, receiver, ...change })
  expect(fault ? `${fault.kind} ${fault.message}` : 'fine').toMatch(expected)
})

/**
 * Uses the service's own field names, because the reader is what turns them into `transLimit`.
 */
const row = (trans_limit: number) => ({ trantype_id: 7, trans_limit })
const account = { accountID: 7, status: 1, name: 'Nam' }

// Each row leaves one reason: the locked account has a limit above 0, so only its status can be to
// blame. With a limit of 0 the account type decides between the last two.
test.each([
  ['nobody', {}, 'noAccount'],
  [
    'a locked account',
    { records: { ...account, status: 2 }, limitation: { kyc_results: [row(1)] } },
    'locked',
  ],
  ['an account without limits', { records: account, limitation: { kyc_results: [] } }, 'locked'],
  [
    'a person without a bank',
    { records: account, limitation: { account_type: 1, kyc_results: [row(0)] } },
    'noBank',
  ],
  [
    'an unverified firm',
    { records: account, limitation: { account_type: 2, kyc_results: [row(0)] } },
    'notVerified',
  ],
])('finds out that %s can receive nothing', (_, answer, obstacle) => {
  expect(judge(FoundAccount.read(answer), { phone: '0912345678', name: '' })).toEqual({ obstacle })
})

test('contacts are found by number, else by name, and those with a wallet come first', () => {
  const contacts = [
    { name: 'Đặng Ánh', phone: '0933 111 222' },
    { name: 'Bình', phone: '0912-345-678', hasWallet: false },
    { name: 'Yến', phone: '0977 000 111', hasWallet: true },
    { name: 'Anh Tư', phone: '0912 999 999', hasWallet: true },
  ]
  const names = (typed: string) => searchContacts(inOrder(contacts), typed).map(({ name }) => name)
  // Both with a wallet lead, sorted by name. A `hasWallet` of false and a missing one weigh the
  // same, so Bình and Đặng Ánh are sorted by name as well.
  expect(names('')).toEqual(['Anh Tư', 'Yến', 'Bình', 'Đặng Ánh'])
  // Becomes "09123", which "0912345678" holds and "0912999999" doesn't.
  expect(names('0912 3')).toEqual(['Bình'])
  // Found in no number, so names are searched, and there accents and capitals make no difference.
  expect(names('dang anh')).toEqual(['Đặng Ánh'])
})

test.each([
  [{ ByPassOTP: 1, note: 'Phở' }, true],
  [{ ByPassOTP: 0 }, false],
  [{ ByPassOTP: 2 }, undefined],
  [{}, undefined],
])('reads from %o whether the grocery wants a code', (data, expected) => {
  expect(needsCodeOf(toBase64(JSON.stringify(data)))).toBe(expected)
  // Text that isn't Base64 must give undefined and not throw.
  expect(needsCodeOf('không')).toBeUndefined()
})
