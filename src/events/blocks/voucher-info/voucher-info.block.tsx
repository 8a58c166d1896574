/*
 * Lays out a block of vouchers and joins each with its current state. The states are fetched once
 * for the whole list and matched by place, so the vouchers must be drawn in the order in which
 * they were sent. Until the states are there, each place holds a ticket with shimmering bars. The
 * block's own type decides which service version is asked and how the list is arranged.
 */
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { list, maybe, text } from '@/platform/json/fields'
import { readInt } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { VoucherCard, VoucherTicket } from './voucher-card'
import { BlockVoucher, fetchVoucherStates } from './vouchers-api'

const VoucherInfoData = record({
  /** How the vouchers stand; on the oldest pages, of which type they are. */
  type: maybe.text(),
  voucherType: text('voucher_type'),
  vouchers: list(BlockVoucher),
})

/** Vouchers that a tap saves, or that the buyer can be reminded of. */
function VoucherInfo({ data, layout, id }: BlockProps<Of<typeof VoucherInfoData>>) {
  // `voucher_type` counts only if `type` is missing altogether.
  const type = readInt(data.type ?? data.voucherType)
  const isOldest = layout.type === 'voucher_info'
  // The oldest pages have no service version of their own and use "v2" as well.
  const version = layout.type === 'voucher_info_v3' ? 'v3' : 'v2'
  // On the oldest pages the number belongs to the vouchers: a block type of 3 gives each voucher
  // type 3, which is then sent to the service.
  const vouchers = isOldest ? data.vouchers.map((voucher) => ({ ...voucher, type })) : data.vouchers
  // An empty list is answered on the spot, without a request.
  const { content } = useBlockContent(async () =>
    vouchers.length > 0 ? fetchVoucherStates(vouchers, version) : ok([]),
  )
  // Without their states, nobody knows which ones can still be had.
  if (content.status === 'failed' || vouchers.length === 0) return null

  // As the number means something else on the oldest pages, they get the full-width column of 2.
  const display = isOldest ? 2 : type
  return (
    <ul className={`grid gap-6 px-6 ${arrangements[display] ?? oneRow}`}>
      {vouchers.map((voucher, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the states go by the place, too
        <li key={place} className={display === 2 ? 'aspect-[363/106]' : 'h-108 w-336'}>
          {content.status === 'loaded' ? (
            <VoucherCard
              voucher={voucher}
              state={content.value[place]}
              place={place}
              isWide={display === 2}
              block={id}
              version={version}
            />
          ) : (
            <VoucherTicket image={voucher.image} isWide={display === 2}>
              <ShimmerContainer className="h-10 w-50 rounded-4" />
              <ShimmerContainer className="mt-10 h-12 w-70 rounded-4" />
            </VoucherTicket>
          )}
        </li>
      ))}
    </ul>
  )
}

const oneRow =
  'grid-flow-col justify-start overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden'
/**
 * 1 gives two rows that scroll sideways and 2 a single column; other numbers fall back to
 * `oneRow`.
 */
const arrangements: Partial<Record<number, string>> = { 1: `grid-rows-2 ${oneRow}`, 2: 'grid-cols-1' }

export default eventBlock(
  ['voucher_info', 'voucher_info_v2', 'voucher_info_v3'],
  VoucherInfoData,
  VoucherInfo,
)
