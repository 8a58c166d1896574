import { int, list, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { careClient } from '../../../base/services/care-client'
import type { Option } from '../../../base/ui/show-options'
import type { Choice } from '../../base/claim-detail'
import { claimFields } from '../../base/claim-fields'

/** How a refund is paid, by the keys of the claim service. */
export const refundMethods = { bank: 1, wallet: 2, topUp: 3, card: 4 }

export interface BankAccount {
  /** Its key is the bank's id. */
  bank?: Option | undefined
  branch: string
  holder: string
  number: string
}

/** A phone that gets its refund as credit, or as the code of a scratch card. */
export interface PhoneAccount {
  account: Choice
  network: Choice
}

const Bank = record(claimFields({ id: int(), name: text(), icon: text() }))

export const fetchBanks = () => careClient('claims').get('bank-info', { as: list(Bank) })

/** What is missing in a bank account, by the first empty field. */
export function accountProblem({ bank, branch, holder, number }: BankAccount): string | undefined {
  if (!branch.trim()) return 'Vui lòng nhập tên chi nhánh.'
  if (!holder.trim()) return 'Vui lòng nhập tên tài khoản.'
  if (!number.trim()) return 'Vui lòng nhập số tài khoản.'
  return bank ? undefined : 'Vui lòng điền thông tin ngân hàng nhận hoàn tiền.'
}

/** "Ngân hàng Ngoại thương (NTB)" is called "NTB". */
export const shortNameOf = (bank: string): string => /\((.*?)\)/.exec(bank)?.[1] ?? ''

/** The sign of a phone network; empty for one that has none here. */
export const networkLogo = ({ code }: Choice): string =>
  networks.includes(code) ? `assets/images/logo_${code}.png` : ''

const networks = ['viettel', 'mobifone', 'vinaphone', 'vietnamobile', 'gmobile']
