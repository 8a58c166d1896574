interface TransactionStatus {
  /** The server's code. */
  code: string
  title: string
  color: string
  /** Of the badge around the title. */
  background: string
}

export const transactionStatuses: readonly TransactionStatus[] = [
  { code: '3', title: 'Hoàn tất', color: '#449460', background: '#eaf6ee' },
  { code: '2', title: 'Đang xử lý', color: '#ee6c0e', background: '#fdede2' },
  { code: '1', title: 'Thất bại', color: '#f1514f', background: '#fde5e4' },
]

/** Nothing for a code that this module doesn't know. */
export const transactionStatus = (code: string): TransactionStatus | undefined =>
  transactionStatuses.find((status) => status.code === code)
