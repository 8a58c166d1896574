/*
 * Checks by table which texts pass as a person's name or a home address.
 */
import { expect, test } from 'vitest'
import { isHomeAddress, isPersonName } from './person-rules'

// "Lê" fails on length alone: two letters, three needed.
test.each([
  ['Nguyễn Thị Ánh', true],
  ['ĐỖ Ý', true],
  ['Lê', false],
  ['Lê Văn A!', false],
  ['Ольга Ли', false],
])('%s is a name: %s', (text, is) => expect(isPersonName(text)).toBe(is))

test.each([
  ['12/3 Kim Mã, Ba Đình', true],
  ['12 Kim Mã.', false],
  ['#12', false],
])('%s is an address: %s', (text, is) => expect(isHomeAddress(text)).toBe(is))
