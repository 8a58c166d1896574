import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { int, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { type CareFailure, careClient } from './care-client'
import { careFailureText, careMayHaveActed, careStatusText } from './care-failure'
import { careAnswer } from './open-care-answer'

const Claim = record({ id: int() })
const fetchClaim = () => careClient('claims').get('claims/1', { as: Claim })

beforeEach(() => session.user.update(UserInfo.make({ accessToken: 'secret' })))

const unknown = 'Đã có lỗi xảy ra. Xin thử lại sau!'

test.each([
  ['the newer envelope', { result: { data: { id: 5 } } }],
  ['one with a status', { status: { code: '200', message: 'x' }, result: { data: { id: 5 } } }],
  ['a bare result', { result: { id: 5 } }],
  ['the older envelope', { code: 0, message: 'ok', data: { id: 5 } }],
])('reads the data in %s', async (_, answer) => {
  const { requests } = answerWith(http.get('*/bapi/claim/claims/1', () => HttpResponse.json(answer)))
  expect(await fetchClaim()).toEqual({ ok: true, value: { id: 5 } })
  expect(requests[0]?.headers.authorization).toBe('secret')
})

test('gives what stands beside the data where that is wanted', async () => {
  const answer = { result: { data: { id: 5 }, metaData: { note: 'a' } } }
  answerWith(http.get('*', () => HttpResponse.json(answer)))
  const whole = careClient('claims', { whole: true })
  const as = careAnswer(Claim, record({ note: text() }))
  expect(await whole.get('claims/1', { as })).toEqual({
    ok: true,
    value: { data: { id: 5 }, metaData: { note: 'a' } },
  })
})

test.each([
  ['the service’s own words', () => HttpResponse.json({ code: 12, message: 'Đã đóng' }), 'Đã đóng', unknown],
  [
    'an expired login',
    () => HttpResponse.json({ status: '403', message: 'no' }),
    'Phiên đăng nhập đã hết hạn. Xin hãy đăng nhập lại!',
  ],
  ['no data', () => HttpResponse.json({ code: '0', data: null }), unknown],
  ['no status', () => HttpResponse.json({ data: { id: 5 } }), unknown],
  [
    'a page in place of an answer',
    () => new HttpResponse('<html>', { status: 413 }),
    'Dung lượng tập tin quá lớn.',
  ],
  ['no connection', () => HttpResponse.error(), 'Kết nối đến máy chủ không thực hiện được. Xin thử lại sau!'],
])('tells the buyer of %s', async (_, answer, words, withoutOwn = words) => {
  answerWith(http.get('*', answer))
  const failed = await fetchClaim()
  if (failed.ok) throw new Error('It went well')
  expect([careFailureText(failed.failure), careStatusText(failed.failure)]).toEqual([words, withoutOwn])
})

test.each<[string, CareFailure, boolean]>([
  ['never left the phone', { kind: 'unreachable', hasLeft: false }, false],
  ['was broken off', { kind: 'unreachable' }, true],
  ['is refused', { kind: 'refused', code: '5', message: '', answer: {} }, false],
  ['a gateway gave up on', { kind: 'refused', code: '504', message: '', answer: {} }, true],
])('what %s may have arrived: %o %s', (_, failure, mayHave) =>
  expect(careMayHaveActed(failure)).toBe(mayHave),
)

test('without a login nothing is sent, and the buyer is asked to sign in', async () => {
  session.user.update(undefined)
  const { requests } = answerWith()
  const failed = await fetchClaim()
  expect(!failed.ok && careFailureText(failed.failure)).toMatch('Xin hãy đăng nhập lại')
  expect(requests).toEqual([])
})
