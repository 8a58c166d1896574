/*
 * Drives the bloc against faked server and host answers, then asks the result helpers what a card
 * added in the e-wallet leads to. Those helpers take no list: they look in the one that the last
 * successful loadData stored for the whole module. A test about an added card therefore has to
 * load before it asks.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { isGotoConfirmCheckoutScreen, PaymentSourceBloc } from './payment-source-bloc'
import { isAiaResultSuccess, TirselResult } from './tirsel-result'

const answer = (content: JsonObject) => http.all('*', () => HttpResponse.json(content))
const listing = (...listMethods: JsonObject[]) => answer({ error: { status: 1 }, data: { listMethods } })
const order = { amount: 50_000, category: 'topup' }
/**
 * A successful result for the card 'new' by default; members come last in the spread, so a case
 * can replace either value.
 */
const result = (members: JsonObject) =>
  TirselResult.read({ error_code: 1, card_one_click_id: 'new', ...members })

beforeEach(() => {
  finalUser.update((state) => ({ ...state, user: { userStatus: 'Linked', tirselMerchantToken: 'merchant' } }))
  fakeHost()
})

test('a failed load says why, and can be repeated', async () => {
  const { add } = answerWith(answer({ error: { status: 0, message: 'Đang bảo trì' } }))
  const bloc = new PaymentSourceBloc(order)
  const seen: string[] = []
  bloc.subscribe(({ sources }) => seen.push(sources.kind))
  await bloc.loadData()
  expect(bloc.state.sources).toEqual({ kind: 'failed', message: 'Đang bảo trì' })
  // The added answer takes over from the failing one, so the same bloc succeeds on its second
  // load.
  add(listing({ type: 'wallet' }))
  await bloc.loadData()
  expect(bloc.state.sources).toMatchObject({ kind: 'loaded', data: { listMethods: [{ type: 'wallet' }] } })
  // Compared as sets because the check for installed applications also emits, with the sources
  // unchanged. A kind can therefore be seen repeatedly.
  expect(new Set(seen)).toEqual(new Set(['failed', 'loading', 'loaded']))
})

test.each([
  ['ZALO', true, { isZaloPayInstalled: true, isMomoInstalled: true }],
  ['none', 1, { isZaloPayInstalled: false, isMomoInstalled: false }],
])('the host tells of the partners: %s and %j', async (installationType, momo, installed) => {
  answerWith(listing())
  // Zalo's own application is enough for ZaloPay to count as installed. For MoMo the host must
  // answer true; the number 1 is not accepted.
  fakeHost({
    '/channel/zalopay': { detectInstallZaloFamily: { installationType } },
    '/channel/momo': { detectInstallMomo: momo },
  })
  const bloc = new PaymentSourceBloc(order)
  await bloc.loadData()
  expect(bloc.state.installed).toEqual(installed)
})

test('a card added in the e-wallet is used when the latest list lets it', async () => {
  const { add } = answerWith(listing({ cardToken: 'new' }))
  await new PaymentSourceBloc(order).loadData()
  expect(isGotoConfirmCheckoutScreen(result({}))).toBe(true)
  expect(isGotoConfirmCheckoutScreen(result({ error_code: 2 }))).toBe(false)
  // The result is a success, but no row has the cardToken 'other', so there is no card to go on
  // with.
  expect(isGotoConfirmCheckoutScreen(result({ card_one_click_id: 'other' }))).toBe(false)

  // The same card is still listed, only disabled. A new bloc loads it, which shows that the list
  // is shared between blocs.
  add(listing({ cardToken: 'new', metadata: { isDisabled: true } }))
  await new PaymentSourceBloc(order).loadData()
  expect(isGotoConfirmCheckoutScreen(result({}))).toBe(false)
})

test.each([
  [1, true],
  ['1', true],
  ['01', false],
  [undefined, false],
])('the e-wallet ends with %j: %s', (error_code, isSuccess) => {
  // The number 1 and the text '1' are the same code, but '01' is not: codes are matched as text,
  // not by their numeric value.
  expect(isAiaResultSuccess(result({ error_code }))).toBe(isSuccess)
})

test("the buyer reads the card gateway's reason", () => {
  expect(result({ error_sub_code: '204' }).message).toBe('Số dư không đủ thanh toán, vui lòng kiểm tra lại.')
  // Without a sub code the message is an empty text, not undefined.
  expect(result({}).message).toBe('')
})
