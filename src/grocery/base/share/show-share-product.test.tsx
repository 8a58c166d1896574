import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import shared from 'sandbox/answers/grocery/shared'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { MissionContent } from '../goods/offer-records'
import { eventsAt } from '../tracking/events-at'
import { hideSnackBar } from '../ui/show-snack-bar'
import { share } from './share'
import { showShareProduct } from './show-share-product'

const content = MissionContent.make({ title: 'Chia sẻ nhận thưởng' })
const long = 'https://zorvo.example/grelby/trung-ga'

beforeEach(() => hideSnackBar)

async function openSheet(
  links: { deeplink?: string; shortLink?: string },
  ...answers: Parameters<typeof answerWith>
) {
  const host = fakeHost({ clone_social_share: { zalo_share: 'Success' } })
  const { requests } = answerWith(...answers, ...shared)
  rootNavigator.restart('Trang')
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void showShareProduct({ content, productId: '7', rawData: { share_link: long }, ...links })
  const asked = (path: string) => requests.filter(({ url }) => url.endsWith(path)).map(({ body }) => body)
  return { host, screen, asked, way: (name: string) => screen.getByRole('button', { name, exact: true }) }
}

test('a product is shared by its short link, as often as the buyer taps', async () => {
  const { host, way, asked } = await openSheet({ deeplink: long })
  for (const _ of [1, 2]) await way('Zalo').click()
  await expect.poll(() => host.callsOf('zalo_share')).toHaveLength(2)
  expect(asked('/config/short-link')).toMatchObject([{ metadata: { share_link: long } }])
  const url = expect.stringMatching(/^https:\/\/zorvo\.example\/s\/./)
  expect(host.callsOf('zalo_share')).toEqual(Array(2).fill({ appName: 'Zorvo', msg: '', url }))
  const click = { click_type: 'share_ruban_bottom_sheet', button: 'Zalo' }
  expect(await eventsAt(host)).toContainEqual(['firebase', 'og_click', expect.objectContaining(click)])
})

test('the QR code is made once, and opens with every tap', async () => {
  const { screen, way, asked } = await openSheet({ shortLink: 'https://zorvo.example/s/abc' })
  const code = screen.getByRole('img', { name: 'Mã QR của sản phẩm' })
  for (const _ of [1, 2]) {
    await way('Hiển thị mã QR').click()
    await expect.element(code).toBeInTheDocument()
    rootNavigator.back()
    await expect.element(code).not.toBeInTheDocument()
  }
  expect(asked('/config/short-link')).toEqual([])
  expect(asked('/config/qr-code')).toMatchObject([
    { product_id: '7', short_link: 'https://zorvo.example/s/abc' },
  ])
})

test('a link that could not be made is asked for again; a code that could not be is told', async () => {
  const failures = [
    http.post('*/config/short-link', () => HttpResponse.error(), { once: true }),
    http.post('*/config/qr-code', () => ogRefusal('')),
  ]
  const { screen, way } = await openSheet({ deeplink: long }, ...failures)
  await way('Thử lại').click()
  await way('Hiển thị mã QR').click()
  await expect.element(screen.getByText('Có lỗi xảy ra vui lòng thử lại sau!')).toBeVisible()
  await expect.element(way('Zalo')).toBeVisible()
})

test('who closes the sheet while the code is made keeps no spinner and sees no code', async () => {
  let answer = () => {}
  const waiting = new Promise<void>((resolve) => {
    answer = resolve
  })
  const late = http.post('*/config/qr-code', () => waiting.then(() => ogAnswer({ qr_code_url: 'a.png' })))
  const { screen, way } = await openSheet({ shortLink: 'https://zorvo.example/s/abc' }, late)
  const spinner = screen.getByRole('progressbar')
  await way('Hiển thị mã QR').click()
  await expect.element(spinner).toBeVisible()
  rootNavigator.back()
  await expect.element(spinner).not.toBeInTheDocument()
  answer()
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(rootNavigator.state).toHaveLength(1)
})

test('without a link nothing opens', async () => {
  await openSheet({})
  expect(rootNavigator.state).toHaveLength(1)
})

test.each([
  ['Zalo', 1, 'Success: shared', undefined, undefined],
  ['Zalo', 1, 'not installed', 'not installed', 'Cài ứng dụng Zalo để có thể chia sẻ chị nhé.'],
  ['no way that it knows', 9, 'Success', undefined, undefined],
])('%s (%i) that answers "%s"', async (_, type, answer, expected, message) => {
  const { screen } = await openSheet({})
  fakeHost({ clone_social_share: { zalo_share: answer } })
  session.user.update(UserInfo.make({ gender: '2' }))
  expect(await share(long, type)).toBe(expected)
  if (message) await expect.element(screen.getByText(message)).toBeVisible()
  else expect(screen.getByRole('status').query()).toBeNull()
})

test.each([
  [true, 'Anh đã sao chép liên kết thành công', 'Success'],
  [false, 'Có lỗi xảy ra vui lòng thử lại sau!', undefined],
])('a link is copied: %s', async (isAllowed, message, expected) => {
  const { screen } = await openSheet({})
  const copy = vi.spyOn(navigator.clipboard, 'writeText')
  copy.mockImplementation(() => (isAllowed ? Promise.resolve() : Promise.reject(new Error('not allowed'))))
  const command = vi.spyOn(document, 'execCommand').mockReturnValue(false)
  session.user.update(UserInfo.make({ gender: '1' }))
  expect(await share(long, 3)).toBe(expected)
  expect(copy).toHaveBeenCalledWith(long)
  await expect.element(screen.getByText(message)).toBeVisible()
  copy.mockRestore()
  command.mockRestore()
})
