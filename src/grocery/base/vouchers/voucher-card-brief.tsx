import { Ticket } from '@/common/ui/kit/ticket'
import { VoucherContent } from './voucher-content'
import type { VoucherEntity } from './voucher-entity'

/** The voucher at the head of a sheet about it. */
export const VoucherCardBrief = ({
  voucher,
  isDisable = false,
}: {
  voucher: VoucherEntity
  isDisable?: boolean
}) => (
  <Ticket stubWidth={50} look={isDisable ? 'grey' : 'raised'}>
    <VoucherContent voucher={voucher} isDisable={isDisable} />
  </Ticket>
)
