/*
 * Drives DeletionCode against mocked endpoints and looks at three things: what check returns,
 * which signals and state follow, and which requests went out. Between them the tests cover an
 * unclear result, a lock, and the token that a renewed code brings.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { CodeRequest } from './account-api'
import { DeletionCode } from './deletion-code'

const check = '*/account-delete/otp/validation'
const done = { data: { title: 'Đã xoá', button: { action: 'logout' } } }

function open(...answers: Parameters<typeof answerWith>) {
  const { requests } = answerWith(...answers)
  const code = new DeletionCode('0901', CodeRequest.make({ loginToken: 'first' }))
  return { code, requests }
}

// Both rows send the same success data, so the status alone decides. The 502 gives "unknown" and
// no refused signal; the 400 gives undefined and one signal.
test.each([
  ['a broken service may have deleted the account', 502, 'unknown', 0],
  ['a refusal has not', 400, undefined, 1],
])('%s, whatever it sends', async (_, status, outcome, refusals) => {
  const { code } = open(http.post(check, () => HttpResponse.json(done, { status })))
  const refused = vi.fn()
  code.refused.listen(refused)
  expect(await code.check('123456')).toBe(outcome)
  expect(refused).toHaveBeenCalledTimes(refusals)
  expect(code.state).toMatchObject({ isLocked: false, isBusy: false })
})

test('a refused code may be the last one', async () => {
  const data = { has_error: 'TRUE', error_message: 'Sai quá nhiều lần', is_disable_otp: '1' }
  const { code, requests } = open(http.post(check, () => HttpResponse.json({ data })))
  expect(await code.check('123456')).toBeUndefined()
  expect(code.state).toMatchObject({ error: 'Sai quá nhiều lần', isLocked: true })
  // Both calls return at the lock before sending anything, which leaves one request in all.
  await code.check('654321')
  await code.sendAgain()
  expect(requests).toHaveLength(1)
})

test('a new code goes back with its own token, and one at a time', async () => {
  const { code, requests } = open(
    http.post(check, () => HttpResponse.json(done)),
    http.post('*/account-delete/otp', () => HttpResponse.json({ data: { login_token: 'second' } })),
  )
  await code.sendAgain()
  // The first check sets isBusy before it awaits, so the second finds it set and returns undefined
  // without a request. The token is "second" because sendAgain replaced the request that held
  // "first".
  const outcomes = await Promise.all([code.check('123456'), code.check('123456')])
  expect(requests.map(({ body }) => body)).toEqual([
    { phone: '0901', is_confirm: true },
    { otp: '123456', phone: '0901', login_token: 'second' },
  ])
  expect(outcomes).toMatchObject([{ title: 'Đã xoá' }, undefined])
})
