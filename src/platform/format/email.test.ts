import { expect, test } from 'vitest'
import { isEmail } from './email'

test.each([
  ['an.nguyen@zorvo.vn', true],
  ['"an nguyen"@zorvo.example', true],
  ['an@[127.0.0.1]', true],
  ['an@zorvo', false],
  ['an@zorvo.v', false],
  ['an nguyen@zorvo.vn', false],
  ['an..nguyen@zorvo.vn', false],
  ['', false],
])('%s', (text, isGood) => expect(isEmail(text)).toBe(isGood))
