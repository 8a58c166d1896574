/*
 * Runs the article pages in a real navigator, with faked article answers and, where links leave
 * the module, a fake host. The tests follow links out of an article, a missing article, and a
 * promotion's rules that load at the second try. The recorded request paths show which help centre
 * was asked, and for which id.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { RuleInfoScreen } from './rule-info-screen'
import { SuggestBannerModel } from './suggest-banner-model'
import { showZenDeskScreen } from './zen-desk-screen'

/**
 * The id is what stands before the first hyphen after "articles", here 2.
 */
const link = 'https://help.zorvo.example/vi/articles/2-lien-ket-vi'

// Each test starts from a navigator that holds the home page alone, so pages left open by an
// earlier test don't count.
beforeEach(async () => {
  rootNavigator.restart(<p>Trang chủ</p>)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

/** Answers for the articles and keeps their paths. */
function articles(failures = 0) {
  // The handler goes on filling this array after it is returned, so a test sees the later requests
  // too.
  const asked: string[] = []
  answerWith(
    http.get('*/help/*', ({ request }) => {
      asked.push(new URL(request.url).pathname)
      // The path is recorded first, so failed requests count: with failures = 1 the first request
      // breaks and the second answers as "Bài 2".
      if (asked.length <= failures) return HttpResponse.error()
      const body = `<a href="${link}">Ví</a> <a href="tel:19001234">Gọi</a> <a href="mailto:a@b.example,">Thư</a>
        <a href="https://m.zorvo.example/sale">Sale</a>`
      return HttpResponse.json({ data: { title: `Bài ${asked.length}`, body } })
    }),
  )
  return asked
}

test('links of an article lead to the next one, to the phone, to the mail and to the host', async () => {
  const host = fakeHost({ '/launcher': { launch: true }, '/native': { actionDeepLink: null } })
  const asked = articles()
  void showZenDeskScreen('1/../../payment')
  await expect.element(page.getByText('Bài 1')).toBeVisible()
  // "Ví" comes last because it opens the next article, whose body has the same links.
  for (const name of ['Gọi', 'Thư', 'Sale', 'Ví']) await page.getByRole('link', { name }).click()
  await expect.element(page.getByText('Bài 2')).toBeVisible()
  // The second link has the marketplace's host, yet the wallet's help centre is asked:
  // ZenDeskScreen doesn't pass isZorvo.
  expect(asked).toEqual(['/help/tirsel/1%2F..%2F..%2Fpayment', '/help/tirsel/2'])
  // The comma at the end of the mail address is gone.
  expect(host.callsOf('launch')).toEqual([[{ url: 'tel:19001234' }], [{ url: 'mailto:a@b.example' }]])
  expect(host.callsOf('actionDeepLink')).toEqual([[{ url: 'https://m.zorvo.example/sale' }]])
})

test('an article that there is none of leads back, without another try', async () => {
  answerWith(http.get('*/help/*', () => new HttpResponse(null, { status: 404 })))
  void showZenDeskScreen(link)
  await expect.element(page.getByText('Trang không hợp lệ')).toBeVisible()
  await page.getByRole('button', { name: 'Trở về trang chủ' }).click()
  // An exact match is needed, as the button "Trở về trang chủ" contains the same words.
  await expect.element(page.getByText('Trang chủ', { exact: true })).toBeVisible()
})

test('rules come from the help centre of their link, and again after a failure', async () => {
  const asked = articles(1)
  // The banner has no actionText, so its button gets the default label expected below.
  const banner = SuggestBannerModel.make({ link, deeplink: 'https://m.zorvo.example/sale' })
  void rootNavigator.push(<RuleInfoScreen banner={banner} />)
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByRole('heading', { name: 'Bài 2' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Áp dụng ngay' })).toBeVisible()
  // The failed try and the retry ask for the same article, from the marketplace's help centre this
  // time because RuleInfo reads it from the link.
  expect(asked).toEqual(['/help/zorvo/2', '/help/zorvo/2'])
})
