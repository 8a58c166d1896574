/*
 * Runs the help pages in a browser against answers from msw, from the buyer's taps down to the
 * bodies that are sent. Each test calls open() first: it signs a buyer in, restarts the shared
 * navigator and renders it. The tests then open pages by name, change single answers with add, and
 * look up what went out with sent.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import common from 'sandbox/answers/common/help'
import help from 'sandbox/answers/utilities/help'
import orders from 'sandbox/answers/utilities/orders'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { LinkedTirselProfile, TirselProfile } from '@/common/session/tirsel-profile'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { BookingService } from '../base/bookings/booking-services-api'
import { openPage } from '../base/utility-pages'
import { uploadPhoto } from './requests/help-requests-api'

// They load when they are opened; that takes none of a test's time.
beforeAll(() =>
  Promise.all([
    import('./home/help-home-page'),
    import('./requests/help-requests-page'),
    import('./requests/request-help-page'),
    import('./bookings/booking-request-page'),
  ]),
)

const email = 'mai@thu.example'

/**
 * The user, the fake host and the answers are in place before anything is rendered, because pages
 * ask for the token and the data as soon as they open. The navigator is shared by the tests, so it
 * restarts with one plain page: a state of length 1 later means that every page opened on top has
 * gone.
 */
async function open() {
  const merchantUser = UserInfo.make({ userId: 'mai', accessToken: 'mai' })
  session.user.update(merchantUser)
  const profile = TirselProfile.make({ displayName: 'Trần Mai', phoneNumber: '0901234567', email })
  const wallet = LinkedTirselProfile.make({ linked: true, profile })
  const tokens = { tirselUserToken: 'u', tirselMerchantToken: 'm' }
  const user = { userStatus: 'Linked' as const, merchantUser, wallet, ...tokens }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  fakeHost()
  rootNavigator.restart(<p>Tiện ích</p>)
  const { requests, add } = answerWith(...help, ...orders, ...common, ...buyer)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return {
    add,
    // The path may stand anywhere in the address, so 'close_request' finds the calls for all ids,
    // and 'rqm/' those of every version.
    sent: (method: string, path: string) =>
      requests.filter((request) => request.method === method && request.url.includes(path)),
  }
}

/**
 * Without exact, a part of the name would be enough, and another button could fit as well.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Comes with HTTP status 200 and says no only in its body. HttpResponse.error() differs: there the
 * fetch itself fails, and the sender can't tell whether the request got through.
 */
const refused = (message: string) => HttpResponse.json({ error: { status: 0, message } })

