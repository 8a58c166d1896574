/*
 * Sets up the shared payment bar for the home: the home tab is left to the caller, while a tap on
 * the cart hides two of the home's prompts.
 */
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { useProvided } from '@/platform/state/provide'
import { HomeBloc } from '../home-bloc'

/** The payment bar, whose first tab leads back to the top. */
export function HomeBottomPayment({ onTapHome }: { onTapHome: () => void }) {
  const home = useProvided(HomeBloc)
  return (
    <CommonBottomPayment
      pageId="og_home"
      isForceFetchVoucher
      onTapHome={onTapHome}
      onTapCart={() =>
        home.hidePrompt('ShowSuggestNotificationTooltipState', 'ShowSuggestUtilityC2CTooltipState')
      }
    />
  )
}
