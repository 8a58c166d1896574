/*
 * Checks which page takes the place of the link page, depending on the server's answer and the
 * address. Each row opens it above a plain page and waits for the names on the navigator's stack.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

const views = { deeplinks_map_views: { 'tin-tuc': 'webview' } }

test.each([
  ['a page of the firm’s', views, 'https://zorvo.example/tin-tuc/1', 'WebViewPage'],
  ['somebody else’s page', views, 'https://elsewhere.example/tin-tuc/1', 'ogHomeV2'],
  ['no address', views, '', 'ogHomeV2'],
  ['a path that nobody knows', {}, 'https://zorvo.example/tin-tuc/1', 'ogHomeV2'],
  ['no answer', undefined, 'https://zorvo.example/tin-tuc/1', 'ogHomeV2'],
])('%s', async (_, answer, url, page) => {
  fakeHost()
  // The catch-all stands last, because msw takes the first handler that matches.
  answerWith(
    http.get('*/config/deeplink-behaviour', () => (answer ? ogAnswer(answer) : HttpResponse.error())),
    http.get('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(<NavigatorView navigator={rootNavigator} />)
  void openPage('ogDeeplinkConfigPage', { path: '/tin-tuc/1', url })
  // The page below has no name, hence undefined. Exactly two entries prove that the link page was
  // replaced and not just covered.
  await vi.waitFor(() => expect(rootNavigator.state.map(({ name }) => name)).toEqual([undefined, page]))
})
