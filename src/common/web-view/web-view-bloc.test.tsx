/*
 * Runs WebViewBloc against a fake host and a stubbed token endpoint, and checks the address, token
 * and device id it ends with. The tests go through open, which returns the state once it is
 * DoneLoading. Own https pages get the token and the login redirect; addresses that merely contain
 * the domain's name, or use another scheme, don't.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { WebViewBloc, type WebViewSource } from './web-view-bloc'

// finalUser outlives a test. Back at INIT, it makes the bloc wait instead of taking the user of
// the test before.
beforeEach(() => finalUser.update({ id: 'INIT', user: { userStatus: 'Empty' }, loadingCompletely: false }))

async function open(source: WebViewSource, accessToken = 'secret') {
  fakeHost({ '/native': { actionGetUDID: 'phone-1', actionGetUserInfo: { access_token: accessToken } } })
  answerWith(http.get('*/statistics/auth/get_token', () => HttpResponse.json({ error: true })))
  const bloc = new WebViewBloc(source)
  await bloc.init()
  // For an own page init returns before the user is known, so the state has to be polled.
  await expect.poll(() => bloc.state.id).toBe('DoneLoading')
  return bloc.state
}

test('the own pages are opened through the session login, with the whole link', async () => {
  const link = 'https://m.zorvo.example/don-hang?id=1&tab=2'
  expect(await open({ url: link })).toEqual({
    id: 'DoneLoading',
    url: `https://checkout.zorvo.example/general/login/get-session-app/?redirect_url=${encodeURIComponent(link)}`,
    authorization: 'secret',
    udid: 'phone-1',
  })
})

test('without a login they are opened as they are', async () => {
  const url = 'https://m.zorvo.example/'
  expect(await open({ url }, '')).toEqual({ id: 'DoneLoading', url, udid: 'phone-1' })
})

test.each([
  ['https://zorvo.example.evil.example/', 'https://zorvo.example.evil.example/'],
  ['https://evil.example/?to=m.zorvo.example', 'https://evil.example/?to=m.zorvo.example'],
  ['http://m.zorvo.example/', 'http://m.zorvo.example/'],
  ['javascript:alert(1)//zorvo.example', ''],
])('nobody else gets the token: %s', async (url, opened) => {
  expect(await open({ url })).toEqual({ id: 'DoneLoading', url: opened, udid: 'phone-1' })
})
