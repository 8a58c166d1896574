import { isNotEmpty } from '@/platform/format/empty'
import { formatCurrencyD } from '@/platform/format/money'

/** The line with a booking's code. */
export const codeReserve = (code: string) => `Mã đặt chỗ: ${code}`

/** An amount, or the service's own words where it costs nothing. */
export const showValueOrFreeText = (amountText: string, freeText?: string) =>
  amountText === formatCurrencyD(0) && isNotEmpty(freeText) ? freeText : amountText
