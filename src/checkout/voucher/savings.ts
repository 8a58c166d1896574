import type { VoucherInfo } from '@/checkout/base/vouchers'

export interface Saving {
  label: string
  /** In đồng. */
  amount: number
  /** It comes later, and doesn't lower the price. */
  isMoneyBack: boolean
}

/** What the vouchers in use save, by their kinds. */
export function savingsOf({ shipping, shop, promotion }: VoucherInfo): readonly Saving[] {
  const isMoneyBack = promotion?.type === 'cashback_zorvo'
  const kinds = [
    ['Mã Freeship', shipping, false],
    ['Mã giảm giá của shop', shop, false],
    [isMoneyBack ? 'Mã hoàn tiền' : 'Mã giảm giá Zorvo', promotion, isMoneyBack],
  ] as const
  return kinds.flatMap(([label, voucher, isMoneyBack]) =>
    voucher && voucher.value !== 0 ? [{ label, amount: voucher.value, isMoneyBack }] : [],
  )
}
