import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import type { RemovedProductIds } from '@/grocery/base/vouchers/removed-product-ids'
import { Provide } from '@/platform/state/provide'
import { VoucherDetail, type VoucherDetailChoice, type VoucherDetailProps } from './voucher-detail'

interface VoucherDetailOptions extends VoucherDetailProps {
  /** Hears what the buyer removes on the voucher's pages. */
  removedProductIds?: RemovedProductIds | undefined
}

/** Shows all about a voucher. The answer is what the buyer wants to do with it; closed otherwise, nothing. */
export const showVoucherDetail = ({
  removedProductIds,
  ...detail
}: VoucherDetailOptions): Promise<VoucherDetailChoice | undefined> =>
  showOGBottomSheet(
    <Provide blocs={removedProductIds ? [removedProductIds] : []}>
      <VoucherDetail {...detail} />
    </Provide>,
    { label: 'Chi tiết' },
  )
