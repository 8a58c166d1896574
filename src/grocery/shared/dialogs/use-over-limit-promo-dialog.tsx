import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { showOGDialog } from './show-og-dialog'

/** Says on a page that a promotion holds for fewer units. Silent while something lies above the page. */
export function useOverLimitPromoDialog(): (message: string) => void {
  const navigator = useNavigator()
  const route = useRoute()
  return (message) => {
    if (navigator.isTop(route))
      void showOGDialog(<OverLimitPromoDialogWidget message={message} />, { navigator })
  }
}

function OverLimitPromoDialogWidget({ message }: { message: string }) {
  const close = useClose()
  return (
    <div className="p-16">
      <HtmlView html={message} className="text-body" />
      <ZvdsBtnWide label="Đã hiểu" onTap={() => close()} className="mt-24" />
    </div>
  )
}
