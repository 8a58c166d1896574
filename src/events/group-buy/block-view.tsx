/*
 * Turns the blocks of a group buying page into components by their type. BlockView looks a block
 * up in a table, while FootBlock searches the page's own content for the one that stands at the
 * foot. The two foot types are left out of the table, so BlockView draws nothing for them and they
 * do not appear twice.
 */
import type { ComponentType } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { GroupList } from './blocks/group-list'
import { GroupProgressHeader } from './blocks/group-progress-header'
import { MemberList } from './blocks/member-list'
import { MemberRow } from './blocks/member-row'
import { NoticeBox } from './blocks/notice-box'
import { ProductPanel } from './blocks/product-panel'
import { RuleList } from './blocks/rule-list'
import { SingleButtonBlock } from './blocks/single-button-block'
import { FootButtonRow } from './buying/foot-button-row'
import { GroupPurchaseSection } from './buying/group-purchase-section'
import { GroupStartCard } from './buying/group-start-card'
import type { GroupBuyPage } from './group-buy-page'
import type { Block, BlockData, BlockType } from './group-records'

export interface BlockProps<T extends BlockType> {
  data: BlockData<T>
  page: GroupBuyPage
}

/** Those that scroll with the page. */
const views: { readonly [T in BlockType]?: ComponentType<BlockProps<T>> } = {
  gb_product_info: ProductPanel,
  gb_button: SingleButtonBlock,
  gb_button_popup: GroupStartCard,
  gb_list_group: GroupList,
  gb_rule: RuleList,
  // The data is itself a member, and it gets the owner's mark whatever else the record says.
  gb_customer: ({ data }) => (
    <div className="mx-8 border-b border-line">
      <MemberRow member={data} isOwner />
    </div>
  ),
  gb_list_customer: MemberList,
  gb_attr_group: GroupProgressHeader,
  gb_noti: NoticeBox,
}

export function BlockView({ block: { type, data }, page }: { block: Block; page: GroupBuyPage }) {
  // TypeScript cannot tie the looked-up component to the data of the same block, hence the cast.
  // The typing of the table keeps the pairs right; a type without an entry gives undefined and
  // draws nothing.
  const View = views[type] as ComponentType<{ data: object; page: GroupBuyPage }> | undefined
  return View && <View data={data} page={page} />
}

/** The first block that belongs to the foot of a group's page. */
export function FootBlock({ page }: { page: GroupBuyPage }) {
  const { content } = useBloc(page)
  // The order of the blocks decides if both types are there. Before the content has come nothing
  // is found, and the foot stays empty.
  const block = content?.blocks.find(({ type }) => type === 'gb_buttons' || type === 'gb_button_buy')
  if (block?.type === 'gb_buttons') return <FootButtonRow data={block.data} />
  if (block?.type === 'gb_button_buy') return <GroupPurchaseSection data={block.data} page={page} />
}
