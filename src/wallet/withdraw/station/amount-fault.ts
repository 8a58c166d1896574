/** Why an amount can't be withdrawn from a station's wallet. */
export function faultInRequest(amount: number, balance: number): string | undefined {
  if (amount < 10_000) return '⚠︎︎︎ Số tiền tối thiểu có thể rút là 10.000đ.'
  if (amount > 100_000_000) return '⚠︎ Số tiền tối đa mỗi lần rút là 100.000.000đ.'
  return amount > balance ? '⚠︎ Số tiền cần rút lớn hơn số dư bạn đang có.' : undefined
}
