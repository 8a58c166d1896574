import type { Voucher } from '@/grocery/base/vouchers/voucher'

/**
 * The vouchers as the buyer saw them, with the server's new word only where it concerns the one that was applied and,
 * after a choice in the list, the one that is now.
 */
export function mergeVouchers(
  shown: readonly Voucher[],
  answered: readonly Voucher[],
  { isChoice }: { isChoice: boolean },
): readonly Voucher[] {
  const former = shown.find(({ isSelected }) => isSelected)
  const renewed = [
    isChoice && answered.find(({ isSelected }) => isSelected),
    former && answered.find((voucher) => isSame(voucher, former)),
  ].filter((voucher) => !!voucher)
  return shown.map(
    (voucher) => renewed.find((other) => isSame(other, voucher)) ?? { ...voucher, isSelected: false },
  )
}

/** Codes are unique within a type. */
const isSame = (one: Voucher, other: Voucher): boolean =>
  one.voucherCode === other.voucherCode && one.voucherType === other.voucherType
