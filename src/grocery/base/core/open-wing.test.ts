import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { session } from '@/common/session/session'
import { pageEntries } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { afterLogin } from './buyer'
import { openWing } from './open-wing'
import { pubSub } from './pub-sub'

// The features are none of this test's business.
vi.mock('./start-features', () => ({ startFeatures: () => Promise.resolve() }))

test('a link to a page that this build lacks starts at the home', () => {
  pageEntries.delete('salesman')
  expect(openWing('/grelby/ho-tro-khach-hang/NV7').page).toBe('ogHomeV2')
})

test('the open wing follows the host’s links and logins', async () => {
  answerWith(http.get('*', () => HttpResponse.json({ code: 0 })))
  const host = fakeHost({
    '/channel/og': { actionGetUserInfo: JSON.stringify({ access_token: 'new' }) },
  })
  const heard: unknown[] = []
  afterLogin.add(async () => heard.push('buyer'))
  pubSub.reloadHome.listen((value) => heard.push(value))
  expect(openWing('/grelby/gio-hang').page).toBe('ogHomeV2')
  rootNavigator.restart('')

  await host.call('/og_livestream', 'goToDeepLink', 'https://zorvo.example/grelby')
  await host.call('/og_livestream', 'goToDeepLink', 'https://zorvo.example/grelby/danh-sach-don-hang')
  await vi.waitFor(() =>
    expect(rootNavigator.state.map(({ name }) => name)).toEqual([undefined, 'ogOrderList']),
  )

  await host.call('/og_login', 'loginSuccess')
  await vi.waitFor(() => expect(heard).toEqual(['buyer', { isPreventShowStationPopup: true }]))
  expect(session.user.state?.accessToken).toBe('new')
})
