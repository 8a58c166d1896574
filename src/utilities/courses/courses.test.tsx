/*
 * Runs the course pages in a browser against mocked answers and a fake host. The first test
 * follows one course from a link through liking, a changed quantity and an invoice to the order,
 * and then checks the requests that were sent. The second opens a course that cannot be loaded.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import catalogue from 'sandbox/answers/utilities/catalogue'
import courses from 'sandbox/answers/utilities/courses'
import payments from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { router } from '@/platform/navigation/router'
import { pageFor } from '../entry'

// Imports the pages beforehand, so the time for loading their modules is not taken from the waits
// inside the tests.
beforeAll(async () => {
  router.addSubRouter({ pageFor })
  await Promise.all([
    import('../base/paying/confirm/confirm-page'),
    import('../base/paying/result/result-page'),
    import('../base/invoices/invoice-form-page'),
    import('./courses-service'),
    import('./course-page'),
  ])
})

/**
 * Exact, as a name would otherwise match any button whose label contains it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const home = 'https://zorvo.example/tien-ich/khoa-hoc'

/**
 * Starts the navigator afresh with the page for the address, as if the app had been opened by that
 * link.
 */
async function open(url: string) {
  rootNavigator.restart(await pageFor({ url }), { address: url })
}

test('a course opened by a link is liked beside the earlier ones, and bought as it was confirmed', async () => {
  const { requests, add } = answerWith(...buyer, ...help, ...redeem, ...catalogue, ...courses, ...payments)
  fakeHost({
    '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } },
    '/channel/router': { actionGoToTirsel: { error_code: '1' } },
    '/preferences': { setBool: null },
  })
  await open(`${home}/tieng-anh-9006`)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  await button('Yêu thích').click()
  await expect.element(page.getByRole('button', { name: 'Yêu thích', pressed: true })).toBeVisible()

  await open(home)
  const liked = page.getByRole('article').filter({ has: page.getByRole('button', { pressed: true }) })
  // Polled, because the cards and their likes arrive after the page opens. The three include the
  // course liked a moment ago.
  await expect.poll(() => liked.all().length).toBe(3)

  await open(`${home}/tieng-anh-9006`)
  await button('Mua ngay').click()
  await expect.element(button('Thanh toán')).toBeEnabled()
  // The quote for two comes after the one for three, and means nothing any more.
  let second = () => {}
  // Added after the first quote has arrived, and used once: it catches only the next request for
  // fees, while later ones get the usual answer.
  add(
    http.post(
      '*/product/get_fees',
      async () => {
        // Holds the answer back until second() is called, which lets the test decide when the
        // outdated quote arrives.
        await new Promise<void>((resolve) => (second = resolve))
        return HttpResponse.json({ error: { status: 1 }, data: { totalAmount: 1, totalMarkup: 1 } })
      },
      { once: true },
    ),
  )
  // Two steps take the quantity from 1 to 3. The course page has a stepper as well, so the last
  // one in the document is pressed.
  await button('Thêm').last().click()
  await button('Thêm').last().click()
  await expect.element(button('Thanh toán')).toBeEnabled()
  // Releases the quote with a total of 1. If it replaced the newer one, the total checked below
  // would be wrong.
  second()

  await page.getByRole('switch', { name: 'Yêu cầu xuất hóa đơn' }).click()
  await expect.element(button('Hoàn tất')).toBeVisible()
  const fields = page.getByRole('textbox').all()
  // The invoice has eight fields; counting from the end skips text boxes that come earlier in the
  // document. The texts follow the order of the fields.
  const form = fields.slice(-8)
  const texts = [
    'Lá Xanh',
    '1 Kim Mã',
    '0101234567',
    'Mai',
    '0912345678',
    'mai@la.example',
    '2 Kim Mã',
    'Cảm ơn',
  ]
  for (const [place, field] of form.entries()) await field.fill(texts[place] ?? '')
  await button('Hoàn tất').click()
  await button('Thanh toán').click()

  const orders = () => requests.filter(({ url }) => url.endsWith('/courses/2.0/orders/pay_process'))
  // Exactly one order: a second request would fail the test too.
  await vi.waitFor(() => expect(orders()).toHaveLength(1))
  // Three courses at 525,000 make 1,575,000, and the fee of 2,200 brings the total to 1,577,200.
  expect(orders()[0]?.body).toMatchObject({
    itemId: 506,
    quantity: 3,
    totalAmount: 3 * 525_000 + 2200,
    isExportInvoice: true,
    invoice: { companyName: 'Lá Xanh', contactAddress: '2 Kim Mã' },
  })
  await expect.element(button('Xem thêm (1 mã)')).toBeVisible()
  // The fee of courses goes by what is paid alone.
  const quotes = requests.filter(({ url }) => url.endsWith('/product/get_fees'))
  // The last quote is the one for three, asked for without the fee: 1,575,000.
  expect(quotes.at(-1)?.body).toMatchObject({ totalAmount: 3 * 525_000, originalAmount: null })
})

test('a course that the service no longer knows is an error', async () => {
  answerWith(...buyer, ...help, ...redeem, ...catalogue, ...courses)
  fakeHost()
  await open(`${home}/da-go`)
  await render(<NavigatorView navigator={rootNavigator} />)
  // The retry button stands only on the error page, so seeing it proves that the failure did not
  // end in an endless spinner.
  await expect.element(button('Thử lại')).toBeVisible()
})
