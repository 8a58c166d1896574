/*
 * Shows the gift and buy-together offers: buttons open the selection pages, and inline sections
 * show a reward in its different states. The sections come from one chain, in which section calls
 * reward and reward calls gift, each merging the caller's changes last. A case therefore names
 * only what differs from an ordinary enabled reward with three gifts.
 */
import type { ReactNode } from 'react'
import { MediumButton } from '@/common/ui/kit/buttons'
import { openPage } from '@/grocery/base/grocery-pages'
import { ConditionCard } from '@/grocery/base/offers/condition-card'
import { BuyAGetBError } from '@/grocery/base/offers/gifts/buy-a-get-b-error'
import { GiftReward } from '@/grocery/base/offers/gifts/promotion-campaign'
import { SectionReward } from '@/grocery/base/offers/gifts/section-reward'
import type { JsonObject } from '@/platform/json/json-object'
import { choose } from '../../choices'
import { emoji } from '../../pictures'

/**
 * Since more is spread last, it can override a default: the honey passes is_enabled: false and
 * ends up disabled, while the garlic passes nothing and stays enabled.
 */
const gift = (campaign_id: number, product_name: string, picture: string, more: JsonObject = {}) => ({
  ...{ campaign_id, product_name, image: emoji(picture), price: '12000', quantity: '1', is_enabled: true },
  ...more,
})

const condition = {
  title: 'Điều kiện',
  content: '<ul><li>Mua từ 2 sản phẩm</li><li>Một lần mỗi đơn</li></ul>',
}

/**
 * The reward's is_enabled is separate from that of its gifts. Passing false disables the reward,
 * yet the lemon in the same data remains enabled and selected.
 */
const reward = (more: JsonObject) =>
  GiftReward.read({
    title: 'Mua 2 tặng 1',
    is_enabled: true,
    enable_msg: 'Chọn quà của chị',
    condition,
    products: [
      gift(1, 'Chanh vàng túi 200g', 'lemon', { is_selected: true }),
      gift(2, 'Tỏi cô đơn túi 100g', 'garlic'),
      gift(3, 'Mật ong hoa cà phê lọ 200g', 'honey-pot', {
        is_enabled: false,
        short_condition: 'Cần mua thêm 2 sản phẩm',
        condition,
        action: { text: 'Mua thêm', deeplink: '/grelby/danh-sach-san-pham' },
      }),
    ],
    ...more,
  })

/**
 * Reads a new reward on each call, so the sections share no record and one can't affect another.
 */
const section = (more: JsonObject) => (
  <div className="-m-16">
    <SectionReward reward={reward(more)} onChosen={() => {}} onDeclined={() => {}} onCameBack={() => {}} />
  </div>
)

/**
 * openGifts is passed as a value while this map is being built, which works because function
 * declarations are hoisted. As a const arrow below the map it would throw on load.
 */
export default {
  'BuyAGetBSelection, ProductBuyTogetherSelectionPage: open on the right': (
    <div className="flex flex-wrap gap-8">
      <MediumButton label="Quà tặng" onTap={openGifts} />
      <MediumButton
        label="Quà tặng, không tải được"
        onTap={() => {
          // Has to come before openGifts, so that the failure is already arranged when the page
          // asks for its gifts.
          choose({ failing: 'reward-gift-info', failsOnce: true })
          openGifts()
        }}
      />
      <MediumButton label="Mua kèm" onTap={() => openTogether(5001)} />
      <MediumButton label="Mua kèm, đã hết" onTap={() => openTogether(1)} />
    </div>
  ),
  'SectionReward: one gift': section({}),
  'SectionReward: several gifts': section({ is_multiple_choice: true }),
  'SectionReward: declined': section({ unreceived: true }),
  'SectionReward: the cart isn’t enough': section({ is_enabled: false }),
  'BuyAGetBError: without words of the server': <BuyAGetBError errorInfo={undefined} />,
  ConditionCard: <ConditionCard condition={condition} className="border border-line p-8" />,
} satisfies Record<string, ReactNode>

/**
 * Takes a list of campaigns, unlike the buy-together page, which takes a single id. It also passes
 * dismissible: false, which openTogether leaves at the default.
 */
function openGifts(): void {
  void openPage('BuyAGetBSelection', { campaignIds: [4001] }, { dismissible: false })
}

/**
 * The buttons use 5001 for a campaign with goods and 1 for the one that has run out.
 */
function openTogether(campaignId: number): void {
  void openPage('ProductBuyTogetherSelectionPage', { campaignId })
}
