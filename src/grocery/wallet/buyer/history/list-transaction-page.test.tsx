/*
 * Checks the transaction history in a browser: sorting into tabs and months, fetching further
 * pages, and choosing a time. `historyOf` stands in for the server and records the query of each
 * request, so the tests can check what was asked as well as what is shown. The answer has to be
 * given to `openWallet` before the history page is opened.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openWallet } from 'sandbox/testing/open-wallet'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'

/**
 * A successful transaction by default. `more` is spread last, so it can override any of these
 * fields.
 */
const item = (name: string, month: string, more: JsonObject = {}) => ({
  transaction_name: name,
  group_month_year: month,
  is_transaction_success: true,
  ...more,
})

/** Answers every page with what is given for its offset, and keeps what was asked. */
function historyOf(pages: Readonly<Record<string, JsonObject>>) {
  const asked: string[] = []
  const answer = http.get('*/grelby-wallet/histories', ({ request }) => {
    const { search, searchParams } = new URL(request.url)
    asked.push(search)
    // Looked up anew at each request, so a test can add a page to the object after the first
    // requests. An offset without a page ends in a network error.
    const found = pages[searchParams.get('skip') ?? '']
    return found ? ogAnswer(found) : HttpResponse.error()
  })
  return { asked, answer }
}

/**
 * Reads the list as it is at that moment, without waiting. Callers that expect a change have to
 * poll.
 */
const texts = (list: string) =>
  page
    .getByRole('list', { name: list, exact: true })
    .getByRole('listitem')
    .elements()
    .map(({ textContent }) => textContent)

const tab = (name: string) => page.getByRole('tab', { name })

test('transactions stand below their months in every tab they belong to', async () => {
  // Failed and promotional at once, so "Hai" belongs to three tabs: all, failed and promotions.
  const failed = { is_transaction_success: false, is_extra_wallet: true }
  const { answer } = historyOf({
    0: { data: [item('Một', '12/2026'), item('Hai', '12/2026', failed), item('Ba', '11/2026')] },
  })
  await openWallet(answer)
  void openPage('ogListTransactionGrelbyWallet', { tab: 3 })
  // Tab 3 is open from the start. The month stands inside the first item below it, which is why
  // both texts run together here.
  await expect.poll(() => texts('Ví khuyến mãi')).toEqual(['Tháng 12/2026Hai'])
  await tab('Tất cả').click()
  expect(texts('Tất cả')).toEqual(['Tháng 12/2026Một', 'Hai', 'Tháng 11/2026Ba'])
  await tab('Thất bại').click()
  expect(texts('Thất bại')).toEqual(['Tháng 12/2026Hai'])
})

test('further pages look at the same time; one that fails leaves the others', async () => {
  const first = Array.from({ length: 20 }, (_, index) => item(`Lần ${index}`, '12/2026'))
  // The first page names 20 as the next offset, for which there is no answer yet, so the scroll
  // below leads to the retry button.
  const pages: Record<string, JsonObject> = { 0: { data: first, start: '5', end: '900', skip: '20' } }
  const { answer, asked } = historyOf(pages)
  await openWallet(answer)
  void openPage('ogListTransactionGrelbyWallet')
  const last = page.getByText('Lần 19')
  await expect.element(last).toBeInTheDocument()
  const scroll = () => last.element().dispatchEvent(new WheelEvent('wheel', { deltaY: 400, bubbles: true }))
  last.element().scrollIntoView()
  scroll()
  await expect.element(page.getByRole('button', { name: 'Thử lại' })).toBeVisible()
  // Without `skip` in it, this page is the last.
  pages[20] = { data: [item('Cũ nhất', '12/2026')], start: '5', end: '900' }
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByText('Cũ nhất')).toBeInTheDocument()
  await expect.element(last).toBeInTheDocument()
  expect(asked[0]).toBe('?start=0&end=0&skip=0')
  // The set lets the same query be sent more than once, by the scroll and by the retry, but no
  // other query.
  expect(new Set(asked.slice(1))).toEqual(new Set(['?start=5&end=900&skip=20']))
})

test('the buyer chooses a time, or days of their own', async () => {
  const { answer, asked } = historyOf({ 0: { data: [] } })
  await openWallet(answer)
  void openPage('ogListTransactionGrelbyWallet')
  await expect.element(page.getByText('Không tìm thấy thông tin giao dịch').first()).toBeVisible()

  await page.getByRole('button', { name: 'Thời gian: Tất cả' }).click()
  await page.getByRole('button', { name: '7 ngày trước' }).click()
  await expect.poll(() => asked).toHaveLength(2)
  const [start, end] =
    /start=(\d+)&end=(\d+)/
      .exec(asked[1] ?? '')
      ?.slice(1)
      .map(Number) ?? []
  const today = new Date()
  // `Date` carries days out of range into the neighbouring month: on the 3rd, -7 gives day -4,
  // which lies in the month before. The division turns milliseconds into the seconds that the
  // query uses.
  const dayAt = (days: number, ...time: [number, number, number]) =>
    new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, ...time).getTime() / 1000
  expect([start, end]).toEqual([dayAt(-7, 0, 0, 0), dayAt(0, 23, 59, 59)])

  await page.getByRole('button', { name: 'Thời gian: 7 ngày trước' }).click()
  await page.getByRole('button', { name: 'Tùy chọn' }).click()
  await page.getByRole('button', { name: 'Xác nhận' }).click()
  // Confirming without a tap takes today alone, from midnight to the same last second as in the
  // choice before.
  await expect.poll(() => asked.at(-1)).toBe(`?start=${dayAt(0, 0, 0, 0)}&end=${end}&skip=0`)
})
