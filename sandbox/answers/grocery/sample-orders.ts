import { CalendarDay } from '@/platform/format/calendar-day'
import { buyer, hostState } from '../../host-state'
import { icon } from '../../pictures'
import { findGoods } from './goods'
import { addOrder, type Order } from './order-store'
import { deliveriesOn, savingPackOf } from './saving-packs'

const order = (names: readonly string[]) => {
  const lines = names.flatMap((name) =>
    findGoods(name)
      .slice(0, 1)
      .map((good) => ({ good, quantity: 1 })),
  )
  const { address, ...station } = hostState.state.grelbyStation
  return {
    lines,
    grandTotal: lines.reduce((sum, { good }) => sum + Number(good.final_price), 0),
    paymentMethod: {
      payment_type: 3,
      payment_method: 15,
      payment_title: 'Ví Tirsel',
      logo: icon('wallet', { color: '#EE2624', width: 48 }),
    },
    isPaid: false,
    receiver: { full_name: buyer.full_name, telephone: buyer.phone },
    station: { ...station, full_address: address },
    isD2d: false,
    deliveryText: 'Nhận hàng <b>ngày mai</b>',
    note: {},
  }
}

/** An order that waits for its payment: 90 seconds to pay, if nothing else is said, and 300 to cancel. */
export const addUnpaidOrder = ({ toPay = 90 } = {}): Order =>
  addOrder(order(['Gạo thơm', 'Thăn bò', 'Táo đỏ']), { toPay, toCancel: 300 })

/** What the sample buyer has ordered before, and an order that waits for its payment. It is there once. */
export function fillOrders(): void {
  if (isFilled) return
  isFilled = true
  const past = { isPaid: true, isDelivered: true, deliveryText: 'Đã nhận <b>tuần trước</b>' }
  for (let index = 0; index < 24; index++)
    addOrder({ ...order([goods[index % goods.length] ?? '']), ...past })
  addOrder({ ...order(['Thăn bò']), isPaid: true, isCancelled: true })
  const today = { isPaid: true, deliveryText: 'Nhận hàng <b>hôm nay</b>' }
  addOrder({ ...order(['Gạo thơm', 'Trứng']), ...today }, { toCancel: 0 })
  addUnpaidOrder()
}

let isFilled = false

/** The saving packs that the sample buyer has: one has been received, the other is on its way. */
export function addPackOrders(): void {
  if (hasPacks) return
  hasPacks = true
  addPackOrder('3', -70, { isDelivered: true, deliveryText: 'Đã nhận <b>đủ 4 lần</b>' })
  addPackOrder('2', 3)
}

let hasPacks = false

function addPackOrder(id: string, daysAhead: number, changes: Partial<Order> = {}): void {
  const { lines, finalPrice } = savingPackOf(id)
  const start = CalendarDay.today().plus(daysAhead)
  // The stations are closed on Sundays.
  const first = start.weekday === 7 ? start.plus(1) : start
  const days = [0, 7, 14, 21].map((later) => first.plus(later).valueOf() * 86_400)
  addOrder({
    ...order([]),
    lines,
    grandTotal: finalPrice,
    isPaid: true,
    ...deliveriesOn(id, days),
    ...changes,
  })
}

const goods = ['Táo đỏ', 'Trứng', 'Gạo thơm', 'Thăn bò', 'Sữa', 'Chuối']
