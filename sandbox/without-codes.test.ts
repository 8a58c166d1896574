/*
 * Checks that codes are masked deep inside objects and within JSON text, while neighbours such as
 * Ip and cardName come through unchanged.
 */
import { expect, test } from 'vitest'
import { withoutCodes } from './without-codes'

test('codes stay out of the log, in objects as in JSON within texts', () => {
  const body = { ConfirmCode: '739', Ip: '10.0.0.1', Card: [{ cardCvn: '739', cardName: 'MAI' }] }
  const hidden = { ConfirmCode: '•••', Ip: '10.0.0.1', Card: [{ cardCvn: '•••', cardName: 'MAI' }] }
  expect(withoutCodes(body)).toEqual(hidden)
  expect(withoutCodes({ body: JSON.stringify(body) })).toEqual({ body: JSON.stringify(hidden) })
})
