/*
 * The server numbers the same words differently for an order of the history, for a period's reward, and for the
 * payment of one.
 */

interface Badge {
  title: string
  color: string
  background: string
}

const waiting = { color: '#ee6c0e', background: '#fdede2' }
const done = { color: '#449460', background: '#eaf6ee' }
const cancelled = { title: 'Đã hủy', color: '#576169', background: '#e7e8ea' }

/** Of an order in the history; nothing for a code that this module doesn't know. */
export const orderStatusOf = (code: string): Badge | undefined => orderStatuses[code]

const orderStatuses: Readonly<Record<string, Badge>> = {
  1: { title: 'Chờ nhận thưởng', ...waiting },
  2: { title: 'Chờ nhận thưởng', ...waiting },
  3: { title: 'Không thành công', color: '#f1514f', background: '#fde5e4' },
  4: { title: 'Đã nhận thưởng', ...done },
  5: cancelled,
}

/** An order that earns nothing. */
export const isLostOrder = (code: string): boolean => code === '3'

/** Those that the history can be filtered by, in their order. */
export const orderStatusChoices = ['3', '2', '4', '5'].map((code) => ({
  code,
  title: orderStatuses[code]?.title ?? '',
}))

interface Colour {
  title: string
  /** Of its dot, and of its bar from the top down. */
  color: string
  fadesTo: string
}

export const rewardColours = {
  waiting: { title: 'Chờ nhận thưởng', color: '#f1893e', fadesTo: '#f4a66e' },
  received: { title: 'Đã nhận thưởng', color: '#55ba78', fadesTo: '#77c793' },
  cancelled: { title: 'Đã hủy', color: '#9fa5a9', fadesTo: '#cfd2d4' },
} satisfies Record<string, Colour>

/** Of a period's reward. One without an id has none. */
export function rewardColourOf({ id, status }: { id: string; status: string }): Colour | undefined {
  if (id === '') return undefined
  if (status === '1') return rewardColours.waiting
  if (status === '2') return rewardColours.received
  return /^[3-6]$/.test(status) ? rewardColours.cancelled : undefined
}

/** Of the payment of one reward. */
export function paymentStatusOf(code: string): Badge {
  if (code === '1') return { title: 'Đang xử lý', ...waiting }
  return code === '2' ? { title: 'Hoàn tất', ...done } : cancelled
}
