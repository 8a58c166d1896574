import { http } from 'msw'
import { icon } from '../../pictures'
import { walletAnswer } from './core'

const link = (bankID: number, bankName: string, card: number, color: string) => ({
  bankID,
  bankName,
  card,
  bankListID: 9000 + bankID,
  bankAccountName: 'NGUYEN THI MAI',
  bankAccountNo: `97040000000${1000 + bankID}`,
  imageUrl: icon('bank', { color }),
  status: card === 1 ? 3 : 1,
})

/** The user's banks and cards. */
export const linkedBanks = [
  link(9, 'VietinBank', 1, '#00549a'),
  link(4, 'Techcombank', 1, '#d71920'),
  link(70, 'Visa', 3, '#1a1f71'),
  link(13, 'MB Bank', 4, '#141ed2'),
]

export default [http.get('*/payment/list/link-bank', () => walletAnswer({ records: linkedBanks }))]
