import { joinAddress } from '@/platform/http/address'
import { hidePhone } from '../confirm/hidden-phone'
import { walletWeb } from '../kit/bank-page'
import type { LinkedBank } from './linked-banks'

/** What kind of link it is: "Thẻ quốc tế". */
export function kindOfLink({ card, status, bankName = '' }: LinkedBank): string {
  if ((card === 2 || card === 3) && status === 1) return 'Thẻ quốc tế'
  if (card === 2) return `Thẻ ${bankName} Debit`
  if (card === 3) return `Thẻ ${bankName} Credit (Chỉ dùng để thanh toán)`
  return kinds.get(card) ?? ''
}

const kinds = new Map<number | undefined, string>([
  [0, 'Thẻ ATM/ Internet Banking'],
  [1, 'Liên kết trực tiếp'],
  [4, 'Thẻ ATM nội địa'],
])

/** The end of its number: "**** 1009". Accounts that were linked by the user's phone number show that. */
export function hiddenNumber(bank: LinkedBank, phone = ''): string {
  const { bankAccountNo = '', bankName = '', card, bankListID = 1 } = bank
  if (bankAccountNo) return `**** ${bankAccountNo.length < 4 ? '****' : bankAccountNo.slice(-4)}`
  // A card that isn't linked has no number yet.
  return card === 4 || bankListID < 1 ? bankName : hidePhone(phone)
}

/** Where a bank's logo lies, in the size for phones. Services name it by its path on the wallet's site. */
export function logoAddress(url = ''): string {
  const address = url === '' || /^(https?|data):/.test(url) ? url : joinAddress(walletWeb(), url)
  return address.replace(/Imgs\/Bank\/(?!m\/)/g, 'Imgs/Bank/m/')
}
