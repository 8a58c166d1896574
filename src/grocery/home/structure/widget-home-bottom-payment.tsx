/*
 * Fits the shared payment bar to the home: a tap on its home tab goes to the caller's onTapHome,
 * and a tap on the cart has the bloc hide two kinds of prompt.
 */
import { WidgetCommonBottomPayment } from '@/grocery/shared/payment-bar/widget-common-bottom-payment'
import { useProvided } from '@/platform/state/provide'
import { HomeV2Bloc } from '../home-v2-bloc'

/** The payment bar, whose first tab leads back to the top. */
export function WidgetHomeBottomPayment({ onTapHome }: { onTapHome: () => void }) {
  const home = useProvided(HomeV2Bloc)
  return (
    <WidgetCommonBottomPayment
      pageId="og_home"
      isForceFetchVoucher
      onTapHome={onTapHome}
      onTapCart={() =>
        home.hidePrompt('ShowSuggestNotificationTooltipState', 'ShowSuggestUtilityC2CTooltipState')
      }
    />
  )
}
