/*
 * Opens the landing page in a browser against mocked endpoints and checks what the buyer sees,
 * which requests were made and which signals and events were sent. The first test saves and uses
 * vouchers, the second goes through failure and a programme with an error, and the third covers a
 * login and the way back. The voucher mocks share a counter, so their answers depend on the order
 * of the saves.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'

addPages('ogHomeV2')

const programme = (data: JsonObject) => http.get('*/api/v1/program/detail/event', () => ogAnswer(data))
/**
 * The page has no case for BannerWidget and draws nothing for it, yet it still takes position 0.
 */
const widgets = [
  { type: 'BannerWidget' },
  { type: 'VoucherListWidget', params: 'v=1' },
  { type: 'ProductListWidget', params: 'p=1', title: { text_name: 'Món ngon' } },
]

/** Vouchers of which the buyer saves one after the other. */
function vouchers() {
  // Raised by each save and read by the list: at 0 both vouchers can be saved, at 1 the first is
  // saved, at 2 both are. A fresh set of handlers starts at 0 again, so tests don't affect each
  // other.
  let count = 0
  const voucher = (isSaved: boolean, scheme_id: string) => ({
    ...{ scheme_id, is_saved: String(isSaved), remaining_quantity: '5' },
    button: { label: isSaved ? `Dùng ${scheme_id}` : `Lưu ${scheme_id}` },
  })
  // The first save raises the count to 1 and succeeds; the second raises it to 2 and is refused,
  // with "Lần 2" as its message.
  return [
    http.get('*/voucher/new-buyer', () =>
      ogAnswer({ title: 'Ưu đãi', vouchers: [voucher(count > 0, '1'), voucher(count > 1, '2')] }),
    ),
    http.post('*/voucher/add', () =>
      ogAnswer({ is_success: String(++count < 2), message_snackbar: `Lần ${count}` }),
    ),
  ]
}

const products = http.get('*/product/collection/list', ({ request }) => {
  // The second list comes back empty with an error, which is the case in which the page leaves a
  // list out.
  if (new URL(request.url).searchParams.get('p') === '2')
    return ogAnswer({ list: [], collection_info: { error_info: { type: 'ended' } } })
  // A list can be scrolled to the top only when enough lies below its start, and twenty products
  // give it that length.
  return ogAnswer({
    list: Array.from({ length: 20 }, (_, place) => ({
      product_id: `${place}`,
      product_name: `Hàng ${place}`,
    })),
    collection_info: { title: 'Áp dụng', description: 'Cho đơn đầu tiên' },
  })
})

test('a saved voucher is used on the programme’s products', async () => {
  session.user.update(UserInfo.make({ accessToken: 'token' }))
  const { screen, asked, eventsOf } = await openCatalogue(
    'chuong-trinh?code=x',
    programme({
      ...{ name: 'Quà chào bạn mới', page_id: 'og_gift' },
      widget_configs: [
        ...widgets,
        { type: 'ProductListWidget', params: 'p=2', title: { text_name: 'Đã hết' } },
      ],
    }),
    ...vouchers(),
    products,
  )
  // Listening starts before the first save, so the count of calls covers both saves.
  const told = vi.fn()
  const stop = pubSub.syncVoucherCampaign.listen(told)
  await expect.element(screen.getByRole('heading', { name: 'Quà chào bạn mới' })).toBeVisible()
  await expect.element(screen.getByText('Cho đơn đầu tiên')).toBeInTheDocument()
  expect(asked('/program/detail/event', 'code', 'station_code')).toEqual(['x HN1'])

  // Saving takes two taps: the voucher's own button, then the one in the dialog. Names match by
  // part unless exact is set, so "Lưu" could otherwise also match "Lưu 1".
  const save = async (name: string) => {
    await screen.getByRole('button', { name }).click()
    await screen.getByRole('dialog').getByRole('button', { name: 'Lưu', exact: true }).click()
  }
  await save('Lưu 1')
  await expect.element(screen.getByText('Lần 1')).toBeVisible()
  await expect.element(screen.getByRole('button', { name: 'Dùng 1' })).toBeVisible()
  await save('Lưu 2')
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Lần 2')
  // The vouchers are asked for twice, on opening and after the save that succeeded, and the signal
  // is sent once. The refused save causes neither.
  expect([asked('/voucher/new-buyer', 'v'), told.mock.calls.length]).toEqual([['1', '1'], 1])
  stop()

  await expect.element(screen.getByRole('region', { name: 'Đã hết' })).not.toBeInTheDocument()
  const list = screen.getByRole('region', { name: 'Món ngon' }).element()
  const scroller = list.closest('.overflow-y-auto')
  await screen.getByRole('button', { name: 'Dùng 1' }).click()
  // Measures from the scroller's top edge to the list's outer edge. The page scrolls past the
  // divider, so with a border of 8 the distance is -8, and adding clientTop gives 0.
  const distance = () => list.getBoundingClientRect().top - (scroller?.getBoundingClientRect().top ?? 0)
  await expect.poll(() => Math.round(distance() + list.clientTop)).toBe(0)
  // Matching an array also checks its length, so exactly one page event is expected.
  expect(await eventsOf('og_event')).toMatchObject([{ page_id: 'og_gift' }])
})

