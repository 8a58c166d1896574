import type { VoucherEntity } from '@/grocery/base/vouchers/voucher-entity'

/**
 * The vouchers as the buyer saw them, with the server's new word only where it concerns the one that was applied and,
 * after a choice in the list, the one that is now.
 */
export function mergeVouchers(
  shown: readonly VoucherEntity[],
  answered: readonly VoucherEntity[],
  { isChoice }: { isChoice: boolean },
): readonly VoucherEntity[] {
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
const isSame = (one: VoucherEntity, other: VoucherEntity): boolean =>
  one.voucherCode === other.voucherCode && one.voucherType === other.voucherType
