/** What a voucher gives, with the colour of its name. */
export const VoucherNameType = {
  Benefit: '#0f1e29',
  Refund: '#112b86',
  Discount: '#d5600c',
  FreeShip: '#0d8183',
} as const

export type VoucherNameType = keyof typeof VoucherNameType

export type VoucherStatus = 'Default' | 'Selected' | 'Disable'
