import { HttpResponse, http, type RequestHandler } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

addPages('ogHomeV2')

interface Opening {
  args?: ArgumentsOf<'ogReferralBuyer'>
  type?: string
  friends?: number
  vouchers?: number
  isSignedIn?: boolean
  share?: string
  /** Comes before the usual answers. */
  answer?: RequestHandler
}

async function open({ args = {}, type = 'buyer', isSignedIn = true, answer, ...counts }: Opening = {}) {
  const { friends = 0, vouchers = 0, share = 'Success' } = counts
  if (isSignedIn) session.user.update(UserInfo.make({ accessToken: 'token' }))
  const host = fakeHost({
    '/channel/og': { actionLoginEvent: false },
    clone_social_share: { zalo_share: share },
  })
  const pageOf =
    (name: string, total: number, item: (at: number) => object) => (call: { request: Request }) => {
      const start = Number(new URL(call.request.url).searchParams.get('page')) * 10 - 10
      const items = Array.from({ length: Math.min(total - start, 10) }, (_, at) => item(start + at + 1))
      return ogAnswer({ [name]: items, pagination: { total_records: String(total) } })
    }
  const { requests } = answerWith(
    ...(answer ? [answer] : []),
    http.get('*/referral/info', () =>
      ogAnswer({
        referral_code: 'MAI',
        referral_type: type,
        share_template: '[referral_code] [share_link]',
        referral_share_link: 'https://ref.example/MAI',
        zma_share_link: 'https://zma.example/MAI',
        referral_guideline_image: 'https://pictures.example/guide.png',
      }),
    ),
    http.get(
      '*/referral/redeem-users',
      pageOf('redeem_users', friends, (at) => ({ full_name: `Bạn ${at}` })),
    ),
    http.get(
      '*/referral/rewards',
      pageOf('vouchers', vouchers, (at) => ({
        voucher_code: `V${at}`,
        voucher_name: `Quà ${at}`,
        label_button: 'Dùng',
      })),
    ),
    http.all('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ogReferralBuyer', args)
  const told = async () =>
    (await eventsAt(host)).map(([, , { action, icon_name, cta }]) => [action, icon_name, cta])
  const asked = (path: string) => requests.filter(({ url }) => url.includes(path)).length
  return { host, told, asked }
}

const button = (name: string) => page.getByRole('button', { name, exact: true })
const text = (words: string) => page.getByText(words, { exact: true })

test.each([
  [3, 0],
  [4, 1],
])('of %d friends, the page shows three', async (friends, more) => {
  await open({ friends })
  await expect.element(text('Bạn 3')).toBeVisible()
  await expect.element(text(`Tổng: ${friends}`)).toBeVisible()
  expect(text('Bạn 4').elements()).toEqual([])
  expect(button('Xem tất cả').elements()).toHaveLength(more)
})

test.each([
  ['the network fails', HttpResponse.error()],
  ['the server refuses', HttpResponse.json({ code: 0, data: null })],
])('friends who can’t be told when %s are asked for again', async (_, answer) => {
  await open({ friends: 1, answer: http.get('*/referral/redeem-users', () => answer, { once: true }) })
  await button('Thử lại').click()
  await expect.element(text('Bạn 1')).toBeVisible()
})

test('all friends come page by page as the buyer scrolls', async () => {
  const { asked } = await open({ friends: 23 })
  await button('Xem tất cả').click()
  const sheet = page.getByRole('dialog')
  await expect.element(sheet.getByText('Bạn 5', { exact: true })).toBeVisible()
  const scrollDown = () => {
    const list = sheet.element().querySelector('.overflow-y-auto .overflow-y-auto')
    list?.dispatchEvent(new WheelEvent('wheel', { deltaY: 500, bubbles: true }))
    list?.scrollBy(0, 2000)
    return sheet.getByText('Bạn 23', { exact: true }).elements().length
  }
  await expect.poll(scrollDown, { interval: 100 }).toBe(1)
  expect(asked('redeem-users')).toBe(3)
})

test('a link may open the rewards; a voucher’s code is copied for the next order', async () => {
  const copy = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const { told, asked } = await open({ args: { ref: 'grelby_menu', tab: 'rewards' }, vouchers: 1 })
  await button('Dùng').click()
  await expect.element(text('Bạn đã sao chép V1')).toBeVisible()
  expect(copy).toHaveBeenCalledWith('V1')
  expect(asked('/info?source=grelby_menu')).toBe(1)
  await expect.element(text('Trang trước')).toBeVisible()
  expect(await told()).toEqual([
    ['view', 'reward', undefined],
    ['click_voucher_purchase', 'reward', undefined],
  ])
})

test('without rewards, the page invites to earn some', async () => {
  await open({ args: { tab: 'rewards' } })
  await expect.element(text('Chưa có lịch sử nhận thưởng')).toBeVisible()
})

test('who isn’t there as a buyer only gets a code to share', async () => {
  const { asked } = await open({ type: 'partner', friends: 5 })
  await expect.element(button('Giới thiệu ngay')).toBeVisible()
  expect(page.getByRole('tab').elements()).toEqual([])
  expect(text('Hướng dẫn tham gia').elements()).toEqual([])
  expect(asked('redeem-users')).toBe(0)
})

test.each([
  ['Success', ['share', 'invitefriend', 'zalo']],
  ['Chưa cài Zalo', undefined],
])('Zalo gets the link of the mini-app, and answers "%s"', async (share, event) => {
  const { host, told } = await open({ share })
  await button('Giới thiệu ngay').click()
  await button('Zalo').click()
  await expect
    .poll(() => host.callsOf('zalo_share'))
    .toEqual([{ appName: 'Zorvo', msg: 'MAI https://zma.example/MAI', url: 'https://zma.example/MAI' }])
  if (event) await expect.poll(told).toContainEqual(event)
  else await expect.element(text(share)).toBeVisible()
})

test('who doesn’t sign in is led to the home', async () => {
  const { asked } = await open({ isSignedIn: false })
  await expect.poll(() => rootNavigator.top?.name).toBe('ogHomeV2')
  expect(asked('referral')).toBe(0)
})
