/** What a voucher gives, with the colour of its name. */
export const ZvdsVoucherNameType = {
  Benefit: '#0f1e29',
  Refund: '#112b86',
  Discount: '#d5600c',
  FreeShip: '#0d8183',
} as const

export type ZvdsVoucherNameType = keyof typeof ZvdsVoucherNameType

export type ZvdsVoucherStatus = 'Default' | 'Selected' | 'Disable'
