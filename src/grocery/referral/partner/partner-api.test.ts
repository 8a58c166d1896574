/*
 * Checks the partner requests against a mocked network: how the envelope is opened, which text a
 * failure gives, and what addresses and headers are sent. `answerAll` gives one answer to every
 * GET, and the `requests` it returns are what the address tests inspect. The last test answers by
 * address instead, to fail one of the two services behind `fetchPartnerConfig`.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { setFlavor } from '@/platform/settings/environment'
import { fetchOrders, fetchPartnerConfig, fetchReward, fetchRewards } from './partner-api'
import { partnerFailureText } from './partner-client'

/**
 * A string is sent as a raw body, to play a server that answers with something other than JSON; an
 * object is sent as JSON.
 */
const answerAll = (answer: object | string, status = 200) =>
  answerWith(
    http.get('*', () =>
      typeof answer === 'string'
        ? new HttpResponse(answer, { status })
        : HttpResponse.json(answer, { status }),
    ),
  )

// One case is a string and the other a number: the envelope reads its status as text, so the
// number 1 is compared as '1'.
test.each(['200', 1])(
  'the status %s means success, and an answer without data an empty list',
  async (status) => {
    answerAll({ status })
    expect(await fetchRewards(1)).toEqual({ ok: true, value: { items: [], total: 0 } })
  },
)

test.each([
  { says: 'the server’s own words', answer: { status: '401', message: 'Hết phiên' }, text: 'Hết phiên' },
  {
    says: 'ours for a known code',
    answer: { status: 403, message: 'x' },
    text: 'Phiên đăng nhập đã hết hạn.',
  },
  { says: 'something without them', answer: { status: 'OK' }, text: 'Đã có lỗi xảy ra. Xin thử lại sau!' },
  {
    says: 'that it is the service',
    answer: '<h1>Bad gateway</h1>',
    text: 'Có lỗi hệ thống. Vui lòng thử lại sau.',
  },
])('a refusal tells $says, whatever HTTP says', async ({ answer, text }) => {
  // HTTP status 502 goes with every case, so the text can only come from the body. Code 401 has no
  // text of ours and keeps the server's message, while 403 has one, which wins over 'x'. The HTML
  // body yields no code and falls to the text for 500.
  answerAll(answer, 502)
  const result = await fetchRewards(1)
  // A success would make this `false`, which matches no expected text.
  expect(!result.ok && partnerFailureText(result.failure)).toBe(text)
})

test('only what is filtered by is sent, with the token alone, and safely in every environment', async () => {
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  setFlavor('test')
  const { requests } = answerAll({ status: '200', data: { results: {} } })
  await fetchOrders(2, { month: { month: 6, year: 2026 } })
  await fetchPartnerConfig()
  setFlavor('production')
  // Two calls make three requests: the empty results hold no referral code, so
  // `fetchPartnerConfig` goes on to ask for the station. The filter had no `status`, and the first
  // address carries none.
  expect(requests.map(({ url }) => url)).toEqual([
    expect.stringMatching(/^https:.*\/commissions\?page=2&pageSize=10&month=6&year=2026$/),
    expect.stringMatching(/^https:.*\/configurations$/),
    expect.stringMatching(/^https:.*\/api\/Station\/info$/),
  ])
  expect(requests[0]?.headers).toEqual({ 'content-type': 'application/json', authorization: 'token' })
})

test('the id of a link can’t lead to another address', async () => {
  const { requests } = answerAll({ status: '200', data: { results: { id: '' } } })
  expect(await fetchReward('../configurations?x=')).toEqual({ ok: true, value: undefined })
  // The slashes and the question mark are encoded, so the id stays a single path segment. The
  // value above is undefined because the record that came back has an empty id.
  expect(requests[0]?.url).toMatch(/\/rewards\/\.\.%2Fconfigurations%3Fx%3D$/)
})

test.each([
  { name: 'the settings', failing: 'configurations' },
  { name: 'the station, whose phone number stands in for the code,', failing: 'Station' },
])('without $name there is nothing to invite with', async ({ failing }) => {
  answerWith(
    http.get('*', ({ request }) => {
      // Undefined results vanish from the JSON, which `inResults` turns into a failure. The other
      // answer holds `referralLink` but no `referralShareLink`; with the latter, a failing station
      // would be forgiven.
      const results = request.url.includes(failing) ? undefined : { referralLink: 'https://ref.example' }
      return HttpResponse.json({ status: '200', data: { results } })
    }),
  )
  expect(await fetchPartnerConfig()).toMatchObject({ ok: false })
})
