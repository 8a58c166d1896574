/*
 * Runs each validator over a table of texts, mostly ones that only just pass or fail.
 */
import { expect, test } from 'vitest'
import { emailValidator, idValidator, nameValidator, phoneValidator, type Validator } from './validators'

/**
 * A map with entries replaces the built-in prefixes: 0981234567 fails here, but passes with an
 * empty map.
 */
const ownPrefixes = phoneValidator(new Map([['090', 'mobifone']]))
/**
 * A number that starts with 01 needs 11 digits, so 0168123456 fails with its 10. 0001234567 has
 * the right length and fails by its prefix 000.
 */
const checks: readonly [string, Validator, string | undefined, boolean][] = [
  ['phone', ownPrefixes, '0901234567', true],
  ['phone', ownPrefixes, '09012345678', false],
  ['phone', ownPrefixes, '0981234567', false],
  ['phone', ownPrefixes, '0901234e56', false],
  ['phone', ownPrefixes, '090 123456', false],
  ['phone', ownPrefixes, undefined, false],
  ['phone without an answer of the server', phoneValidator(new Map()), '0981234567', true],
  ['phone without an answer of the server', phoneValidator(), '01681234567', true],
  ['phone without an answer of the server', phoneValidator(), '0168123456', false],
  ['phone without an answer of the server', phoneValidator(), '0001234567', false],
  ['email', emailValidator, 'mai+hoa@example', true],
  ['email', emailValidator, 'mai@hoa@example.com', false],
  ['email', emailValidator, ' ', false],
  ['id', idValidator, '001092012345', true],
  ['id', idValidator, '0010920123', false],
  ['name', nameValidator, 'NGUYEN THI MAI', true],
  ['name', nameValidator, 'Nguyễn Thị Mai', false],
]

test.each(checks)('%s: %s', (_, isValid, text, expected) => {
  expect(isValid(text)).toBe(expected)
})
