import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { useProvided } from '@/platform/state/provide'
import { CheckoutBloc } from '../checkout-bloc'
import { openVoucherSheet } from './open-voucher-sheet'
import { VoucherCardMinimal } from './voucher-card-minimal'

/** The voucher on the order, or the way to one. */
export function VoucherEntry({ info }: { info: CheckoutInfoEntity }) {
  const checkout = useProvided(CheckoutBloc)
  const { voucherCode, voucherText, voucherTextColor, errorMessage } =
    info.voucherInfo?.promotionVoucher ?? {}
  const openSheet = () => void openVoucherSheet(checkout, info)
  return voucherCode ? (
    <VoucherCardMinimal
      voucherText={voucherText ?? ''}
      voucherTextColor={voucherTextColor ?? ''}
      isError={!!errorMessage}
      onTap={openSheet}
      onTapIcon={errorMessage ? () => void checkout.removeVoucher() : openSheet}
    />
  ) : (
    <button type="button" className="truncate py-8 text-left text-info" onClick={openSheet}>
      Chọn/nhập mã
    </button>
  )
}
