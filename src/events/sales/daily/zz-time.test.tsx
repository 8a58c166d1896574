
/*
 * Takes a reminder through a refused calendar, a second try, an answer after the page has gone and
 * a reopened page, and notes the clock between the steps. Each entry in `times` is a step's number
 * and the milliseconds at that moment, so the difference between two neighbours is what the step
 * between them took.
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

/**
 * Filled in the order of the steps, as in '1: 1200' and '2: 1450', where the first tap took 250
 * ms. The clock starts with the page, so single values say little.
 */
const times: string[] = []
const path = 'su-kien/deal-soc-moi-ngay'
const tab = (name: string) => page.getByRole('tab', { name }).first()
const saved = page.getByRole('button', { name: 'Đã lưu nhắc nhở' })

test('a reminder lasts, though the calendar takes it at the second try and after its card has gone', async () => {
  preferences.set('database_remind', ['5-123'])
  answerWith(...sales, ...cart)
  let accept = (_id: string) => {}
  // The first call is refused; the second hangs until `accept` is called further down.
  const answers = [
    () => Promise.reject(new Error('No calendar')),
    () =>
      new Promise((resolve) => {
        accept = resolve
      }),
  ]
  const { host, screen } = await openSale(`${path}?slotId=8`, () => answers.shift()?.())
  const remind = page.getByRole('button', { name: 'Nhắc nhở tôi' }).first()
  times.push(`1: ${Math.round(performance.now())}`)
  await remind.click()
  times.push(`2: ${Math.round(performance.now())}`)
  await expect.element(page.getByRole('alert')).toHaveTextContent('Không thêm được vào lịch')
  times.push(`3: ${Math.round(performance.now())}`)
  expect(saved.elements()).toEqual([])

  times.push(`4: ${Math.round(performance.now())}`)
  // The whole round of repeated taps falls between entries 4 and 5, and may take up to 3000 ms.
  await vi.waitFor(
    async () => {
      await remind.click()
      await vi.waitFor(() => expect(host.callsOf('addEvent')).toHaveLength(2), { timeout: 100 })
    },
    { timeout: 3000 },
  )
  times.push(`5: ${Math.round(performance.now())}`)
  // Unmounting comes first, so that the calendar's answer finds no card.
  await screen.unmount()
  accept('event-1')
  times.push(`6: ${Math.round(performance.now())}`)
  await vi.waitFor(() => expect(preferences.texts('database_remind')).toEqual(['5-123', '8-81000']))

  times.push(`7: ${Math.round(performance.now())}`)
  // Opened without calendar answers: the saved state has to come from the preferences.
  await openSale(`${path}?slotId=8`)
  times.push(`8: ${Math.round(performance.now())}`)
  await expect.element(saved).toBeDisabled()
  times.push(`9: ${Math.round(performance.now())}`)
  // Any wait before the button can take the click counts towards entry 10.
  await page.getByRole('button', { name: 'Xem dạng danh sách' }).click()
  times.push(`10: ${Math.round(performance.now())}`)
  await expect.element(page.getByRole('button', { name: 'Xem dạng lưới' })).toBeVisible()
  times.push(`11: ${Math.round(performance.now())}`)
  expect(saved.elements()).toHaveLength(1)
  expect(times.join(' ')).toBe('')
})
