/*
 * Builds a map from titles to specimens: rows of buttons that open whole pages by link, and single
 * components drawn in place. A tapped button goes through `open`, which refreshes the session's
 * station, sets the simulated network and the failing service, and only then follows the link. The
 * choices stay in force after the tap, so a page opened here keeps its faults until the next link
 * is opened.
 */
import { useState } from 'react'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { CampaignTab } from '@/grocery/base/goods/campaign'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { showOfferWarning } from '@/grocery/promotions/campaigns/bottom-sheet-offer-warning'
import { CampaignTabs } from '@/grocery/promotions/campaigns/campaign-tabs'
import { HeadInfo } from '@/grocery/promotions/campaigns/head-info'
import { Offer } from '@/grocery/promotions/campaigns/promotional-offers-api'
import { reward, voucher } from '../../answers/grocery/campaigns'
import { choose } from '../../choices'
import { hostState } from '../../host-state'
import { SpecimenButton } from '../../specimen-button'

/** Opens a link, with these services at fault until another one is opened. */
function open(link: string, faults: Partial<Parameters<typeof choose>[0]> = {}) {
  // The station is copied from the host state before navigating, so the page behind the link
  // starts with the host's present station.
  session.grelbyStation.update(GrelbyStationInfo.read(hostState.state.grelbyStation))
  // Naming all three members before the spread clears what an earlier tap left: `{ network: 'slow'
  // }` after a failing case also resets `failing` and `failsOnce`.
  choose({ network: 'good', failing: '', failsOnce: false, ...faults })
  return goToUrl(`https://zorvo.example/grelby/${link}`)
}

/**
 * A row is a label followed by the arguments of `open`. The label doubles as the React key, so it
 * must be unique within its page, though two pages may share one.
 */
const links: Record<string, readonly (readonly [name: string, ...Parameters<typeof open>])[]> = {
  CampaignPage: [
    ['Banner và nhóm', 'campaign?tag_id=cho-som'],
    ['Nhóm thứ năm', 'campaign?tag_id=cho-som&tab=5'],
    ['Bộ sưu tập dài', 'bo-suu-tap?collection_id=top_sell'],
    ['Chưa có hàng', 'bo-suu-tap?collection_id=sap-co'],
    ['Đã kết thúc', 'campaign?tag_id=het-han'],
    ['Lỗi một lần', 'bo-suu-tap?collection_id=cheap', { failing: 'collection/list', failsOnce: true }],
    ['Đang tải', 'bo-suu-tap?collection_id=cheap', { network: 'slow' }],
  ],
  FeedPage: [
    ['Tươi ngon', 'feed?page_id=og_fresh'],
    ['Lỗi một lần', 'feed', { failing: 'product/feed', failsOnce: true }],
  ],
  PromotionalOffersPage: [
    ['Mã giảm giá', 'uu-dai?type=vc'],
    ['Quà tặng', 'uu-dai?type=rw'],
    ['Từ trang thanh toán', 'uu-dai?from=checkout'],
    ['Không có ưu đãi', 'uu-dai?type=vc', { failing: 'promotional-offers' }],
    ['Đang tải', 'uu-dai?type=vc', { network: 'slow' }],
  ],
}

/**
 * Taking the label off each row leaves the call: 'Đang tải' calls `open` with its link and `{
 * network: 'slow' }`, while a row without faults falls back to the empty default.
 */
export default {
  ...Object.fromEntries(
    Object.entries(links).map(([page, buttons]) => [
      page,
      <div key={page} className="flex flex-wrap gap-8">
        {buttons.map(([name, ...call]) => (
          <SpecimenButton key={name} onTap={() => open(...call)}>
            {name}
          </SpecimenButton>
        ))}
      </div>,
    ]),
  ),
  'CampaignTabs, opened at its fifth tab': <Tabs />,
  'HeadInfo, a voucher': <HeadInfo offer={Offer.read(voucher)} type="voucher" />,
  'HeadInfo, a reward': <HeadInfo offer={Offer.read(reward)} type="reward" />,
  BottomSheetOfferWarning: <SpecimenButton onTap={showOfferWarning}>Mua kèm</SpecimenButton>,
}

function Tabs() {
  // Places count from zero, so 4 selects the fifth name, 'Cá và hải sản'.
  const [selected, setSelected] = useState(4)
  const names = ['Tất cả', 'Rau củ', 'Trái cây', 'Thịt và trứng', 'Cá và hải sản', 'Dưới 30.000đ']
  // The tabs are made anew on every render from the selected place, so one tab at a time has
  // `isSelected`, and a tap moves it through `setSelected`.
  const tabs = names.map((name, place) =>
    CampaignTab.make({ name, params: `tab=${place}`, isSelected: place === selected }),
  )
  return <CampaignTabs tabs={tabs} onSelected={setSelected} />
}
