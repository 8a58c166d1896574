/*
 * Builds the sheet that lists an order's rewards, and the confirm button it shares with the sheet
 * of a single campaign. The list comes from the given CheckoutRewardInfo, while ticks and
 * confirmation go through one CheckoutRewardBloc put around the sheet with Provide. The order of
 * calls matters: the button confirms first and then closes, and the selection is reset once the
 * sheet has gone.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { FDottedLine } from '@/common/ui/kit/f-dotted-line'
import { convertToTitleCase } from '@/grocery/base/core/convert-to-title-case'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import type { CheckoutRewardEntity, CheckoutRewardInfo } from '@/grocery/base/orders/reward-records'
import { SheetHeading } from '@/grocery/base/ui/sheet-heading'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { useClose } from '@/platform/navigation/use-route'
import { Provide, useProvided } from '@/platform/state/provide'
import { CheckoutRewardBloc } from './checkout-reward-bloc'
import { PromotionProductSelection } from './promotion-product-selection'
import { CampaignDescriptionExpandable, RewardBottomSheetItem } from './reward-bottom-sheet-item'

/** Shows all rewards of the order. What the buyer ticks there counts once it is confirmed. */
export async function showRewardDetail(
  rewards: CheckoutRewardBloc,
  rewardInfo: CheckoutRewardInfo,
): Promise<void> {
  const sheet = (
    <Provide blocs={[rewards]}>
      <RewardDetailBottomSheet rewardInfo={rewardInfo} />
    </Provide>
  )
  await showOGBottomSheet(sheet, { enableDrag: false, label: rewardInfo.title })
  // Reached with or without a confirmation, so the next sheet doesn't start from ticks left over
  // from this one.
  rewards.resetSelection()
}

function RewardDetailBottomSheet({ rewardInfo }: { rewardInfo: CheckoutRewardInfo }) {
  return (
    <section className="flex max-h-[95dvh] min-h-0 flex-col pt-8">
      <SheetHeading title={rewardInfo.title} showBottomBorder />
      <div className="flex min-h-0 grow flex-col gap-16 overflow-y-auto overscroll-contain bg-[#fafafa] p-16">
        <p className="text-muted">
          {convertToTitleCase(genderTitle())} có thể chọn cùng lúc sản phẩm thuộc các chương trình khác nhau.
        </p>
        {rewardInfo.rewards.map((reward, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: gifts have no id of their own
          <Reward key={place} reward={reward} />
        ))}
      </div>
      <ConfirmRewards />
    </section>
  )
}

function Reward({ reward }: { reward: CheckoutRewardEntity }) {
  const { campaignLabel: label, campaignDescription: description, campaignId, type } = reward
  // The type is compared as text. Rewards of another type have nothing to choose, and a label or a
  // description alone is enough to show their campaign text, fixed in place.
  if (type !== '3')
    return (
      <RewardBottomSheetItem reward={reward}>
        {(label || description) && (
          <CampaignDescriptionExpandable label={label} description={description} isFixed />
        )}
      </RewardBottomSheetItem>
    )
  // Type '3' lets the buyer choose among the campaign's products. The list is not asked to show
  // all, unlike in the sheet of a single campaign, and the campaign text needs both label and
  // description.
  return (
    <RewardBottomSheetItem reward={reward} isPromotionProduct>
      <Dots />
      <PromotionProductSelection campaignId={campaignId} />
      <Dots />
      {label && description && <CampaignDescriptionExpandable label={label} description={description} />}
    </RewardBottomSheetItem>
  )
}

const Dots = () => <FDottedLine width="100%" lineSpace={8} />

/** The button below the products of campaigns. */
export function ConfirmRewards() {
  // Needs a CheckoutRewardBloc provided above it, so a new sheet that uses this button must wrap
  // it in Provide.
  const rewards = useProvided(CheckoutRewardBloc)
  const close = useClose()
  const confirm = () => {
    // Has to stay before close: closing lets the waiting function go on to resetSelection.
    rewards.confirm()
    close()
  }
  return (
    <div className="shrink-0 border-t border-line bg-white px-16 py-8">
      <WideButton label="Chọn mua" onTap={confirm} />
    </div>
  )
}