test('a programme that can’t be loaded is tried again; one that isn’t for the buyer leads elsewhere', async () => {
  const { screen, answerNow } = await openCatalogue(
    'chuong-trinh',
    http.get('*/program/detail/event', () => ogRefusal('Không có')),
  )
  // No programme has arrived, so this heading is the page's own title for a failure.
  await expect.element(screen.getByRole('heading', { name: 'Ưu đãi cho khách hàng mới' })).toBeVisible()
  // The second action has two links that differ. The test ends on the search page, so deeplink
  // must win over deep_link, while the first action has deep_link alone.
  const actions = [
    { label: 'Về nhà', color: '#0F1E29', deep_link: '/grelby' },
    { label: 'Tìm', color: '#EE2624', deeplink: '/grelby/tim-kiem', deep_link: '/grelby' },
  ]
  answerNow(programme({ error: { error_title: 'Đã hết', actions } }))
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(screen.getByRole('heading', { name: 'Đã hết' })).toBeVisible()
  // The hex pairs 0F, 1E and 29 are 15, 30 and 41 in the form that the browser reports.
  await expect
    .element(screen.getByRole('button', { name: 'Về nhà' }))
    .toHaveStyle({ backgroundColor: 'rgb(15, 30, 41)' })
  await screen.getByRole('button', { name: 'Tìm' }).click()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogSearch')
})

test('after a login elsewhere it loads anew in place, and back leads a buyer from outside to the home', async () => {
  const { screen, asked } = await openCatalogue(
    'gio-hang',
    programme({ widget_configs: widgets }),
    ...vouchers(),
    products,
  )
  void openPage('ogEventLanding', { parameters: { is_from_deeplink: true } })
  await expect.element(screen.getByRole('button', { name: 'Lưu 1' })).toBeVisible()
  // Taken as a base so that the check counts just the request that the login causes, however many
  // came before.
  const before = asked('/voucher/new-buyer').length
  // The element itself is kept, not a locator: a locator would also find a button drawn anew,
  // while isConnected holds only if this very node stayed.
  const row = screen.getByRole('button', { name: 'Lưu 1' }).element()
  pubSub.syncDataAfterLoggedIn.send()
  await vi.waitFor(() => expect(asked('/voucher/new-buyer')).toHaveLength(before + 1))
  expect(row.isConnected).toBe(true)

  // The page was opened on top of another one, yet leaving it must end on the home page and drop
  // the landing page from the stack.
  rootNavigator.back()
  await expect.poll(() => rootNavigator.state.map(({ name }) => name).at(-1)).toBe('ogHomeV2')
  expect(rootNavigator.state.some(({ name }) => name === 'ogEventLanding')).toBe(false)
})
