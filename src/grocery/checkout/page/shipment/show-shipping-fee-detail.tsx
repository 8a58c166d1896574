import { WideButton } from '@/common/ui/kit/buttons'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import type { ShippingDetail } from '@/grocery/base/orders/delivery-records'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'

export const showShippingFeeDetail = (detail: ShippingDetail) =>
  showOGBottomSheet(<ShippingFeeDetail detail={detail} />, { label: 'Chi tiết' })

/** What makes up the fee of a delivery. */
export function ShippingFeeDetail({ detail }: { detail: ShippingDetail }) {
  const close = useClose()
  return (
    <section className="flex min-h-0 flex-col pt-16">
      <SheetHeading title="Chi tiết" showBottomBorder />
      <div className="flex min-h-0 flex-col gap-12 overflow-y-auto overscroll-contain p-16">
        {detail.messageDetail && (
          <div className="flex gap-12 rounded-8 bg-info-tint p-12">
            <StatusIcon status="information" />
            <HtmlView html={detail.messageDetail} className="min-w-0 text-body" />
          </div>
        )}
        {detail.listDetail.map(({ label, value }, place) =>
          label === '-' ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: lines are all alike
            <hr key={place} className="border-line" />
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no ids, and their order stays
            <div key={place} className="flex justify-between gap-4">
              <span className="shrink-0">{label}</span>
              <HtmlView html={value} className="min-w-0 text-right" />
            </div>
          ),
        )}
      </div>
      <div className="shrink-0 border-t border-line px-16 py-8">
        <WideButton style="Ghost" label="Đã hiểu" onTap={() => close()} />
      </div>
    </section>
  )
}
