/*
 * Checks how the server's configuration is read, what it decides about paths and update dialogs,
 * and which answer stays in the preferences. The first two tables need no network; the last test
 * sends two answers in turn through a mocked one.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { AppConfig, isOpenWebView, isShowUpdateDialog } from './app-config'
import { getAppConfig, getCachedAppConfig } from './app-config-api'
import { groceryShared } from './grocery-shared'

// The path is compared without its first slash, as "tin-tuc/a". In the second and third rows the
// equal key wins, wherever it stands. In the fourth both keys are only parts, so the last one,
// "tin", decides for native. In the fifth no key fits, which means no web view.
test.each([
  ['/tin-tuc/a', { 'tin-tuc': 'webview' }, true],
  ['/tin-tuc/a', { 'tin-tuc': 'webview', 'tin-tuc/a': 'native' }, false],
  ['/tin-tuc/a', { 'tin-tuc/a': 'webview', tuc: 'native' }, true],
  ['/tin-tuc/a', { tuc: 'webview', tin: 'native' }, false],
  ['/feed', { 'tin-tuc': 'webview' }, false],
])('the server decides how %s is shown: %j', (path, deeplinkViewMap, isWebView) => {
  expect(isOpenWebView(AppConfig.make({ deeplinkViewMap }), path)).toBe(isWebView)
})

const content = {
  title: 'Có bản mới',
  image: 'https://a.example/b.png',
  description: 'Nhanh hơn',
  button: 'Cập nhật',
}

// "Force" with a capital is read as "none", and a single empty text is enough to hold the dialog
// back.
test.each([
  [{ type: 'force', content }, true],
  [{ type: 'Force', content }, false],
  [{ type: 'suggestion', content: { ...content, button: '' } }, false],
])('asks for an update only with all its texts: %j', (update_app_info, isShown) => {
  expect(isShowUpdateDialog(AppConfig.read({ update_app_info }).updateAppInfo)).toBe(isShown)
})

beforeEach(() => {
  preferences.clear()
  fakeHost({ '/channel/og': { actionCheckLatestVersion: { current_app_version: '7.4' } } })
})

test('keeps the last answer that told of paths', async () => {
  const views = { 12: 'webview', 'tin-tuc': 'webview' }
  const configuration = { active_1k_new: 'false' }
  const { requests, add } = answerWith(
    http.get('*/api/v2/config/deeplink-behaviour', () =>
      HttpResponse.json({ code: 1, data: { deeplinks_map_views: views, configuration } }),
    ),
  )
  expect(getCachedAppConfig()).toBeUndefined()
  await getAppConfig()
  expect(new URL(requests[0]?.url ?? '').searchParams.get('app_version')).toBe('7.4')
  expect(groceryShared.configuration.state.isActive1kNew).toBe(false)

  // This answer has neither paths nor configuration: the missing active_1k_new counts as true,
  // while the stored paths remain those of the first answer.
  add(http.get('*', () => HttpResponse.json({ code: 1, data: {} })))
  await getAppConfig()
  expect(groceryShared.configuration.state.isActive1kNew).toBe(true)
  expect(getCachedAppConfig()?.deeplinkViewMap).toEqual(views)
})
