import { expect, test } from 'vitest'
import { Receiver } from './receiver'

const phoneError = 'Số điện thoại không hợp lệ'
const emailError = 'Email không hợp lệ'

test.each([
  ['0901234567', 'mai@example.com', undefined, {}],
  ['0901234567', '', undefined, { email: emailError }],
  ['0901234567', '', 'email', {}],
  ['0901234567', 'mai@', 'email', { email: emailError }],
  ['0001234567', '', undefined, { phone: phoneError, email: emailError }],
] as const)('%s and "%s", where %s is optional', (phone, email, optional, errors) => {
  const receiver = new Receiver(optional && { optional })
  receiver.type('phone', phone)
  receiver.type('email', email)
  expect(receiver.check()).toBe(Object.keys(errors).length === 0)
  expect(receiver.state.errors).toEqual(errors)
})

test('typing takes away the error of its own field, and proposals replace nothing that was typed', () => {
  const receiver = new Receiver()
  receiver.check()
  receiver.type('phone', '09')
  expect(receiver.state.errors).toEqual({ email: emailError })
  receiver.propose({ phone: '0901234567', email: 'mai@example.com' })
  expect(receiver.state).toMatchObject({ phone: '09', email: 'mai@example.com' })
})
