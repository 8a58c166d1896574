/*
 * Opens a bottom sheet with the products of one campaign and waits until it is gone. The sheet
 * gets the caller's bloc through Provide, because ConfirmRewards looks it up there instead of
 * taking it as a prop.
 */
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { Provide } from '@/platform/state/provide'
import type { CheckoutRewardBloc } from './checkout-reward-bloc'
import { PromotionProductSelection } from './promotion-product-selection'
import { ConfirmRewards } from './show-reward-detail'

/** Lets the buyer take another product of a campaign, or none. */
export async function showPromotionProductSelection(
  rewards: CheckoutRewardBloc,
  campaignId: number,
): Promise<void> {
  const title = 'Sản phẩm ưu đãi'
  const sheet = (
    <Provide blocs={[rewards]}>
      <section className="flex max-h-[95dvh] min-h-0 flex-col pt-8">
        <SheetHeading title={title} showBottomBorder />
        <div className="min-h-0 grow overflow-y-auto overscroll-contain p-16">
          <PromotionProductSelection campaignId={campaignId} isShowAll />
        </div>
        <ConfirmRewards />
      </section>
    </Provide>
  )
  await showOGBottomSheet(sheet, { enableDrag: false, label: title })
  // Runs however the sheet was left, also after ConfirmRewards, so confirm has to come first.
  rewards.resetSelection()
}
