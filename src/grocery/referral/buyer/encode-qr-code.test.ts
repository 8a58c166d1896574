import { expect, test } from 'vitest'
import { encodeQRCode } from './encode-qr-code'

// A scanner has read codes with these prints, also with their middle covered.
test.each([
  ['Grelby', 21, 596_637],
  [`https://ref.example/MAI2468?${'source_page_id=og_qrcode&'.repeat(5)}`, 65, 269_816],
])('%s', (text, size, print) => {
  const modules = encodeQRCode(text)
  expect(modules).toHaveLength(size)
  expect(modules.flat().reduce((sum, isDark) => (sum * 31 + Number(isDark)) % 1_000_003, 7)).toBe(print)
})

test('a text that no code holds', () => expect(() => encodeQRCode('x'.repeat(383))).toThrow(RangeError))
