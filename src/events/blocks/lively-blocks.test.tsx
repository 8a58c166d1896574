import { HttpResponse, http, type RequestHandler } from 'msw'
import cart from 'sandbox/answers/common/cart'
import blocks from 'sandbox/answers/events/blocks'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage, pageScroller, pullDown } from 'sandbox/testing/open-event-page'
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { takeUser } from '@/common/session/take-user'
import { rootNavigator } from '@/platform/navigation/navigator'
import { forgetAnswers } from '../base/services/kept-answers'

// The faked date and the kept answers outlive a test, and would otherwise reach the next one.
afterEach(() => {
  vi.useRealTimers()
  forgetAnswers()
})

/**
 * Counts over the whole file, so each page gets a key of its own. The first test expects "thu-1"
 * and therefore has to be the first that opens a page.
 */
let pages = 0

/** Opens a page that consists of these blocks; some services may answer otherwise than usual. */
async function openBlocks(layout: { type: string; data: object }[], ...answers: RequestHandler[]) {
  // The app bar lies over the first block.
  const blank = { type: 'space_block', data: { mobile: 60 } }
  // The blank takes index 0, so a test's first block has index 1, as in "voucher_info_v3_1".
  const numbered = [blank, ...layout].map((block, blockIndex) => ({ ...block, blockIndex }))
  // A test's own answers come before the usual ones, because msw takes the first handler that
  // fits.
  const service = answerWith(
    ...answers,
    http.post('*/event/korvel/:key/info/', () => HttpResponse.json({ layout: numbered })),
    http.get('*/event/info/su-kien/:key', () => HttpResponse.json({})),
    ...blocks,
    ...cart,
  )
  // The device would keep another test's page.
  const host = await openEventPage(`thu-${++pages}`)
  // The data of the recorded tracking calls with this source name, in the order they were made.
  const tracked = (event: string) =>
    host
      .callsOf('actionTrackingEvent')
      .map((call) => (call as [{ sourceName: string; customTrackingData: object }])[0])
      .filter(({ sourceName }) => sourceName === event)
      .map(({ customTrackingData }) => customTrackingData)
  return { ...service, host, tracked }
}

const voucher = (code: string) => ({ code, voucher_type: 1, cashback_campaign_id: '12' })

test('a saved voucher, a refused one and a lost request have messages of their own', async () => {
  const { add, requests, tracked } = await openBlocks([
    { type: 'voucher_info_v3', data: { type: '2', vouchers: ['TET1', 'TET2', 'TET3'].map(voucher) } },
  ])
  // One answer per save: accepted, refused with a reason, and lost on the way. The clicks below
  // follow the same order, each waiting for its message before the next.
  const saves = [
    () => HttpResponse.json({ status: 1 }),
    () => HttpResponse.json({ status: 0, message: 'Mã đã hết.' }, { status: 400 }),
    () => HttpResponse.error(),
  ]
  add(http.post('*/event/cashback/wallet/add-v3', () => saves.shift()?.()))
  for (const [code, message] of [
    ['TET1', 'Lưu mã thành công. Vào "Ưu đãi của tôi" để xem chi tiết.'],
    ['TET2', 'Mã đã hết.'],
    ['TET3', 'Chưa rõ mã đã được lưu hay chưa. Vào "Ưu đãi của tôi" để kiểm tra trước khi thử lại.'],
  ] as const) {
    await page.getByRole('button', { name: code }).click()
    await expect.element(page.getByText(message, { exact: true })).toBeVisible()
  }

  // Positions count from 0 within the block. The impressions and the clicks share these fields,
  // and the clicks add a status.
  const told = ['TET1', 'TET2', 'TET3'].map((voucher_id, place) => ({
    event_name: 'thu-1',
    position: String(place),
    voucher_id,
    block_name: 'voucher_info_v3_1',
  }))
  expect(tracked('voucher_save_to_wallet_click')).toEqual(told.map((one) => ({ ...one, status: 'success' })))
  expect(tracked('voucher_impression')).toEqual(told)
  // `find` gives the first save, so this is the request for TET1, with the signed-in buyer's token
  // and all the voucher's fields.
  expect(requests.find(({ url }) => url.includes('add-v3'))).toMatchObject({
    headers: { authorization: 'mai' },
    body: { code: 'TET1', voucher_type: 1, cashback_campaign_id: '12' },
  })
})

