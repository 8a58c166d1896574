/*
 * Tests the points history in the sandbox catalogue against a mocked, paged endpoint. The helpers
 * build raw server rows and split them into pages, and the tests then read the headings, buttons
 * and requested page numbers. They cover the grouping by month, the loading of further pages, the
 * retry after a failure, and the way from a transaction to its order.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import type { JsonObject } from '@/platform/json/json-object'

/**
 * The fields carry the server's names, and the amount is a text, as the record parses it. Entries
 * in more come last and so override the defaults, which is how used turns a received row into a
 * spent one.
 */
const received = (name: string, month: string, more: JsonObject = {}): JsonObject => ({
  transaction_name: name,
  group_month_year: month,
  glimro_type: 'received',
  glimro_amount: '1250',
  ...more,
})
const used = (name: string, month: string) => received(name, month, { glimro_type: 'used' })
const many = (count: number, month: string) =>
  Array.from({ length: count }, (_, place) => received(`Đơn ${place}`, month))

const path = '/loyalty/trans-history-list'
/**
 * Answers like the server: pages count from 1, hence the index page - 1, and the total covers all
 * pages, not the one sent. With pages of 20, 20 and 1 rows the total is 41 each time; a page past
 * the end gets an empty list.
 */
const history = (...pages: readonly (readonly JsonObject[])[]) =>
  http.get(`*${path}`, ({ request }) => {
    const page = Number(new URL(request.url).searchParams.get('page'))
    return ogAnswer({ total: pages.flat().length, list: pages[page - 1] ?? [] })
  })
const open = (...answers: Parameters<typeof openCatalogue>[1][]) =>
  openCatalogue('lich-su-giao-dich-glimro', ...answers)

test('every run of a month stands below its name, in each tab', async () => {
  const { screen } = await open(
    history([
      received('Đơn 1', '10/2026'),
      used('Đơn 2', '10/2026'),
      used('Đơn 3', '09/2026'),
      received('Đơn 4', '10/2026'),
    ]),
  )
  const months = () =>
    screen
      .getByRole('heading', { level: 2 })
      .elements()
      .map(({ textContent }) => textContent)
  // Four transactions give three headings: the first two share one, and October gets a second
  // because a September row stands between its runs. The list keeps the order of the answer and
  // doesn't merge equal months.
  await expect.poll(months).toEqual(['Tháng 10/2026', 'Tháng 09/2026', 'Tháng 10/2026'])
  await expect.element(screen.getByRole('button', { name: 'Đơn 1 + 1.250' })).toBeVisible()
  await screen.getByRole('tab', { name: 'Đã dùng' }).click()
  // Only Đơn 2 and Đơn 3 are left here, so the later October run disappears. Đơn 2 now needs the
  // heading that stood above Đơn 1, which shows that months are compared after filtering.
  await expect.poll(months).toEqual(['Tháng 10/2026', 'Tháng 09/2026'])
  await expect.element(screen.getByRole('button', { name: 'Đơn 3 - 1.250' })).toBeVisible()
})

test('further pages come at the end of a tab, one at a time, until there are no more', async () => {
  const { screen, asked } = await open(
    history(many(20, '10/2026'), many(20, '09/2026'), [used('Đơn cũ', '08/2026')]),
  )
  await expect.element(screen.getByText('Đơn 0', { exact: true })).toBeVisible()
  // The total of 41 promises more, yet only the first page has been asked for until now.
  expect(asked(path, 'page')).toEqual(['1'])
  // None of the first two pages belongs here: the tab isn't empty before all have come.
  await screen.getByRole('tab', { name: 'Đã dùng' }).click()
  await expect.element(screen.getByText('Đơn cũ')).toBeVisible()
  // The 40 rows of pages 1 and 2 are all received, so the tab has to reach page 3 for its single
  // row. Page 1 isn't asked for again, as the tabs share one history.
  expect(asked(path, 'page')).toEqual(['1', '2', '3'])
})

test('a page that failed is asked for again, and what came before it stays', async () => {
  const fail = vi.fn(() => HttpResponse.error())
  const { screen, asked, answerNow } = await open(history(many(20, '10/2026'), [used('Đơn cũ', '09/2026')]))
  await expect.element(screen.getByText('Đơn 0', { exact: true })).toBeVisible()
  // Put in place only after page 1 has arrived, so the failure hits page 2. With once set, it
  // answers a single request, and the retry reaches the normal history again.
  answerNow(http.get(`*${path}`, fail, { once: true }))
  await screen.getByRole('tab', { name: 'Đã dùng' }).click()
  await screen.getByRole('button', { name: 'Thử lại' }).last().click()
  await expect.element(screen.getByText('Đơn cũ').last()).toBeVisible()
  expect(fail).toHaveBeenCalledTimes(1)
  // Page 2 appears twice, for the failure and for the retry: a failed request doesn't move the
  // count on.
  expect(asked(path, 'page')).toEqual(['1', '2', '2'])
  await screen.getByRole('tab', { name: 'Tất cả' }).click()
  await expect.element(screen.getByText('Đơn 0', { exact: true })).toBeVisible()
})

test('a tab without transactions says so, and a transaction leads to its order', async () => {
  const informations = [
    { label: 'Mã đơn', value: '2407', is_order_detail: 'true' },
    { label: 'Hạn dùng', value: '6 tháng' },
  ]
  const link = '/grelby/danh-sach-mon-an'
  const { screen } = await open(
    history([received('Đơn 1', '10/2026', { informations, order_details: link })]),
  )
  await screen.getByRole('tab', { name: 'Đã dùng' }).click()
  await expect.element(screen.getByRole('heading', { name: 'Chưa có giao dịch Glimro' })).toBeVisible()
  await screen.getByRole('tab', { name: 'Tất cả' }).click()
  await screen.getByRole('button', { name: 'Đơn 1' }).click()
  await expect.element(screen.getByText('6 tháng')).toBeVisible()
  // Without is_order_detail the value is plain text; only the order number, which has the flag,
  // becomes a button.
  expect(screen.getByRole('button', { name: '6 tháng' }).query()).toBeNull()
  await screen.getByRole('button', { name: '2407' }).click()
  await expect.element(screen.getByRole('heading', { name: 'Ngày mai ăn gì?' })).toBeVisible()
})
