/*
 * Drives the missions and letters pages in a real browser against mocked answers. The first test
 * checks that coming back reloads the turns; the second follows one buyer through opening, giving
 * and exchanging. Besides what is on screen, the second counts the requests sent, to prove that
 * double clicks do not act twice.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/events/missions'
import { answerWith } from 'sandbox/testing/answer-with'
import { openEventPage } from 'sandbox/testing/open-event-page'
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { rootNavigator } from '@/platform/navigation/navigator'

// Imports the pages beforehand, so the time this takes does not eat into the waits of the first
// test.
beforeAll(() => Promise.all([import('./missions-page'), import('./letters-page')]))

test('who comes back from the wheel sees the turns that are left', async () => {
  const { add } = answerWith(...answers)
  await openEventPage('vong-quay-so-do-nhiem-vu', { isVerified: true })
  await expect.element(button('Lượt quay 3')).toBeVisible()
  void rootNavigator.push(<main>Đang quay</main>, { name: 'wheelLanding', transition: 'none' })
  await expect.element(page.getByText('Đang quay')).toBeVisible()
  // Added after the page has loaded with 3 turns, so the 2 expected below can come from nothing
  // but a new request.
  add(
    http.get('*/lucky-wheel/info/', () =>
      HttpResponse.json({ status: 1, data: { info: { last_turn: 2, collection: {} } } }),
    ),
  )
  rootNavigator.pop()
  await expect.element(button('Lượt quay 2')).toBeVisible()
})

const button = (name: string | RegExp) => page.getByRole('button', { name })
/**
 * A locator looks for its element on each use, so this one serves the gift's dialog and later the
 * explanation's.
 */
const dialog = page.getByRole('dialog')

test('a buyer opens a letter, gives a piece of it away, and exchanges a full set', async () => {
  const { requests } = answerWith(...answers)
  // Filters anew on each call, as `requests` grows during the test.
  const sent = (path: string) => requests.filter(({ url }) => url.includes(path))
  await openEventPage('vong-quay-so-do-nhiem-vu', { isVerified: true })

  // The answer mixes the rows: the tile that opens has to be the one that was tapped.
  await button('MÊ, 3 chữ').click()
  await expect.element(button(/^MÊ x3/)).toHaveAttribute('aria-expanded', 'true')
  expect(document.querySelectorAll('[aria-expanded=true]')).toHaveLength(1)

  await button(/^Tặng 23/)
    .first()
    .click()
  const phone = dialog.getByRole('textbox')
  // Too short, so the form refuses it without asking the server.
  await phone.fill('091234')
  await button('GỬI TẶNG').click()
  await expect.element(dialog).toHaveTextContent('Số điện thoại không hợp lệ')
  // Well formed once the blanks are gone, so this time the refusal is the server's, and the dialog
  // stays open for another number.
  await phone.fill('0912 340 000')
  await button('GỬI TẶNG').dblClick()
  await expect.element(dialog).toHaveTextContent('Người nhận chưa có tài khoản Zorvo')
  await phone.fill('0912345678')
  await button('GỬI TẶNG').dblClick()
  await expect.element(page.getByText('Tặng chữ thành công!')).toBeVisible()
  await expect.element(button(/^MÊ x2/)).toBeVisible()
  // An array has to match in length too: two entries mean that each double click sent one request
  // and the short number none.
  expect(sent('give-word').map(({ body }) => body)).toMatchObject([
    { text: 'MÊ', receiver_phone: '0912340000' },
    { text: 'MÊ', receiver_phone: '0912345678', sender_id: 'mai', collection_id: 7, collection_item_id: 23 },
  ])

  await button('Đổi số đặc biệt').dblClick()
  await expect.element(page.getByText('Đổi số đặc biệt thành công!')).toBeVisible()
  // Two special numbers are listed after the exchange; the wait gives the page time to get them.
  await vi.waitFor(() => expect(page.getByText(/^Đổi lúc/).elements()).toHaveLength(2))
  expect(sent('union')).toHaveLength(1)
  // The exchange has used up pieces, so the set is no longer full: the same button now explains,
  // and the count of requests stays at 1.
  await button('Đổi số đặc biệt').click()
  await expect.element(dialog).toHaveTextContent('Bạn cần sưu tập đủ bộ chữ')
  expect(sent('union')).toHaveLength(1)
})
