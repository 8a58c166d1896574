/*
 * Checks the edges of the PIN test and of the sign-in rules, whose verdicts are compared in the
 * order of their list.
 */
import { expect, test } from 'vitest'
import { isWeakPin, loginPasswordRules } from './password-rules'

test.each([
  ['111111', true],
  ['234567', true],
  ['987654', true],
  ['112211', true],
  ['135791', false],
  ['123123', false],
  ['112233', false],
])('the PIN %s is weak: %s', (pin, isWeak) => expect(isWeakPin(pin)).toBe(isWeak))

// Ă and Â don't count as capitals, because the rule looks for A to Z alone.
test.each([
  ['Abc12!', [true, true, true, true]],
  ['Abc-12', [true, true, false, true]],
  ['abcdefghijklmnop!', [false, false, true, false]],
  ['ĂÂê1!x', [true, false, true, true]],
])('"%s" meets the rules %j', (password, met) =>
  expect(loginPasswordRules.map(({ isMet }) => isMet(password))).toEqual(met),
)
