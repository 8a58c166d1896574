import type { CampaignVoucher } from './shop-vouchers-api'

/** The last of a strip's columns that can be seen wholly. */
export function lastWholeColumn(strip: HTMLElement): number | undefined {
  const view = strip.getBoundingClientRect()
  const columns = [...new Set([...strip.children].map((card) => card.getBoundingClientRect().left))]
  const width = strip.firstElementChild?.getBoundingClientRect().width ?? 0
  const whole = columns.map((left) => left >= view.left - 1 && left + width <= view.right + 1)
  const last = whole.lastIndexOf(true)
  return last < 0 ? undefined : last
}

/** What analytics hear of a column: of two vouchers above each other, everything twice. */
export function viewOf(vouchers: readonly CampaignVoucher[], column: number, rows: number, place?: number) {
  const first = column * rows
  const seen = vouchers.slice(first, first + rows)
  const joined = (tell: (voucher: CampaignVoucher, place: number) => string | number) =>
    seen.map((voucher, row) => tell(voucher, place ?? first + row)).join(',')
  return {
    campaign_id: joined(({ campaignId }) => campaignId),
    shop_id: joined(({ shopId }) => shopId),
    voucher_id: joined(({ code }) => code),
    position: joined((_, position) => position),
    value: joined(({ value }) => value),
  }
}
