import { formatCurrencyD } from '@/platform/format/money'
import type { LimitRow } from '../base/limits/limits'

interface Situation {
  amount: number
  /** What is in the wallet. */
  balance: number
  limits: LimitRow
}

export interface AmountFault {
  message: string
  /** A better verified account would help. */
  isLimit: boolean
}

/** Why an amount can't be put into the wallet. The service checks what it doesn't tell a limit for. */
export function faultInAmount({ amount, balance, limits }: Situation): AmountFault | undefined {
  const { minLimit = 1, transLimit, totalLimit, totalAmountUsed = 0, walletMaxAmount } = limits
  const limit = (message: string) => ({ message, isLimit: true })
  if (amount < minLimit)
    return { message: `Số tiền nạp tối thiểu ${formatCurrencyD(minLimit)}`, isLimit: false }
  if (transLimit !== undefined && amount > transLimit)
    return limit(
      `Hạn mức nạp tiền trong một lần giao dịch không được vượt quá ${formatCurrencyD(transLimit)}.`,
    )
  if (totalLimit !== undefined && amount > totalLimit - totalAmountUsed)
    return limit(`Vượt quá hạn mức giao dịch. Hạn mức hiện tại của bạn là ${formatCurrencyD(totalLimit)}.`)
  if (walletMaxAmount !== undefined && balance + amount > walletMaxAmount)
    return limit(`Số dư của bạn không được vượt quá số tiền ${formatCurrencyD(walletMaxAmount)}.`)
  return undefined
}
