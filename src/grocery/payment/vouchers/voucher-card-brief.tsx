import type { VoucherEntity } from '@/grocery/checkout/data/voucher-records'
import { Ticket } from './ticket'
import { VoucherContent } from './voucher-content'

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
