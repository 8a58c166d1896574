/*
 * Runs the pack list page in a browser with mocked answers and checks its tabs, its empty views
 * and the way packs are opened. Each test calls open, which prepares host, station, answers and
 * navigator before it opens the page, and then gives back a way to look up the requests made. The
 * two pages are imported for their side effects alone, since the tests reach them by name or link.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import '../detail/economy-pack-detail-page'
import './economy-pack-list-page'

const all = { title: 'Đang bán', name: 'all', total_packages: '3' }
const mine = { title: 'Của bạn', name: 'purchased', total_packages: '1' }
const others = { ...mine, title: 'Cũ', name: 'old' }

interface Options {
  config?: JsonObject
  sections?: readonly JsonObject[]
  bought?: readonly JsonObject[]
  args?: ArgumentsOf<'ogEconomyPackList'>
}

async function open({ config = {}, sections = [], bought = [], args }: Options) {
  fakeHost()
  session.grelbyStation.update(GrelbyStationInfo.make({ code: 'HN0042', regionId: '1' }))
  // The given config is spread after the default tabs, so a test can replace them or just add an
  // initial_tab.
  const { requests } = answerWith(
    http.get('*/api/v2/saving-campaigns/config', () => ogAnswer({ tabs: [all, mine], ...config })),
    http.get('*/api/v2/saving-campaigns', () =>
      ogAnswer({ list: sections, empty_saving_packages: { title: 'Hết gói' } }),
    ),
    http.get('*/api/v2/saving-campaigns/bought-package', () =>
      ogAnswer({ list: bought, empty_saving_packages: { title: 'Chưa mua gói', button_text: 'Xem gói' } }),
    ),
    http.get('*/api/v2/saving-packages/*', () => ogAnswer({ name: 'Trang của gói' })),
  )
  // Puts a home page at the bottom, so each test starts from the same stack and the list opens
  // above it.
  rootNavigator.restart(<p>Trang chủ</p>, { name: 'ogHomeV2' })
  await render(
    <div className="h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // Not awaited: the tests wait for what they expect to see instead.
  void openPage('ogEconomyPackList', args)
  // Filters anew at each call, so a poll also finds requests made later. The path is compared by
  // its end, without the query.
  return (path: string) => requests.filter(({ url }) => new URL(url).pathname.endsWith(path))
}

const chosenTab = () => expect.element(page.getByRole('tab', { selected: true }))

// In turn: the first tab by default, the tab from the arguments, the tab from the configuration,
// and 'old', which is among the tabs yet still leads to the first one.
test.each<[Options, string]>([
  [{}, 'Đang bán'],
  [{ args: { tab: 'purchased' } }, 'Của bạn'],
  [{ config: { initial_tab: 'purchased' } }, 'Của bạn'],
  [{ config: { tabs: [all, mine, others] }, args: { tab: 'old' } }, 'Đang bán'],
])('%j opens the tab "%s"', async (options, title) => {
  await open(options)
  await chosenTab().toHaveTextContent(title)
})

test('a single tab has no bar, whatever was asked for; sections without packs count for nothing', async () => {
  await open({
    config: { tabs: [all] },
    args: { tab: 'purchased' },
    sections: [{ id: '1', name: 'Trống', packages: [] }],
  })
  // Has to come before the check for tabs: elements() doesn't wait, and would find none on a page
  // that is still loading.
  await expect.element(page.getByText('Hết gói')).toBeVisible()
  expect(page.getByRole('tab').elements()).toEqual([])
})

test('without tabs there is a word about packs to come', async () => {
  await open({ config: { tabs: [] } })
  await expect.element(page.getByText('Hiện tại chưa có gói nào')).toBeVisible()
})

test('a pack that is closed can’t be tapped; others open by their link, or as an order of the buyer’s', async () => {
  // The second pack has id 2 but a link to 20, so the request tells which of them was used.
  const packages = [
    { id: '1', name: 'Gói rau', is_disable: true, is_bought: true },
    { id: '2', name: 'Gói sữa', tracking_internal: { deeplink: '/grelby/goi-hoi-vien?package_id=20' } },
  ]
  const requestsTo = await open({
    sections: [{ id: '1', packages }],
    bought: [{ id: '3', order_number: '77', name: 'Gói trứng', is_delivery_completed: true }],
  })
  await expect.element(page.getByText('Đã mua')).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Gói rau' })).toBeDisabled()
  await page.getByRole('button', { name: 'Gói sữa' }).click()
  await expect.poll(() => requestsTo('/saving-packages/20')).toHaveLength(1)
  rootNavigator.pop()
  await page.getByRole('tab', { name: 'Của bạn' }).click()
  await page.getByRole('button', { name: 'Gói trứng' }).click()
  // This pack has no link, so its own id 3 and its order number make up the request.
  await expect.poll(() => requestsTo('/saving-packages/3')[0]?.url).toContain('order_number=77')
})

test('who has no pack is led to those on sale', async () => {
  const requestsTo = await open({ args: { tab: 'purchased' } })
  await expect.element(page.getByText('Chưa mua gói')).toBeVisible()
  pubSub.refreshPurchasedEconomyPackList.send()
  // One request from opening and one from the signal make 2, while the configuration is still
  // fetched just once.
  await expect.poll(() => requestsTo('/bought-package')).toHaveLength(2)
  expect(requestsTo('/config')).toHaveLength(1)
  await page.getByRole('button', { name: 'Xem gói' }).click()
  await chosenTab().toHaveTextContent('Đang bán')
})
