/*
 * Runs the invoice page in a real browser against faked answers, from an empty form through a
 * refused request to the closing dialog. The steps build on each other, since the form that was
 * refused is sent again without being filled in anew.
 */
import { http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

test('a form is sent once it is right, and closes with the server’s word', async () => {
  fakeHost()
  // Read by the PUT handler at each request, so flipping it later turns the same button's next
  // request into a success.
  let isRefused = true
  // The slash in A/1 must arrive escaped as A%2F1 for these paths to match. The pattern "(" can't
  // be compiled and so counts as fulfilled, which leaves the tax number alone to hold back the
  // button.
  const { requests } = answerWith(
    http.get('*/order/A%2F1/invoice', () =>
      ogAnswer({
        editable: true,
        fields: [
          { name: 'tax', label: 'Mã số thuế', regex: '^\\d{3}$', error: 'Gồm 3 chữ số.' },
          { name: 'note', label: 'Ghi chú', regex: '(' },
        ],
      }),
    ),
    http.put('*/order/A%2F1/invoice', () =>
      isRefused
        ? ogRefusal('')
        : ogAnswer({ popup: { title: 'Đã gửi yêu cầu', button: { text: 'Đã hiểu' } } }),
    ),
  )
  rootNavigator.restart(<p>Trang trước</p>, { name: 'CartPage' })
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  void openPage('ogIssueInvoice', { orderNumber: 'A/1' })

  const send = page.getByRole('button', { name: 'Gửi yêu cầu' })
  // An empty tax number fails the three-digit pattern and disables the button, yet no error shows
  // because the form has no value at all.
  await expect.element(send).toBeDisabled()
  await expect.element(page.getByText('Gồm 3 chữ số.')).not.toBeInTheDocument()
  await page.getByLabelText('Mã số thuế').fill('12')
  await expect.element(page.getByText('Gồm 3 chữ số.')).toBeVisible()
  await page.getByLabelText('Mã số thuế').fill('123')
  await send.click()
  await expect.element(page.getByText('Có lỗi xảy ra vui lòng thử lại sau')).toBeVisible()
  isRefused = false
  await send.click()
  await page.getByRole('dialog', { name: 'Đã gửi yêu cầu' }).getByRole('button').click()
  await expect.poll(() => rootNavigator.top?.name).toBe('CartPage')
  // The untouched note is sent too, as an empty string.
  expect(requests.at(-1)?.body).toEqual({ tax: '123', note: '' })
})
