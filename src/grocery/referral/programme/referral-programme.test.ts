import { HttpResponse, http, type RequestHandler } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { chosenStation } from '@/grocery/base/core/chosen-station'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { ReferralProgramInfo, referralProgramInfo } from '@/grocery/base/core/referral-program'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { redeemedBefore } from '../referral-api'
import startReferral from '../start'
import { forgetRedeemedCodes, redeemWaitingCode } from './referral-programme'

const address = { full_address: '214 Kim Mã', city: 'Hà Nội', lat: '10.77', long: '' }

beforeEach(() => {
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  chosenStation.update({ stationCode: 'HN1', selectedRegionId: '24' })
  forgetRedeemedCodes()
})

interface Answers {
  condition?: JsonObject
  warning?: string
  redeem?: JsonObject
  address?: JsonObject
}

function open(answers: Answers = {}, ...first: readonly RequestHandler[]) {
  const host = fakeHost({ '/channel/main': { getCurrentAddressInfo: answers.address ?? address } })
  const { requests } = answerWith(
    ...first,
    http.get('*/referral/config', () =>
      ogAnswer({ referral_landing_page: { error_messages: [{ code: '-402', message: 'Đã dùng mã khác' }] } }),
    ),
    http.get('*/referral/check-condition', () => HttpResponse.json(answers.condition ?? { code: '1' })),
    http.get('*/referral/check-redeem', () => ogAnswer({ message: answers.warning ?? '' })),
    http.post('*/referral/redeem', () => HttpResponse.json(answers.redeem ?? { code: '1' })),
  )
  const bodies = () => requests.filter(({ method }) => method === 'POST').map(({ body }) => body)
  const told = async () =>
    (await eventsAt(host)).map(([, event, { status, error_code }]) => [event, status ?? error_code])
  return { host, bodies, told }
}

const wait = (info: Partial<ReferralProgramInfo>) =>
  referralProgramInfo.update(ReferralProgramInfo.make({ referral: 'BAN', ...info }))

const location = {
  full_address: '214 Kim Mã',
  city_name: 'Hà Nội',
  district_name: '',
  ward_name: '',
  lat: 10.77,
  long: 0,
}

test('the code of a page goes to the server with all of the page’s parameters, once', async () => {
  const { bodies, told } = open({ redeem: { code: '0' } })
  wait({ requestParams: { ref_code: 'BAN', utm: 'x' } })
  await Promise.all([redeemWaitingCode(), redeemWaitingCode()])
  expect(bodies()).toEqual([
    { referral_code: 'BAN', ref_buyer_region_id: 24, location, ref_code: 'BAN', utm: 'x' },
  ])
  expect(await told()).toEqual([])
  expect(referralProgramInfo.state).toBeUndefined()
})

test.each<[string, () => void]>([
  ['the buyer has signed in', () => session.user.update(undefined)],
  ['the place is known', () => chosenStation.update({ stationCode: '', selectedRegionId: '' })],
])('a code waits until %s', async (_, prepare) => {
  const { bodies } = open()
  prepare()
  wait({ requestParams: { ref_code: 'BAN' } })
  await redeemWaitingCode()
  expect(bodies()).toEqual([])
  expect(referralProgramInfo.state?.referral).toBe('BAN')
})

test.each<[string, Answers, number, unknown[]]>([
  [
    'redeemed',
    {},
    1,
    [
      ['og_referral_link', 'pass'],
      ['og_referral_success', undefined],
    ],
  ],
  ['dropped, as it brings nothing', { warning: 'Không có quà' }, 0, []],
  [
    'refused to who has redeemed another',
    { condition: { code: '-402', message: 'x' } },
    0,
    [
      ['og_referral_link', 'fail'],
      ['og_referral_failed', 'Đã dùng mã khác'],
    ],
  ],
  [
    'refused by the server',
    { redeem: { code: '0', error: { code: '9', message: 'Sai mã' } } },
    1,
    [
      ['og_referral_link', 'fail'],
      ['og_referral_failed', 'Sai mã'],
    ],
  ],
])('the code of an invitation is %s', async (_, answers, sent, events) => {
  const { bodies, told } = open({ ...answers, address: {} })
  wait({ regionId: '1' })
  await redeemWaitingCode()
  expect(bodies()).toEqual(Array(sent).fill({ referral_code: 'BAN', ref_buyer_region_id: 1 }))
  expect(await told()).toEqual(events)
  expect(referralProgramInfo.state).toBeUndefined()
})

const noAnswer = (method: 'get' | 'post', path: string) =>
  http[method](path, () => HttpResponse.error(), { once: true })

test.each<[string, Partial<ReferralProgramInfo>, Answers, RequestHandler, number]>([
  [
    'at the redeem of a page’s code',
    { requestParams: { ref_code: 'BAN' } },
    {},
    noAnswer('post', '*/redeem'),
    2,
  ],
  ['at the check', {}, {}, noAnswer('get', '*/check-condition'), 1],
  ['at the redeem', {}, {}, noAnswer('post', '*/redeem'), 2],
])('a code outlasts a connection that is lost %s', async (_, info, answers, first, sent) => {
  const { bodies } = open(answers, first)
  const rewarded = vi.fn()
  const stop = pubSub.refreshGrelbyWalletBalance.listen(rewarded)
  wait(info)
  await redeemWaitingCode()
  expect(referralProgramInfo.state?.referral).toBe('BAN')
  expect(rewarded).not.toHaveBeenCalled()
  await redeemWaitingCode()
  expect(referralProgramInfo.state).toBeUndefined()
  expect(rewarded).toHaveBeenCalledOnce()
  expect(bodies()).toHaveLength(sent)
  stop()
})

test('a reward whose answer got lost is no refusal', async () => {
  const condition: JsonObject = { code: 1 }
  const { told } = open({ condition }, noAnswer('post', '*/redeem'))
  wait({})
  await redeemWaitingCode()
  Object.assign(condition, { code: redeemedBefore, data: { ref_info: { referral_code: 'BAN' } } })
  await redeemWaitingCode()
  expect((await told()).at(0)).toEqual(['og_referral_link', 'pass'])
})

test('a code that couldn’t leave an offline phone goes out once there is a network', async () => {
  const { host, bodies } = open({}, noAnswer('post', '*/redeem'))
  const report = (network: string) => host.call('/connectivity_status', 'changed', network)
  startReferral()
  await report('none')
  wait({ requestParams: { ref_code: 'BAN' } })
  await redeemWaitingCode()
  await report('wifi')
  await vi.waitFor(() => expect(referralProgramInfo.state).toBeUndefined())
  expect(bodies()).toHaveLength(2)
})
