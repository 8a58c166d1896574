/*
 * Checks when the shared voucher suggestion asks the service and which status comes of the answer.
 * All tests work on the same cubit, so its status carries over from one to the next, while
 * `suggest` starts a new record of requests each time.
 */
import { HttpResponse, http } from 'msw'
import { ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { buyerPreferences } from '@/common/session/buyer'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { preferences } from '@/platform/storage/preferences'
import { voucherSuggestion } from './voucher-suggestion-cubit'

/**
 * All four parts are filled, as a suggestion counts only if its first voucher has no empty one.
 */
const voucher = { voucher_icon: 'a.png', voucher_name: 'Freeship', end_time: 'Hôm nay', action_icon: 'b.png' }

// A time until which the suggestion is hidden would otherwise last into the next test, and without
// a login nothing is fetched.
beforeEach(() => {
  preferences.clear()
  session.user.update(UserInfo.make({ accessToken: 'token' }))
})

/** The service's code says nothing: suggestions come with any. */
const suggest = (vouchers: readonly object[], hidden_message_until = '0') =>
  answerWith(
    http.get('*/customer-wallet/voucher-suggestion', () => ogRefusal('', { vouchers, hidden_message_until })),
  )

// The first voucher decides: a broken one behind it does no harm, but a whole one behind a broken
// one doesn't help.
test.each([
  ['a voucher', [voucher], 'success'],
  ['a whole one before a broken one', [voucher, {}], 'success'],
  ['a broken one first', [{ ...voucher, action_icon: '' }, voucher], 'error'],
  ['no voucher', [], 'error'],
])('%s', async (_, vouchers, status) => {
  suggest(vouchers)
  await voucherSuggestion.fetchVoucher()
  expect(voucherSuggestion.state.status).toBe(status)
})

test('pages ask once for all, unless they have to, and never for a stranger', async () => {
  const { requests } = suggest([voucher])
  // The tests above have asked already, so the status is no longer 'init' and nothing is sent.
  await voucherSuggestion.init()
  expect(requests).toHaveLength(0)
  await voucherSuggestion.init({ isForceFetchVoucher: true })
  expect(requests).toHaveLength(1)
  session.user.update(undefined)
  // Even when forced, a stranger causes no request: the count stays at 1 and the status becomes
  // 'error'.
  await voucherSuggestion.init({ isForceFetchVoucher: true })
  expect([requests.length, voucherSuggestion.state.status]).toEqual([1, 'error'])
})

test('what the buyer puts aside stays away for its time, also when it is just being fetched', async () => {
  // A minute from now, in seconds like the time it is compared with.
  const { requests } = suggest([voucher], String(Math.floor(Date.now() / 1000) + 60))
  await voucherSuggestion.fetchVoucher()
  // Not awaited, so that the buyer puts the first suggestion aside while the second is on its way.
  const fetching = voucherSuggestion.fetchVoucher()
  voucherSuggestion.hiddenSuggestion()
  expect(voucherSuggestion.state.status).toBe('hidden')
  await fetching
  // Sends nothing, as the minute isn't over: the requests stay at 2.
  await voucherSuggestion.fetchVoucher()
  expect([requests.length, voucherSuggestion.state.status]).toEqual([2, 'error'])
  // A moment long past ends the waiting.
  buyerPreferences.set('voucher_suggestion_hidden_until', 0)
  await voucherSuggestion.fetchVoucher()
  expect(voucherSuggestion.state.status).toBe('success')
})

test('pages that were opened offline ask once for all when there is a network', async () => {
  const network = new EventTarget()
  vi.stubGlobal('navigator', { onLine: false })
  // Listeners land on an object of the test's own, which can then announce the network.
  vi.stubGlobal('addEventListener', network.addEventListener.bind(network))
  onTestFinished(() => void vi.unstubAllGlobals())
  const { requests, add } = suggest([voucher])
  add(http.get('*/voucher-suggestion', () => HttpResponse.error()))
  const asking = [1, 2, 3].map(() => voucherSuggestion.fetchVoucher())
  await vi.waitFor(() => expect(requests).toHaveLength(3))
  add(http.get('*/voucher-suggestion', () => ogRefusal('', { vouchers: [voucher] })))
  // Repeated, because the test can't know when the waiting code begins to listen.
  const comeBack = setInterval(() => network.dispatchEvent(new Event('online')), 50)
  await Promise.all(asking)
  clearInterval(comeBack)
  // Three failed requests and one more: only the latest of the three calls asks again, and the
  // older two give up.
  expect([requests.length, voucherSuggestion.state.status]).toEqual([4, 'success'])
})
