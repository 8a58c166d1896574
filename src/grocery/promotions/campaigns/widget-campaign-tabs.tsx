/*
 * Draws a campaign's tabs as a row of chips, with each tab's `params` as the chip's id, and hands
 * the index of a chosen one back to the caller.
 */
import type { CampaignTabEntity } from '@/grocery/product/campaign-entity'
import { ChipTabs } from '@/grocery/shared/kit/chip-tabs'

interface WidgetCampaignTabsProps {
  /**
   * With no tab selected, the chips get -1.
   */
  tabs: readonly CampaignTabEntity[]
  onSelected: (index: number) => void
}

/** The parts of a campaign. */
export const WidgetCampaignTabs = ({ tabs, onSelected }: WidgetCampaignTabsProps) => (
  <ChipTabs
    label="Nhóm sản phẩm"
    tabs={tabs.map(({ name, params }) => ({ id: params, name }))}
    selectedIndex={tabs.findIndex(({ isSelected }) => isSelected)}
    onSelected={onSelected}
    className="border-b border-line px-16 py-8"
    chipClassName="h-32 rounded-8 aria-selected:border-[#a61a19] aria-selected:text-[#a61a19]"
  />
)
