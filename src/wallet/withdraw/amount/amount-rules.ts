import { formatCurrencyD } from '@/platform/format/money'
import type { LimitRow } from '../../base/limits/limits'

/** What may be meant by the digits that are typed; each has its place, which may be empty. */
export function suggestedWithdrawals(amount: number): readonly (number | undefined)[] {
  if (amount === 0) return [10_000, 20_000, 50_000, 100_000]
  const digits = String(amount)
  return places.map(({ length, from, to }) => {
    const suggested = Number(digits.padEnd(length, '0'))
    return digits.length >= from && digits.length <= to && suggested <= 20_000_000 ? suggested : undefined
  })
}

/** How long a suggestion is, and how many digits lead to it. */
const places = [
  { length: 5, from: 1, to: 2 },
  { length: 6, from: 1, to: 3 },
  { length: 7, from: 1, to: 6 },
  { length: 8, from: 3, to: 7 },
]

interface Situation {
  amount: number
  /** What can be withdrawn. */
  balance: number
  /** Empty where they aren't known: the service checks them, too. */
  limits?: LimitRow
}

export interface AmountFault {
  message: string
  /** A better verified account would help. */
  isLimit: boolean
}

/** Why an amount can't be withdrawn. */
export function faultInAmount({ amount, balance, limits = {} }: Situation): AmountFault | undefined {
  const { minLimit = 0, transLimit, totalLimit, totalAmountUsed = 0 } = limits
  const least = Math.max(10_000, minLimit)
  if (amount < least)
    return { message: `⚠︎ Vui lòng nhập tối thiểu ${formatCurrencyD(least)}`, isLimit: false }
  if (amount > balance) return { message: '⚠︎ Số tiền cần rút lớn hơn số dư bạn đang có.', isLimit: false }
  if (transLimit !== undefined && amount > transLimit)
    return {
      message: `Hạn mức rút tiền trong một lần giao dịch không được vượt quá ${formatCurrencyD(transLimit)}.`,
      isLimit: true,
    }
  if (totalLimit !== undefined && amount > totalLimit - totalAmountUsed)
    return {
      message: `Vượt quá hạn mức giao dịch. Hạn mức hiện tại của bạn là ${formatCurrencyD(totalLimit)}.`,
      isLimit: true,
    }
  return undefined
}
