import { expect, test } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { DateTime } from '@/platform/format/date-time'
import { entryOf as movementOf } from './cashback'
import { Order } from './detail/order'
import { periodOf } from './entry'
import { entryOf } from './transactions'

const createdDate = DateTime.local(2021, 3, 5).epoch

test.each([
  [{ transType: 'topup', bankName: '' }, 'Nạp tiền vào ví'],
  [{ transType: 'transfer', flowType: 'credit' }, 'Nhận tiền trên Tirsel'],
  [{ goods: { category: 'electric-bill' } }, 'Thanh toán hóa đơn tiền điện tháng 03/2021'],
  [{ goods: { category: '' }, description: 'THANH TOAN TIRSEL' }, 'Thanh toán trên TirSel'],
])('%o is called "%s"', (transaction, title) =>
  expect(entryOf({ createdDate, ...transaction }).title).toBe(title),
)

test('the last status holds, and a transaction without one is underway', () => {
  const statuses = [{ statusType: 'pending' }, { statusType: 'fail' }]
  expect(entryOf({ statuses }).status.label).toBe('Thất bại')
  expect(entryOf({ statuses: [] }).status.label).toBe('Đang xử lý')
})

test('codes of the cashback go by their letter case', () => {
  expect(movementOf({ type: 'CASHIN', amount: 20_000 }).amount).toBe('+ 20.000 đ')
  expect(movementOf({ type: 'cashin', amount: 20_000 })).toMatchObject({ title: '', amount: '- 20.000 đ' })
})

test('the category tells what else an order holds', () => {
  const metadata = { customerCode: 'TV1', providerName: 'X', cards: 'none' }
  expect(Order.read({ category: 'home-phone-bill', metadata }).bill?.customerCode).toBe('TV1')
  expect(Order.read({ category: 'donation', metadata }).charity).toBe('X')
  expect(Order.read({ category: 'topup', metadata })).not.toHaveProperty('cards')
  expect(() => Order.read({ category: 'game-card', metadata })).toThrow('metadata.cards')
})

test('chosen days are asked for whole, and none before the first that is kept', () => {
  const days = [new CalendarDay(2018, 8, 30), new CalendarDay(2018, 9, 2)] as const
  const { from, to } = periodOf(days)
  expect([from, to + 1]).toEqual([DateTime.local(2018, 9, 1).epoch, DateTime.local(2018, 9, 3).epoch])
})
