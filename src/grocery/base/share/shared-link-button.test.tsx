/*
 * Taps the share icon and the product's share button in a browser, with a fake host in place of
 * the phone and a mocked service for short links. openPage sets all of this up and returns ways to
 * tap and to look at what was requested and shared. The tests compare those two: which link
 * reached the phone's sheet, and how many requests that took.
 */
import { http } from 'msw'
import type { ReactNode } from 'react'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap, readText } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { MetaData } from '../goods/meta-data'
import { MissionContent, MissionLabelEntity } from '../goods/offer-records'
import { SharedLinkButton } from './shared-link-button'
import { SharedLinkIcon } from './shared-link-icon'

const user = { access_token: 'token' }

/**
 * isLogin is the host's answer to the request to sign in, so false plays a buyer who turns it
 * down.
 */
async function openPage(page: ReactNode, { isLogin = true } = {}) {
  const host = fakeHost({
    '/channel/og': { actionLoginEvent: isLogin, actionGetUserInfo: user },
    clone_social_share: { system_share: 'Success' },
  })
  // The short link repeats the id from the metadata, "short a" for "a", so a shared link tells
  // which page it came from.
  const { requests } = answerWith(
    http.post('*/config/short-link', async ({ request }) => {
      const { metadata } = readMap(await request.json())
      return ogAnswer({ short_link: `short ${readText(readMap(metadata).id)}` })
    }),
  )
  rootNavigator.restart(page)
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // links and shared are functions because they must look anew at each call; expect.poll relies on
  // that.
  return {
    screen,
    tap: () => screen.getByRole('button', { name: 'Chia sẻ' }).click(),
    links: () => requests.filter(({ url }) => url.endsWith('/config/short-link')),
    shared: () => host.callsOf('system_share').map((argument) => readMap(argument).msg),
  }
}

// The icon gets a function instead of the metadata, so changing the variable changes what the next
// tap shares, without another render.
test('an icon shares what the page shows at the tap, and asks for each link once', async () => {
  let shown = MetaData.read({ id: 'a', share_link: 'long a' })
  const { tap, links, shared } = await openPage(<SharedLinkIcon getMetaData={() => shown} />)
  const seen: string[] = []
  const share = async (id: string) => {
    await tap()
    seen.push(`short ${id}`)
    await expect.poll(shared).toEqual(seen)
  }
  // Four shares make three requests: "a" is tapped twice but asked for once, then "b" and "c" add
  // one each.
  for (const _ of [1, 2]) await share('a')
  // Pages without a link of their own: each has its own short one.
  for (const id of ['b', 'c']) {
    shown = MetaData.read({ id })
    await share(id)
  }
  expect(links()).toHaveLength(3)
})

// Without metadata the tap ends in a message, and no short link is asked for.
test('an icon with nothing to share says so with every tap', async () => {
  const { screen, tap, links } = await openPage(<SharedLinkIcon getMetaData={() => undefined} />)
  await tap()
  await expect.element(screen.getByText('Có lỗi xảy ra vui lòng thử lại sau!')).toBeVisible()
  expect(links()).toEqual([])
})

const label = MissionLabelEntity.make({ message: 'Chia sẻ nhận 5.000đ' })
/**
 * No labels and an empty rule make the plain case, in which a tap shares at once; the last test
 * adds both.
 */
const mission = {
  ...{ labels: [], label, content: MissionContent.make({ title: 'Nhận thưởng' }) },
  missionRule: { title: '', content: '' },
}
const product = { productId: '1', metaData: MetaData.read({ id: 'p', share_link: 'long p' }) }

// Each row gives the host's sign-in answer, the links expected at the phone's sheet and how often
// onShared is called.
test.each([
  ['a buyer who signs in', true, ['short p'], 1],
  ['one who doesn’t', false, [], 0],
])('a product: %s', async (_, isLogin, expected, times) => {
  const onShared = vi.fn()
  const button = <SharedLinkButton {...product} mission={mission} onShared={onShared} />
  const { tap, shared } = await openPage(button, { isLogin })
  await tap()
  // For the buyer who doesn't sign in, the expected values hold from the start and the poll would
  // pass at once. The pause leaves time for a share that must not happen.
  await new Promise((resolve) => setTimeout(resolve, 100))
  await expect.poll(() => [shared(), onShared.mock.calls.length]).toEqual([expected, times])
})

test('a product with a reward: the whole strip opens the sheet, its question mark the rules', async () => {
  const reward = { ...mission, labels: [label], missionRule: { title: 'Thể lệ', content: 'Mỗi bạn một lần' } }
  const { screen, shared } = await openPage(<SharedLinkButton {...product} mission={reward} />)
  await screen.getByRole('button', { name: 'Thể lệ' }).click()
  await expect.element(screen.getByText('Mỗi bạn một lần')).toBeVisible()
  rootNavigator.back()
  // The click lands near the strip's corner rather than its middle, to show that the strip itself
  // reacts. The rules had to be closed first, as they lie above it.
  await screen.getByTestId('share_product_label').click({ position: { x: 20, y: 20 } })
  await expect.element(screen.getByRole('dialog', { name: 'Nhận thưởng' })).toBeVisible()
  // Opening the sheet shares nothing yet.
  expect(shared()).toEqual([])
})
