import { Ticket } from '@/common/ui/kit/ticket'
import type { Voucher } from './voucher'
import { VoucherContent } from './voucher-content'

/** The voucher at the head of a sheet about it. */
export const VoucherCardBrief = ({
  voucher,
  isDisable = false,
}: {
  voucher: Voucher
  isDisable?: boolean
}) => (
  <Ticket stubWidth={50} look={isDisable ? 'grey' : 'raised'}>
    <VoucherContent voucher={voucher} isDisable={isDisable} />
  </Ticket>
)