test('after an hour asleep, the next slot of the flash sale has come and counts', async () => {
  // Only the date is faked. Timers run on for real, so the page can still notice by itself that
  // the slot is over, while the date stands still until it is set and the clock's text can be
  // checked exactly.
  vi.useFakeTimers({ now: 1_800_000_000_000, toFake: ['Date'] })
  const waits = [600, 1800]
  await openBlocks(
    [{ type: 'flash_sale_widget', data: { url: 'deals' } }],
    http.post('*/deals', () => {
      // The wait doubles as the price, so the price on the card tells which of the two answers is
      // shown.
      const wait_time = waits.shift()
      return HttpResponse.json({ data: { wait_time, products: [{ id: 1, final_price: wait_time }] } })
    }),
  )
  await expect.element(page.getByText('600đ')).toBeVisible()
  expect(page.getByRole('timer').element().textContent).toBe('00:10:00')
  // An hour later, the slot of 600 seconds has been over for 50 minutes. The next one is told at
  // this new time, so its 1,800 seconds show as a full half hour.
  vi.setSystemTime(1_800_003_600_000)
  await expect.element(page.getByText('1.800đ')).toBeVisible()
  expect(page.getByRole('timer').element().textContent).toBe('00:30:00')
})

test('what was typed, a film and the sliders stay when the buyer leaves, returns and loads the page anew', async () => {
  const images = ['A', 'B'].map((title) => ({
    image: '',
    image_width: 750,
    image_height: 300,
    title,
    url: '/',
  }))
  const { requests } = await openBlocks([
    { type: 'search_box', data: { search_placeholder_text: 'Tìm gì?', custom_query: 'a=1' } },
    { type: 'image_slider', data: { slider_type: 'single_slider', images } },
    { type: 'video', data: { url: 'samplevideo' } },
  ])
  const field = page.getByRole('searchbox', { name: 'Tìm gì?' })
  await field.fill('nồi & chảo')
  await page.getByRole('button', { name: 'B' }).element().scrollIntoView()
  // The elements themselves are kept for comparing. If React made the frame or the row anew, the
  // film would start over and the slider would jump back, though the page might look the same.
  const film = document.querySelector('iframe')
  const row = page.getByRole('button', { name: 'B' }).element().closest('ul')

  void rootNavigator.push(<main>Khác</main>)
  await expect.element(page.getByText('Khác')).toBeVisible()
  rootNavigator.pop()
  await expect.element(page.getByText('Khác')).not.toBeInTheDocument()
  await expect.element(field).toHaveValue('nồi & chảo')
  // Back to the top first, as the pull that reloads the page starts there.
  pageScroller().scrollTop = 0
  pullDown()
  // One request from opening the page, one from the pull. Without waiting for the second, the
  // checks below could pass before the new page has come.
  await vi.waitFor(() => expect(requests.filter(({ url }) => url.includes('korvel'))).toHaveLength(2))
  await expect.element(field).toHaveValue('nồi & chảo')
  expect(document.querySelector('iframe')).toBe(film)
  expect(row?.isConnected).toBe(true)
})

test('deals that could not be loaded come with the next try', async () => {
  const { add } = await openBlocks(
    [{ type: 'daily_sale_widget', data: { url: 'today' } }],
    http.post('*/today', () => HttpResponse.error()),
  )
  const retry = page.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  // Added while the page is open, this answer goes before the failing one from then on.
  add(http.post('*/today', () => HttpResponse.json({ data: { products: [{ id: 1, final_price: 9000 }] } })))
  await retry.click()
  await expect.element(page.getByText('9.000đ')).toBeVisible()
})