test('a request for help keeps its text until it was sent, and is sent once', async () => {
  const { add, sent } = await open()
  const order = { categoryId: 'topup', serviceId: 'S1', paymentId: '700' }
  void openPage('requestHelp', { order, article: { id: 5, title: 'Nạp nhầm số' } })
  await button('Gửi Ngay').click()
  await expect.element(page.getByText('Nội dung yêu cầu không hợp lệ')).toBeVisible()
  const content = page.getByLabelText('Nội dung yêu cầu')
  // One character over the limit of 400, so this meets the check of the length and not the one for
  // an empty text.
  await content.fill('a'.repeat(401))
  await button('Gửi Ngay').click()
  await expect.element(page.getByText('Số ký tự vượt quá 400')).toBeVisible()
  // Neither the empty text nor the one that is too long may have reached the service.
  expect(sent('POST', 'rqm/')).toEqual([])

  await content.fill('Nhờ hoàn tiền')
  // With once, this answer is used up by the next attempt; later ones get the usual answer again.
  add(http.post('*/rqm/v5/request', () => refused('Vui lòng thử lại sau.'), { once: true }))
  await button('Gửi Ngay').click()
  await expect.element(page.getByText('Vui lòng thử lại sau.')).toBeVisible()
  await button('Đã hiểu').click()
  await expect.element(content).toHaveValue('Nhờ hoàn tiền')

  // Nobody knows whether this one has arrived.
  add(http.post('*/rqm/v5/request', () => HttpResponse.error(), { once: true }))
  await button('Gửi Ngay').click()
  await expect.element(page.getByText('Chưa rõ yêu cầu đã được gửi')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()

  await button('Gửi Ngay').click()
  await button('Đã hiểu').click()
  await expect.element(page.getByRole('heading', { name: 'Mã: 9005' })).toBeVisible()
  // The plain page and the list of requests: the form isn't left underneath, so going back can't
  // lead to a text that was already sent.
  expect(rootNavigator.state).toHaveLength(2)
  // The button was pressed three times with a valid text, so the last request is the one that
  // succeeded. Names shift on the way: the article's id 5 leaves as serviceId '5', the order's
  // serviceId 'S1' as reservationId, and the paymentId 700 isn't sent.
  expect(sent('POST', 'rqm/').at(-1)?.body).toEqual({
    contactName: 'Trần Mai',
    contactPhoneNumber: '0901234567',
    contactEmail: email,
    content: 'Nhờ hoàn tiền',
    reservationId: 'S1',
    serviceId: '5',
    category: 'topup',
    images: [],
  })
})

test('a request counts as cancelled only when the service has closed it', async () => {
  const { sent } = await open()
  void openPage('helpRequests')
  const card = (id: number) => page.getByRole('article').filter({ hasText: `Mã: ${id}` })
  await card(9002).getByRole('button', { name: 'Huỷ yêu cầu' }).click()
  // Declining must send nothing. If it did, 9002 would stand twice in the list of PUT calls at the
  // end.
  await button('Không').click()
  await card(9002).getByRole('button', { name: 'Huỷ yêu cầu' }).click()
  await button('Đồng ý').click()
  await expect.element(page.getByText(/không thể huỷ/)).toBeVisible()
  await card(9004).getByRole('button', { name: 'Huỷ yêu cầu' }).click()
  await button('Đồng ý').click()
  await expect.element(card(9004).getByText('Đã huỷ')).toBeVisible()
  // The service refused to close 9002, so its card still shows the old status although the buyer
  // agreed.
  await expect.element(card(9002).getByText('Đã gửi')).toBeVisible()
  expect(sent('PUT', 'close_request').map(({ url }) => url.split('/').at(-1))).toEqual(['9002', '9004'])
})

test('the help centre offers its questions anew, and somebody to call meanwhile', async () => {
  const { add } = await open()
  // Only the topics fail, and only once. That is enough for the questions to count as not loaded,
  // while the phone number comes from another call and can be shown.
  add(http.get('*/rqm/v5/request/categories', () => HttpResponse.error(), { once: true }))
  void openPage('helpHome')
  await expect.element(button('1900 1234')).toBeVisible()
  await button('Thử lại').click()
  await page.getByRole('button', { name: 'Vé xem phim' }).click()
  await expect.element(page.getByRole('heading', { name: 'Chưa có câu hỏi' })).toBeVisible()
})

test('an invoice for a booking is asked for with everything that it needs', async () => {
  const { sent } = await open()
  const service = BookingService.make({ id: 3, type: 'INVOICE', name: 'Xuất hóa đơn' })
  // The category 'air-ticket' is what makes the request go to v1, the path looked up at the end.
  void openPage('bookingRequest', { category: 'air-ticket', reservationId: '7', service })
  await button('Gửi yêu cầu').click()
  await expect.element(page.getByText('Địa chỉ công ty không hợp lệ')).toBeVisible()
  const texts = {
    'Tên công ty (*)': 'Thu',
    'Địa chỉ công ty (*)': 'Hà Nội',
    'Mã số thuế (*)': '0101',
    'Địa chỉ nhận hóa đơn (*)': 'Hà Nội',
    'Nội dung yêu cầu (*)': 'Vé ngày 1/3',
  }
  for (const [label, text] of Object.entries(texts)) await page.getByLabelText(label).fill(text)
  // A tap on the name offers known names; the one chosen, 'TRAN MAI', is expected in the body
  // instead of the profile's 'Trần Mai'.
  await page.getByLabelText('Họ và tên (*)').click()
  await page.getByRole('button', { name: /TRAN MAI/ }).click()
  await button('Gửi yêu cầu').click()
  await button('Đã hiểu').click()
  // The form closes some time after the dialog, so the length is polled until only the plain page
  // is left.
  await expect.poll(() => rootNavigator.state.length).toBe(1)
  // Fields that aren't listed may differ, but the array must have the same length, so this also
  // proves that one request was sent.
  expect(sent('POST', 'rqm/v1/request/')).toMatchObject([
    {
      body: {
        serviceId: '3',
        reservationId: '7',
        category: 'air-ticket',
        companyName: 'Thu',
        taxCode: '0101',
        contactName: 'TRAN MAI',
        contactPhoneNumber: '0901234567',
        note: '',
      },
    },
  ])
})

test('a photo is written anew before it leaves; what is no picture stays here', async () => {
  const { sent } = await open()
  // Drawn here so that the file holds a real picture, a PNG by default, which can be decoded.
  const canvas = new OffscreenCanvas(40, 30)
  canvas.getContext('2d')?.fillRect(0, 0, 40, 30)
  const photo = await canvas.convertToBlob()
  expect(await uploadPhoto(new File([photo], 'a.b.png'))).toMatchObject({ ok: true })
  // The name says PNG but the bytes are text: the content decides, not the extension.
  expect(await uploadPhoto(new File(['text'], 'c.png'))).toMatchObject({ failure: { kind: 'noPicture' } })
  const uploads = sent('POST', 'upload').map(({ body }) => (body as { file: File }).file)
  // One upload for two files. Only the last extension is exchanged, so 'a.b.png' becomes
  // 'a.b.jpg', and the type follows the new content.
  expect(uploads.map(({ name, type }) => [name, type])).toEqual([['a.b.jpg', 'image/jpeg']])
})
