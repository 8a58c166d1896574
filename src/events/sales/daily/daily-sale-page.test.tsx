/*
 * Plays the daily sale's page in a browser, with sandbox answers for its requests and a host whose
 * calls can be looked up. The answers are set before the page opens, so that its first requests
 * already meet them. The tests follow a reminder from a refused calendar to a reopened page, a
 * slot that fails and recovers, and a swipe held half way.
 */
import { HttpResponse, http } from 'msw'
import cart from 'sandbox/answers/common/cart'
import sales from 'sandbox/answers/events/sales'
import { answerWith } from 'sandbox/testing/answer-with'
import { openSale } from 'sandbox/testing/open-sale'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { drag, line } from '@/common/ui/scroll/finger'
import { preferences } from '@/platform/storage/preferences'

const path = 'su-kien/deal-soc-moi-ngay'
/**
 * Each category's pane has its own bar of slots, so a slot's name can match several tabs.
 */
const tab = (name: string) => page.getByRole('tab', { name }).first()
/**
 * A locator looks for its element at each use, so it can be made before a page is open.
 */
const saved = page.getByRole('button', { name: 'Đã lưu nhắc nhở' })

test('a reminder lasts, though the calendar takes it at the second try and after its card has gone', async () => {
  // An older reminder, which has to be still there when the new one is added behind it.
  preferences.set('database_remind', ['5-123'])
  answerWith(...sales, ...cart)
  // Replaced once the second calendar answer is asked for, so the test decides when that answer
  // comes.
  let accept = (_id: string) => {}
  // Taken from the front, one for each call: the first refuses, the second stays open until
  // `accept` is called.
  const answers = [
    () => Promise.reject(new Error('No calendar')),
    () =>
      new Promise((resolve) => {
        accept = resolve
      }),
  ]
  const { host, screen } = await openSale(`${path}?slotId=8`, () => answers.shift()?.())
  const remind = page.getByRole('button', { name: 'Nhắc nhở tôi' }).first()
  await remind.click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Không thêm được vào lịch')
  expect(saved.elements()).toEqual([])

  // Taps again until a second `addEvent` has arrived: the inner wait gives each tap 100 ms, the
  // outer one allows 3000 ms in all.
  await vi.waitFor(
    async () => {
      await remind.click()
      await vi.waitFor(() => expect(host.callsOf('addEvent')).toHaveLength(2), { timeout: 100 })
    },
    { timeout: 3000 },
  )
  // The page has to go before the calendar answers; the other way round, saving without the card
  // would not be tested.
  await screen.unmount()
  accept('event-1')
  await vi.waitFor(() => expect(preferences.texts('database_remind')).toEqual(['5-123', '8-81000']))

  // A fresh page, so the disabled button has to come from what was stored.
  await openSale(`${path}?slotId=8`)
  await expect.element(saved).toBeDisabled()
  // The notice of the reminder still lies over it.
  const asList = page.getByRole('button', { name: 'Xem dạng danh sách' }).element()
  // Clicks through the DOM, since a pointer would meet the notice that lies on top.
  if (asList instanceof HTMLElement) asList.click()
  await expect.element(page.getByRole('button', { name: 'Xem dạng lưới' })).toBeVisible()
  expect(saved.elements()).toHaveLength(1)
})

test('a slot that can’t be had offers another try, and keeps the other slots’ deals', async () => {
  const { add, requests } = answerWith(...sales, ...cart)
  await openSale(path)
  const deals = page.getByRole('list', { name: 'Tất cả' })
  await expect.element(deals).toBeVisible()
  // Added once the first slot's deals are shown, so that the failure meets the next slot's
  // request.
  add(http.post('*/flash-deal/daily-sale/', () => new HttpResponse('Bad gateway', { status: 502 })))
  await tab('Ngày mai').click()
  const retry = page.getByRole('button', { name: 'Thử lại' })
  await expect.element(retry).toBeVisible()
  // A failure must not read like an empty list.
  expect(page.getByText('Không tìm thấy sản phẩm nào.').elements()).toEqual([])
  // The 502 is still in force here, so these have to be the deals loaded before.
  await tab('Hôm nay').click()
  await expect.element(deals).toBeVisible()

  add(...sales)
  await tab('Ngày mai').click()
  await retry.click()
  await expect.element(page.getByRole('button', { name: 'Nhắc nhở tôi' }).first()).toBeVisible()
  // The last request to this address is the one that the retry made.
  const asked = requests.filter(({ url }) => url.endsWith('/daily-sale/'))
  expect(asked.at(-1)?.body).toMatchObject({ slot: expect.stringMatching(/:00:00$/), category_group_id: 10 })
})

test('a finger that rests between two categories shows both, and has chosen neither', async () => {
  answerWith(...sales, ...cart)
  const { host } = await openSale(path)
  await expect.element(page.getByRole('list', { name: 'Tất cả' })).toBeVisible()
  // Rounded to one decimal, so 0.52 reads as '0.5'. If a tab has no border element, the body's
  // opacity is read instead.
  const borders = () =>
    [tab('Tất cả'), tab('Nhà bếp')].map((one) =>
      Number(getComputedStyle(one.element().querySelector('.border') ?? document.body).opacity).toFixed(1),
    )
  const half = innerWidth / 2
  // On a page 400 wide the finger goes from 340 to 132, which is 208 and so just over half the
  // width.
  await drag(line({ x: 340, y: 600 }, { x: 332 - half, y: 600 }), {
    async meanwhile() {
      expect(borders()).toEqual(['0.5', '0.5'])
      await expect.element(page.getByText('Cà rốt baby 500g, số 1').first()).toBeVisible()
      await expect.element(tab('Tất cả')).toHaveAttribute('aria-selected', 'true')
      expect(JSON.stringify(host.calls)).not.toContain('deal_page_select_filter')
    },
  })
})
