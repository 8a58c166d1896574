/*
 * Shows an HTML message with one button, in the stack of the navigator that the caller passes.
 * Dismissal is left at its default, so a tap beside it or the system's back ends it as well as the
 * button does.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import type { Navigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import { showOGDialog } from './show-og-dialog'

/** Says that a promotion holds for fewer units. */
export const showOverLimitPromoDialog = (message: string, navigator: Navigator): Promise<unknown> =>
  showOGDialog(<OverLimitPromoDialog message={message} />, { navigator })

function OverLimitPromoDialog({ message }: { message: string }) {
  const close = useClose()
  return (
    <div className="p-16">
      <HtmlView html={message} className="text-body" />
      <WideButton label="Đã hiểu" onTap={() => close()} className="mt-24" />
    </div>
  )
}
