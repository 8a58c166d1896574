/*
 * Runs the account deletion and help entries in a browser, with the server's answers mocked and
 * the app's host channels recorded. Each test starts from a set of usual answers and, where it
 * needs a failure or a delay, adds a handler of its own. The tests then follow the buyer's taps
 * and check what is shown, what was sent and what the host was called for. Most of them deal with
 * requests whose outcome the buyer can't know.
 */
import { HttpResponse, http } from 'msw'
import account from 'sandbox/answers/care/account'
import feedback from 'sandbox/answers/care/feedback'
import { answerWith } from 'sandbox/testing/answer-with'
import { openCare } from 'sandbox/testing/open-care'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { CodeRequest } from './account/account-api'
import { openPage } from './base/care-pages'
import { AccountDeletion, Help } from './entry'

const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()

test('an account is deleted by its code; without an answer it may be gone, too', async () => {
  const check = '*/account-delete/otp/validation'
  const { add } = answerWith(...account)
  // Only the first check fails, with a 502 whose body still speaks of a deletion. The second one
  // gets the usual answer.
  add(
    http.post(check, () => HttpResponse.json({ data: { title: 'Đã xoá' } }, { status: 502 }), { once: true }),
  )
  const host = await openCare(<AccountDeletion />, {
    '/channel/deactive-account': { actionLogout: null },
  })
  await page.getByText('Tôi đã đọc và đồng ý').click()
  await tap('Gửi yêu cầu')
  await page.getByText('Tôi đồng ý', { exact: true }).click()
  // The button tapped just before has the same name, so the search is kept to the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Gửi yêu cầu' }).click()

  const code = page.getByLabelText('Mã xác thực')
  await code.fill('123456')
  await expect.element(page.getByText('Tài khoản của bạn có thể đã được xoá')).toBeVisible()
  await tap('OK')
  // The code field is emptied for another try, and the app must not log out while the outcome is
  // unknown.
  await expect.element(code).toHaveValue('')
  expect(host.callsOf('actionLogout')).toEqual([])

  await code.fill('123456')
  await expect.element(page.getByText('Yêu cầu đã được ghi nhận')).toBeVisible()
  // Only leaving after the confirmed deletion logs out, and just once.
  await tap('Thoát ứng dụng')
  await expect.poll(() => host.callsOf('actionLogout')).toHaveLength(1)
})

test('whoever goes back while their code is checked still learns that the account is gone', async () => {
  const { add, requests } = answerWith(...account)
  // Holds the server's answer back: the handler puts its resolve here, and the test calls it when
  // the page has been left.
  let answer = () => {}
  add(
    http.post('*/account-delete/otp/validation', async () => {
      await new Promise<void>((resolve) => {
        answer = resolve
      })
      return HttpResponse.json({ data: { title: 'Đã xoá' } })
    }),
  )
  await openCare(<AccountDeletion />)
  // Opens the code page directly on top of the deletion page, which skips the steps that the first
  // test goes through.
  void openPage('deletionCode', { phone: '0901234567', request: CodeRequest.make({}) })
  await page.getByLabelText('Mã xác thực').fill('123456')
  // Going back before the request is out would test something else, so the test waits until it has
  // been recorded.
  await expect.poll(() => requests.some(({ url }) => url.endsWith('/validation'))).toBe(true)
  // The page below may still be seen while this one slides in.
  await page.getByRole('button', { name: 'Quay lại' }).last().click()
  // The answer is released only once the code page is gone, so the message has to appear without
  // it.
  await expect.element(page.getByText('Xác thực tài khoản')).not.toBeInTheDocument()
  answer()
  await expect.element(page.getByText('Đã xoá')).toBeVisible()
})

test('feedback without an answer may have arrived: it is sent again only after a question', async () => {
  const { requests, add } = answerWith(...feedback)
  // The first comment breaks off without any response, so the form can't tell whether it arrived.
  add(http.post('*/comment', () => HttpResponse.error(), { once: true }))
  const host = await openCare(
    <Help deepLink="https://help.zorvo.example/requests/new?is_claim=1&order_number=7" />,
  )
  await page.getByLabelText('Bạn muốn chia sẻ thêm về khiếu nại?').fill('Rau bị dập')
  await tap('Gửi ngay')
  await expect.element(page.getByText('có thể đã đến nơi')).toBeVisible()
  await tap('OK')
  // Sending again first brings up a question; the second request leaves with the tap on "Gửi lại".
  await tap('Gửi ngay')
  await tap('Gửi lại')
  await tap('Tiếp tục mua sắm')
  await expect.poll(() => host.callsOf('actionCloseScreen')).toHaveLength(1)
  const sent = requests.filter(({ url }) => url.endsWith('/comment')).map(({ body }) => body)
  // The failed request counts as well: one that broke off and one sent again.
  expect(sent).toHaveLength(2)
  // The order number and the claim mark come from the link's query, and the text must have
  // survived the failure.
  expect(sent[1]).toMatchObject({ isClaim: true, orderNumber: '7', content: 'Rau bị dập' })
})

test('a link to a chat opens it, once', async () => {
  answerWith(...feedback)
  const host = await openCare(<Help deepLink="https://help.zorvo.example/chat/888888" />, {
    '/channel/og': { actionChatBotGrelby: null },
  })
  await expect.poll(() => host.callsOf('actionChatBotGrelby')).toHaveLength(1)
  await page.getByRole('button', { name: 'Quay lại' }).click()
  await expect.poll(() => host.callsOf('actionCloseScreen')).toHaveLength(1)
  // Coming back from the chat must not open it a second time, so the count is still one after the
  // screen has closed.
  expect(host.callsOf('actionChatBotGrelby')).toHaveLength(1)
})

test('a chat that can’t be opened is offered again', async () => {
  const { add } = answerWith(...feedback)
  // Only the first check of the user fails; the retry reaches the usual answer, and the chat then
  // opens through the host's main channel.
  add(http.get('*/user/valid', () => HttpResponse.error(), { once: true }))
  const host = await openCare(<Help deepLink="https://help.zorvo.example/chat/5001" />, {
    '/channel/main': { actionShowDeepLink: null },
  })
  await tap('Thử lại')
  await expect.poll(() => host.callsOf('actionShowDeepLink')).toHaveLength(1)
})
