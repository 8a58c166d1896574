import { expect, test } from 'vitest'
import { isEmpty, isNotEmpty } from './empty'
import { matchText, normalizeString, removeAccents } from './search-text'
import { capitalize, filterPhone, isValid } from './text'

test('a text of white space is empty', () => {
  expect([undefined, null, '', ' \n '].map(isEmpty)).toEqual([true, true, true, true])
  expect(isNotEmpty(' a ')).toBe(true)
})

test.each([
  ['ab', true],
  ['a-', false],
  ['"', false],
  ['abc-def', true],
  ['', false],
])('the word %j can name a page: %s', (word, expected) => {
  expect(isValid(word)).toBe(expected)
})

test('capitalize leaves the rest of a text, and blank or absent ones', () => {
  expect(['đơn Hàng', '  ', null].map((text) => capitalize(text))).toEqual(['Đơn Hàng', '  ', null])
})

test.each(['+84 90 123 45 67', '84901234567', '0901.234.567', '(090) 123-4567', '+84\u00a0901234567'])(
  'the contact %s gives a number that servers take',
  (contact) => {
    expect(filterPhone(contact)).toBe('0901234567')
  },
)

test('Vietnamese is searched without marks, however the keyboard composes them', () => {
  const marked = 'ÀÁẠẢÃÂẦẤẬẨẪĂẰẮẶẲẴ ÈÉẸẺẼÊỀẾỆỂỄ ÒÓỌỎÕÔỒỐỘỔỖƠỜỚỢỞỠ ÙÚỤỦŨƯỪỨỰỬỮ ÌÍỊỈĨ ỲÝỴỶỸ Đ'
  const bare = `${'a'.repeat(17)} ${'e'.repeat(11)} ${'o'.repeat(17)} ${'u'.repeat(11)} iiiii yyyyy d`
  expect(normalizeString(` ${marked} `)).toBe(bare)
  expect(normalizeString(marked.normalize('NFD'))).toBe(bare)
  expect(removeAccents('Đặng Thị Ánh')).toBe('Dang Thi Anh')
})

test.each([
  ['cab', 'B ac', true],
  ['ab', 'aa', false],
  ['saigon', 'nogias', true],
  ['HAN', ' ', true],
  ['', 'a', false],
])('in %j every letter of %j is found: %s', (candidate, query, expected) => {
  expect(matchText(candidate, query)).toBe(expected)
})
