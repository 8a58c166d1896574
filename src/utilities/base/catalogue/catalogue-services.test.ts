/*
 * Runs the payment configuration, the service categories and the home banners against a faked
 * server, mostly counting requests to see what is shared or kept. Configuration and categories
 * live in module-wide stores, so each test starts from emptied ones and a fixed user. The answers
 * come either from the sandbox catalogue or from the two small handlers below.
 */
import { HttpResponse, http } from 'msw'
import catalogue from 'sandbox/answers/utilities/catalogue'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { builtInConfig } from '@/common/payment/built-in-config'
import {
  getConfig,
  getLocalConfig,
  getPhonePrefix,
  getUsableConfig,
  paymentConfig,
} from '@/common/payment/config-api'
import { finalUser } from '@/common/session/final-user'
import { UserInfo } from '@/common/session/host-records'
import { categories, fetchWebCategories, loadCategories } from './categories-api'
import { getBanners } from './home-banners-api'

/**
 * Status 0 in the body marks a failure, although the HTTP response itself succeeds; status 1 marks
 * an answer with data.
 */
const refusal = http.all('*', () => HttpResponse.json({ error: { status: 0, message: 'Đang bảo trì' } }))
const answer = (data: unknown) => http.all('*', () => HttpResponse.json({ error: { status: 1 }, data }))

// Without this, what one test loaded would be served to the next and the request counts would be
// off.
beforeEach(() => {
  paymentConfig.update(undefined)
  categories.update([])
  finalUser.update({
    id: 'OK',
    user: { userStatus: 'NotLinked', tirselMerchantToken: 'wallet-1' },
    loadingCompletely: true,
  })
})

test('the configuration is asked for once, and held for everyone', async () => {
  const { requests } = answerWith(...catalogue)
  // Two callers at the same moment and a third afterwards make do with one request.
  await Promise.all([getConfig(), getPhonePrefix()])
  const config = await getUsableConfig()
  expect(requests).toHaveLength(1)
  expect(requests[0]?.headers.authorization).toBe('Bearer wallet-1')
  expect(config).not.toBe(builtInConfig)
  expect(getLocalConfig()).toBe(config)
})

test('without the server the built-in configuration serves, until the server answers', async () => {
  answerWith(refusal)
  expect(await getConfig()).toMatchObject({ ok: false, failure: { message: 'Đang bảo trì' } })
  expect(await getPhonePrefix()).toBeUndefined()
  // The names and their order are those of the built-in table, whose fifth entry is looked at
  // next.
  expect((await getUsableConfig()).telcoPrefix?.map(({ name }) => name)).toEqual([
    'viettel',
    'mobifone',
    'vinaphone',
    'vietnamobile',
    'gmobile',
  ])
  expect(getLocalConfig().telcoPrefix?.[4]?.list).toEqual([
    '059',
    '099',
    '0993',
    '0994',
    '0995',
    '0996',
    '0199',
  ])

  // The earlier failure wasn't held, so this answer is fetched and used.
  answerWith(
    answer({
      telcoPrefix: [
        { name: 'a', list: ['090', '091'] },
        { name: 'b', list: ['091'] },
      ],
    }),
  )
  // Both entries list 091, and the later one wins.
  expect(await getPhonePrefix()).toEqual(
    new Map([
      ['090', 'a'],
      ['091', 'b'],
    ]),
  )
})

test('the services are kept, also when a later answer fails', async () => {
  const link = 'https://gateway.pilot.tirsel.example/tien-ich?next=gateway.pilot.tirsel.example'
  // The entry whose id is a number is dropped, and its neighbours are kept.
  const { requests } = answerWith(answer([{ _id: 'topup', link }, { _id: 7 }, { _id: 'gas' }]))
  expect(await loadCategories()).toMatchObject({ ok: true, value: [{ id: 'topup' }, { id: 'gas' }] })
  const known = categories.state
  // The host is replaced wherever it occurs in the link, in the query too.
  expect(known.map((category) => category.link)).toEqual([
    'https://m.pilot.zorvo.example/tien-ich?next=m.pilot.zorvo.example',
    undefined,
  ])
  await loadCategories()
  expect(requests).toHaveLength(1)
  // The web's services are asked for separately, under another platform name, which makes the
  // second request.
  expect(await fetchWebCategories()).toMatchObject({ ok: true, value: [{}, {}] })
  expect(requests.map(({ url }) => new URL(url).searchParams.get('platform'))).toEqual([
    'zorvo-buyer-android-app',
    'zorvo-buyer-web',
  ])
  // A refusal, an empty list and a list without one readable entry all leave the very same array
  // in place.
  for (const bad of [refusal, answer([]), answer([{ _id: 5 }])]) {
    answerWith(bad)
    await loadCategories({ fresh: true })
    expect(categories.state).toBe(known)
  }
})

test('without any services a page learns why, and pages that wait together ask once', async () => {
  const { requests } = answerWith(refusal)
  // Even a fresh load joins the request that is already under way.
  const answers = await Promise.all([loadCategories(), loadCategories({ fresh: true })])
  expect(answers).toMatchObject([{ failure: { message: 'Đang bảo trì' } }, { ok: false }])
  expect(requests).toHaveLength(1)
})

test('another account gets its own services', async () => {
  const { requests } = answerWith(answer([{ _id: 'topup' }]))
  const signIn = (userId: string) =>
    finalUser.update((state) => ({
      ...state,
      user: { userStatus: 'Linked', merchantUser: UserInfo.make({ userId }) },
    }))
  // The second load for the same user is served from what is kept; only the change of user asks
  // again, hence two requests.
  for (const userId of ['mai', 'mai', 'lan']) {
    signIn(userId)
    await loadCategories()
  }
  expect(requests).toHaveLength(2)
})

test('the home banners are read', async () => {
  const { requests } = answerWith(...catalogue)
  expect(await getBanners()).toMatchObject({ ok: true, value: [{ isActive: 1 }, {}] })
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?is_active=1&platform=2'])
  // The banners are asked for without the user's authorization header.
  expect(requests[0]?.headers).not.toHaveProperty('zorvo-authorization')
})