test('an older list fetches its categories, with the next try too, and shows the chosen one', async () => {
  // The second category is the active one, so a list that just took the first would be noticed.
  const option = (value: string, active = false) => ({ text: `Nhóm ${value}`, value, active })
  const list = { url: 'event/products' }
  const { add, requests } = await openBlocks(
    [{ type: 'product_template', data: { product_list: list, category_list: { url: 'event/groups' } } }],
    http.get('*/event/groups', () => HttpResponse.error()),
    http.post('*/event/products', () => HttpResponse.error()),
  )
  const retry = page.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  // Both requests failed before, and both get an answer now: a single tap on the one retry button
  // has to bring the categories as well as the products.
  add(
    http.get('*/event/groups', () => HttpResponse.json({ data: [option('7'), option('8', true)] })),
    http.post('*/event/products', () => HttpResponse.json({ data: { products: [] } })),
  )
  await retry.click()
  await expect.element(page.getByRole('button', { name: 'Nhóm 8' })).toHaveAttribute('aria-pressed', 'true')
  await page.getByRole('button', { name: 'Nhóm 7' }).click()
  // A function, so that each try of `waitFor` looks up the latest request again. The one sent for
  // category 8 may still be the last when the waiting begins.
  const asked = () => requests.findLast(({ url }) => url.endsWith('/event/products'))?.body
  await vi.waitFor(() => expect(asked()).toMatchObject({ cabinet_lists: '7' }))
})

test('a registration is refused in the form, then remembered, and not told to the next buyer', async () => {
  const data = {
    button_text: 'Đăng ký',
    active_button_text: 'Đã đăng ký',
    gender_list: [{ title: 'Nam' }, { title: 'Nữ' }],
    range_year_list: { year_start: 1990, year_end: 2005 },
  }
  // A refusal that comes with status 200, a server error that leaves the outcome unknown, and a
  // success. Each calls for a different reaction from the form.
  const saves = [
    () => HttpResponse.json({ error: 1, errMsg: 'Mã số này đã đăng ký.' }),
    () => HttpResponse.json({}, { status: 500 }),
    () => HttpResponse.json({}),
  ]
  const { requests } = await openBlocks(
    [{ type: 'voucher_registration_button', data }],
    http.post('*/save-customer/', () => saves.shift()?.()),
  )
  await page.getByRole('button', { name: 'Đăng ký' }).click()
  const send = page.getByRole('button', { name: 'Gửi thông tin' })
  // Without a year of birth the form must stop this by itself. If it were sent, it would use up
  // the first of the three answers and the steps below would be off by one.
  await send.click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Không được bỏ trống năm sinh')
  await page.getByRole('button', { name: 'Năm sinh' }).click()
  await page.getByRole('option', { name: '1992' }).click()
  // Choosing a year clears the complaint at once, before anything is sent.
  await expect.element(page.getByRole('alert')).toHaveTextContent('')
  await page.getByText('Nữ').click()
  await page.getByRole('textbox').fill('012345678')

  await send.click()
  await expect.element(page.getByText('Mã số này đã đăng ký.')).toBeVisible()
  // The form stays open with its fields filled after a refusal or an error, so the same button
  // sends them again.
  await send.click()
  await expect.element(page.getByText('Chưa rõ thông tin đã được ghi nhận hay chưa.')).toBeVisible()
  await send.click()
  await expect.element(page.getByRole('button', { name: 'Đã đăng ký' })).toBeVisible()
  await expect.element(send).not.toBeInTheDocument()
  // The name was never filled in and goes out as null, not as an empty text. The year is sent as a
  // number.
  expect(requests.findLast(({ url }) => url.includes('save-customer'))?.body).toEqual({
    fullName: null,
    cmnd: '012345678',
    gender: 'Nữ',
    year_of_birth: 1992,
  })

  // Another buyer signs in on the same page. What was remembered for the first one must not show
  // for her.
  takeUser({ user_id: 'lan', access_token: 'lan' })
  pullDown()
  // `exact` matters here: names otherwise match in part and without regard to case, so "Đã đăng
  // ký" would fit too and the check would prove nothing.
  await expect.element(page.getByRole('button', { name: 'Đăng ký', exact: true })).toBeVisible()
  expect(requests.findLast(({ url }) => url.includes('korvel'))?.headers.authorization).toBe('lan')
})
