import type { LimitRow } from '../base/limits/limits'
import type { ReceiverLimits } from './receiver'

interface Situation {
  amount: number
  /** What can be sent: cashback can't. */
  balance: number
  sender: LimitRow & { kycLevel?: number | undefined }
  /** Absent where nothing is known of the receiver's limits; the service checks them then. */
  receiver?: ReceiverLimits | undefined
}

export interface AmountFault {
  /** `balance`: a top-up would help; `limit`: a better verified account would. */
  kind: 'balance' | 'minimum' | 'limit' | 'receiver'
  message: string
  /** Stands behind the message. */
  amount?: number | undefined
}

/** Why an amount can't be sent. */
export function faultInAmount({ amount, balance, sender, receiver }: Situation): AmountFault | undefined {
  const { minLimit = 1, transLimit = 0, totalLimit = 0, totalAmountUsed = 0, kycLevel } = sender
  if (amount > balance || minLimit > balance)
    return { kind: 'balance', message: 'Số dư của bạn không đủ để thực hiện giao dịch.' }
  if (amount < minLimit) return { kind: 'minimum', message: 'Số tiền chuyển tối thiểu', amount: minLimit }
  if (amount > totalLimit - totalAmountUsed)
    return kycLevel === 4
      ? {
          kind: 'limit',
          message: 'Vượt quá hạn mức giao dịch. Hạn mức hiện tại của bạn là',
          amount: totalLimit,
        }
      : { kind: 'limit', message: 'Vượt quá hạn mức giao dịch.' }
  if (amount > transLimit)
    return {
      kind: 'limit',
      message: 'Hạn mức chuyển tiền trong một lần giao dịch không được vượt quá',
      amount: transLimit,
    }
  const mark = receiver && faultOfReceiver(amount, receiver)
  return mark === undefined ? undefined : { kind: 'receiver', message: `${tooMuch}${mark}` }
}

/** The help line tells the receiver's limits apart by how the message ends. */
function faultOfReceiver(amount: number, receiver: ReceiverLimits): string | undefined {
  const { transLimit = 0, totalLimit = 0, totalAmountUsed = 0, walletMaxAmount = 0, totalAmount } = receiver
  if (amount > totalLimit - totalAmountUsed) return '.'
  if (amount > transLimit) return '..'
  if (amount + totalAmount > walletMaxAmount) return ''
  return undefined
}

const tooMuch =
  'Tài khoản nhận tiền đã vượt quá hạn mức giao dịch. Vui lòng thực hiện lại với số tiền nhỏ hơn hoặc kiểm tra lại với tài khoản người nhận'
