import type { RedeemCode } from './redeem-code'

/** The value of a code as events tell it: "20000", "12.5%". */
export function codeValue({ cashbackType, amount = 0, percent = 0 }: RedeemCode): string {
  return cashbackType === 'percent' ? formatCurrencyPercent(percent) : formatMoneyNoPoint(amount)
}

/** With one decimal at most: 20000 gives "20000". */
export const formatMoneyNoPoint = (amount: number): string => amount.toFixed(1).replace('.0', '')

export const formatCurrencyPercent = (percent: number): string => `${formatMoneyNoPoint(percent)}%`

/** Short, for titles: "500Đ", "20K", "1.5Tr", "2 Tỷ". */
export function formatCurrencyToMoney(amount: number): string {
  if (amount <= 999) return `${formatMoneyNoPoint(amount)}Đ`
  if (amount <= 999_999) return `${Math.round(amount / 1000)}K`
  if (amount <= 999_999_999) return `${formatMoneyNoPoint(amount / 1_000_000)}Tr`
  return `${formatMoneyNoPoint(amount / 1_000_000_000)} Tỷ`
}
