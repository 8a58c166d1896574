/*
 * Opens a sheet that breaks a carrier's fee down into lines, with an optional message above them.
 * It works on the carrier passed in when it was opened and doesn't read the checkout session. Only
 * the middle part scrolls, so the heading and the closing button stay in reach however many lines
 * there are.
 */
import { SheetHeader } from '@/checkout/base/sheet-header'
import type { Carrier } from '@/checkout/base/shipping'
import { WideButton } from '@/common/ui/kit/buttons'
import { MessageBox } from '@/common/ui/kit/message-box'
import { HtmlView } from '@/common/ui/media/html-view'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'

/** Shows what a carrier's fee is made of. */
export const showFeeDetails = (carrier: Carrier) =>
  showSheet(<FeeDetails {...carrier} />, { label: 'Chi tiết' })

function FeeDetails({ feeMessage, feeLines }: Carrier) {
  const close = useClose()
  // A line whose value is exactly '-' becomes a divider, and its label isn't shown. A line with an
  // empty value shows its label alone, as a heading would.
  return (
    <div className="flex min-h-0 flex-col px-16 pb-16 text-14">
      <SheetHeader title="Chi tiết" />
      <div className="min-h-0 overflow-y-auto py-16">
        {feeMessage && <MessageBox style="sectionInformation" description={feeMessage} />}
        <ul className="mt-8">
          {feeLines.map(({ label, value }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: lines may be alike, and never move
            <li key={index}>
              {value === '-' ? (
                <hr className="my-4 border-line" />
              ) : (
                <div className="flex justify-between gap-16 py-8">
                  <HtmlView html={label} />
                  {value && <HtmlView html={value} className="shrink-0 text-right" />}
                </div>
              )}
            </li>
          ))}
        </ul>
      </div>
      <WideButton style="Secondary" label="Đã hiểu" onTap={() => close()} className="shrink-0" />
    </div>
  )
}
