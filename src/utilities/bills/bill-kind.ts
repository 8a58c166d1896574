/** The kinds of bills by their category, with the word that requests go by. */
const words = new Map([
  ['electric-bill', 'electric'],
  ['water-bill', 'water'],
  ['internet-bill', 'internet'],
  ['finance-bill', 'finance'],
  ['cabletv-bill', 'cabletv'],
])

export const requestWordOf = (kind: string): string => words.get(kind) ?? ''

export const isLoan = (kind: string | undefined): boolean => kind === 'finance-bill'

/** What the kind's customers call the number by which their bills are found. */
export const codeLabelOf = (kind: string | undefined): string =>
  isLoan(kind) ? 'Mã số hợp đồng' : 'Mã khách hàng'

export const billTitleOf = (kind: string | undefined): string =>
  isLoan(kind) ? 'Thông tin hợp đồng' : 'Thông tin hoá đơn'

/** The home of a kind, with the form in which bills are looked up. */
export function formPlace(kind: string, more: Record<string, string> = {}): string {
  const query = new URLSearchParams({ lhd: kind, direction: 'to-bill-detail', ...more })
  return `tien-ich/thanh-toan-hoa-don?${query}`
}
