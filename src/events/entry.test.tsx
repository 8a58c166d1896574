/*
 * Takes the event pages from an address to what the buyer sees, in a browser and with prepared
 * answers. The router gets pageFor once, before the tests. Each test then calls openApp, which
 * fakes the host, sets up the answers, restarts the shared navigator at an address and renders it.
 * Its return value is the record of requests, for tests that check what was asked.
 */
import cart from 'sandbox/answers/common/cart'
import campaigns from 'sandbox/answers/events/campaigns'
import eventPages from 'sandbox/answers/events/page'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { router } from '@/platform/navigation/router'
import { pageFor } from './entry'

beforeAll(() => router.addSubRouter({ pageFor }))

async function openApp(path: string) {
  fakeHost({ '/native': { actionGetUserInfo: '' } })
  const address = `https://zorvo.example/${path}`
  const { requests } = answerWith(...campaigns, ...eventPages, ...cart)
  // The initial route carries the same address as the url does. As it is not empty, pageFor
  // answers an unknown address with the missing page instead of undefined.
  rootNavigator.restart(pageFor({ url: address, initialRoute: `event/{"url":"${address}"}` }), { address })
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  return requests
}

test('the home leads to the pages of its events', async () => {
  await openApp('su-kien')
  await page.getByRole('button', { name: 'Đi chợ online tại quầy' }).click()
  await expect.element(page.getByRole('heading', { name: 'Rau củ trong ngày' })).toBeVisible()
})

test('a sale shows the products of the chosen tab, and of the chosen campaign', async () => {
  const requests = await openApp('deal-soc/cuoi-tuan')
  // Waits for the products of the first tab, so that their request is on record before the taps.
  await expect.element(page.getByText(/^Sản phẩm 12 /)).toBeInTheDocument()
  await page.getByRole('button', { name: 'Rau củ' }).click()
  await page.getByRole('button', { name: 'Xả kho' }).click()
  // Only requests for page 1 count, since a list may ask for further pages by itself.
  const asked = () =>
    requests
      .filter(({ url, body }) => url.endsWith('/buyer/v1/products/') && (body as { page: number }).page === 1)
      .map(({ body }) => body)
  // Opening asks for slot 10, the tab for slot 11 of the same campaign, and the other campaign for
  // its slot 20. A repeated or reordered request would fail the comparison too.
  await expect.poll(asked).toEqual([
    { campaign_id: '1', slot_id: '10', page: 1, limit: 12 },
    { campaign_id: '1', slot_id: '11', page: 1, limit: 12 },
    { campaign_id: '2', slot_id: '20', page: 1, limit: 12 },
  ])
})

test('an address that no feature knows is the app’s, unless the app has just opened it', async () => {
  // %2F is an encoded slash. Without an initial route pageFor leaves this address alone; opened
  // with one, it shows the missing page.
  const url = 'https://zorvo.example/su-kien/a%2Fb'
  expect(pageFor({ url })).toBeUndefined()
  await openApp('su-kien/a%2Fb')
  await expect.element(page.getByText('Tính năng này sẽ sớm ra mắt.')).toBeVisible()
})
