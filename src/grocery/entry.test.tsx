/*
 * Starts the grocery from a link and checks that its first page stands alone in the navigator and
 * that start-up sends exactly two requests.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { openGrocery } from './entry'

test('opens once, although its first page has to be loaded', async () => {
  fakeHost()
  // Every request gets code 0, so the page has to open without any useful answer.
  const { requests } = answerWith(http.get('*', () => HttpResponse.json({ code: 0 })))
  rootNavigator.restart(await openGrocery({ deepLink: '/grelby/danh-sach-don-hang?station=HN7' }))
  await render(<NavigatorView navigator={rootNavigator} />)
  await expect.poll(() => rootNavigator.top?.name).toBe('ogOrderList')
  expect(rootNavigator.state).toHaveLength(1)
  // Sorted because the order of sending doesn't matter; a repeated request would still fail the
  // comparison.
  expect(requests.map(({ url }) => new URL(url).pathname).sort()).toEqual([
    '/api/v1/qestras/station-change',
    '/api/v2/config/deeplink-behaviour',
  ])
})
