/*
 * Shows a campaign's tabs as chips, each identified by its `params`, and reports the position of
 * the chosen one in `tabs`. The selection comes from the tabs themselves; with none selected the
 * index is -1.
 */
import type { CampaignTab } from '@/grocery/base/goods/campaign'
import { ChipTabs } from '@/grocery/base/ui/chip-tabs'

interface CampaignTabsProps {
  tabs: readonly CampaignTab[]
  onSelected: (index: number) => void
}

/** The parts of a campaign. */
export const CampaignTabs = ({ tabs, onSelected }: CampaignTabsProps) => (
  <ChipTabs
    label="Nhóm sản phẩm"
    tabs={tabs.map(({ name, params }) => ({ id: params, name }))}
    selectedIndex={tabs.findIndex(({ isSelected }) => isSelected)}
    onSelected={onSelected}
    className="border-b border-line px-16 py-8"
    chipClassName="h-32 rounded-8 aria-selected:border-[#a61a19] aria-selected:text-[#a61a19]"
  />
)
