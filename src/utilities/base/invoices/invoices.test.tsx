/*
 * Runs both ways to an invoice in a real browser page: the card with its form while an order is
 * confirmed, and the request for an order already paid. Each test sets up its answers first, then
 * mounts the navigator with fresh content and a linked user, and works through visible labels and
 * roles. Results are read where a caller would find them: in the cubit, or in the promise of the
 * opened page.
 */
import { HttpResponse, http } from 'msw'
import catalogue from 'sandbox/answers/utilities/catalogue'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { Cubit } from '@/platform/state/cubit'
import type { Invoice } from '../orders/invoice'
import { openPage } from '../utility-pages'
import { InvoiceCard } from './invoice-card'

// Loads the two lazy pages beforehand, so that the first opening in a test doesn't have to wait
// for their modules.
beforeAll(() => Promise.all([import('./invoice-form-page'), import('./issue-invoice-page')]))

/**
 * Restarting the shared navigator replaces the pages that an earlier test left there.
 */
async function open(content = <p>Đơn hàng</p>) {
  fakeHost()
  // The "wallet" token is the one expected later in the request's authorization header.
  const user = { userStatus: 'Linked' as const, tirselUserToken: 'wallet', tirselMerchantToken: 'm' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  rootNavigator.restart(content)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
}

const field = (name: string) => page.getByRole('textbox', { name })
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('an invoice is wanted once its form is complete, and can be changed', async () => {
  answerWith(...catalogue)
  const invoice = new Cubit<Invoice | undefined>(undefined)
  // With three contact fields and the three of the company, the form has six entries.
  const form = () =>
    ({
      contact: ['contactName', 'contactPhoneNumber', 'contactEmail'],
      receiver: { name: 'Mai', phoneNumber: '0901234567', email: 'mai@example.com' },
    }) as const
  await open(<InvoiceCard invoice={invoice} form={form} />)
  const wish = page.getByRole('switch')
  await wish.click()
  // Leaves the form unfinished, which must not switch the invoice on.
  await button('Quay lại').click()
  await expect.element(wish).not.toBeChecked()

  await wish.click()
  await field('Tên công ty').fill('Công ty Sao')
  await field('Địa chỉ công ty').fill('12 Kim Mã')
  await button('Hoàn tất').click()
  const alerts = page.getByRole('alert')
  // Waits for the fourth alert, because the list below is read at once and without retries.
  await expect.element(alerts.nth(3)).toBeVisible()
  // Two of the six fields are filled, so four faults remain, in the order of the fields.
  expect(alerts.elements().map(({ textContent }) => textContent)).toEqual([
    'Mã số thuế không hợp lệ',
    'Tên người nhận không hợp lệ',
    'Số điện thoại không hợp lệ',
    'Email không hợp lệ',
  ])
  await field('Mã số thuế').fill('0101')
  // Fills in all three contact fields from the receiver, which leaves no fault.
  await page.getByRole('checkbox', { name: 'Người nhận vé' }).click()
  await button('Hoàn tất').click()
  await expect.element(page.getByText('MST: 0101')).toBeVisible()
  expect(invoice.state).toMatchObject({ contactPhoneNumber: '0901234567', sendInvoiceToReceiver: true })

  // Opens the form again with the entered invoice, the box still ticked; the next click therefore
  // unticks it.
  await page.getByText('Chỉnh sửa').click()
  await expect.element(field('Tên công ty')).toHaveValue('Công ty Sao')
  await page.getByRole('checkbox', { name: 'Người nhận vé' }).click()
  await expect.element(field('Email')).toHaveValue('')
  // The name outlives the unticking, unlike the email.
  await expect.element(field('Họ tên')).toHaveValue('Mai')
})

test('a request for an invoice tells each refusal by its own words', async () => {
  // One answer for each request, taken from the front: a refusal with words, one without, and a
  // success.
  const answers = [
    { error: { status: 0, message: 'Đã quá 24h' } },
    { error: { status: 0 } },
    { error: { status: 1 } },
  ]
  const { requests } = answerWith(
    http.post('*/rqm/v5/request/invoice', () => HttpResponse.json(answers.shift())),
  )
  await open()
  // Not awaited yet: the promise settles only when the page closes.
  const sent = openPage('issueInvoice', { category: 'train', serviceId: 'V1' })
  await button('Gửi ngay').click()
  await expect.element(page.getByText('Vui lòng nhập thông tin').first()).toBeVisible()
  // Filled in but not all digits, so the second message appears instead of the one for an empty
  // field.
  await field('Mã số thuế').fill('01-01')
  await field('Tên cá nhân/công ty').fill('Mai')
  await field('Địa chỉ').fill('12 Kim Mã')
  await field('Email nhận hóa đơn').fill('mai@example.com')
  await button('Gửi ngay').click()
  await expect.element(page.getByText('Vui lòng nhập đúng thông tin')).toBeVisible()
  // Neither of the two faulty attempts reached the server.
  expect(requests).toEqual([])

  await field('Mã số thuế').fill('0101')
  await button('Gửi ngay').click()
  await expect.element(page.getByText('Đã quá 24h')).toBeVisible()
  await button('Gửi ngay').click()
  await expect.element(page.getByText('Có lỗi xảy ra, vui lòng thử lại')).toBeVisible()
  await button('Gửi ngay').click()
  // The third answer closes the page with true.
  expect(await sent).toBe(true)
  expect(requests[0]).toMatchObject({
    headers: { authorization: 'Bearer wallet' },
    body: {
      category: 'train',
      serviceId: 'V1',
      taxCode: '0101',
      name: 'Mai',
      address: '12 Kim Mã',
      email: 'mai@example.com',
    },
  })
})
