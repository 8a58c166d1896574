import { bool, int, list, maybe, one, or, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { type Field, type Of, record } from '@/platform/json/record'

/** The seconds that are left when the answer comes, as the moment of the end: a page may sleep meanwhile. */
const deadline = (key: string): Field<number | undefined> => ({
  key,
  read(value) {
    const left = maybe.int().read(value)
    return left === undefined ? undefined : Date.now() + left * 1000
  },
  write: (end) => end && Math.round((end - Date.now()) / 1000),
})

export const ProductInfo = record({
  name: text('product_name'),
  image: text('product_image'),
  price: maybe.int(),
  groupPrice: maybe.int('groupbuy_price'),
  link: text('product_link'),
  /** How many one buyer may have. */
  buyLimit: or(maybe.int('buy_limit'), 100),
})
export type ProductInfo = Of<typeof ProductInfo>

/** What is asked before a purchase, or before a link is opened. */
export const Question = record({
  title: text(),
  description: list(text()),
  button: one(record({ confirm: text(), cancel: text(), url: text(), link: text() })),
})
export type Question = Of<typeof Question>

export const Hint = record({
  title: text(),
  /** Seconds until it goes by itself; 0 leaves it, and without a time it never comes. */
  time: or(maybe.int(), -1),
})
export type Hint = Of<typeof Hint>

/** "type" tells how a button looks: "primary", "secondary" or "disable". */
const buttonFields = { text: text(), type: text() }

export const SingleButton = record({ ...buttonFields, link: text() })
export type SingleButton = Of<typeof SingleButton>

/** Chooses a quantity on the promotion's page, and begins or joins a group. */
export const GroupStart = record({
  ...buttonFields,
  question: maybe.one(Question, 'popup'),
  hint: maybe.one(Hint, 'popover'),
})
export type GroupStart = Of<typeof GroupStart>

/** The same for one group, at the foot of its page. */
export const GroupPurchase = record({
  ...buttonFields,
  url: text(),
  question: maybe.one(Question, 'popup'),
  price: or(maybe.int('product_price'), 0),
})
export type GroupPurchase = Of<typeof GroupPurchase>

export const FootButton = record({
  ...buttonFields,
  link: text(),
  sharedLink: text('link_share'),
  question: maybe.one(Question, 'popup'),
  hint: maybe.one(Hint, 'popover'),
})
export type FootButton = Of<typeof FootButton>

export const FootButtons = record({ buttons: list(FootButton) })
export type FootButtons = Of<typeof FootButtons>

export const Rules = record({
  title: text(),
  items: list(record({ icon: text(), title: text(), description: text() })),
})
export type Rules = Of<typeof Rules>

export const Notice = record({
  icon: text(),
  title: text(),
  description: text(),
  background: text('bg_color'),
})
export type Notice = Of<typeof Notice>

/** How full a group is, and how long others can join. */
const progressFields = {
  totalTime: or(maybe.int('time_total'), 0),
  endsAt: deadline('time_remain'),
  wanted: or(maybe.int('max_customer'), 0),
  joined: or(maybe.int('current_customer'), 0),
}

export const GroupProgress = record(progressFields)
export type GroupProgress = Of<typeof GroupProgress>

export const Member = record({
  name: text(),
  avatar: text(),
  summary: text('sumary'),
  isInvited: bool('is_invited'),
  button: maybe.one(record({ text: text(), link: text() })),
})
export type Member = Of<typeof Member>

export const Group = record({
  ...progressFields,
  id: text('group_id_hash'),
  name: text(),
  ownerAvatar: text('owner_avatar'),
  link: text('link_detail'),
  isInvited: bool('is_invited'),
  isOwner: bool('is_owner'),
})
export type Group = Of<typeof Group>

/** A list whose first page comes with the layout, and the others from `url`. */
const listFields = {
  url: text(),
  title: text(),
  total: or(maybe.int(), 0),
  limit: { ...int(), read: (value: unknown) => int().read(value) || 10 },
}
export const Members = record({ ...listFields, items: list(Member) })
export const Groups = record({ ...listFields, items: list(Group) })
export type Members = Of<typeof Members>
export type Groups = Of<typeof Groups>

const blockRecords = {
  gb_product_info: ProductInfo,
  gb_button: SingleButton,
  gb_button_popup: GroupStart,
  gb_list_group: Groups,
  gb_rule: Rules,
  gb_buttons: FootButtons,
  gb_button_buy: GroupPurchase,
  gb_customer: Member,
  gb_list_customer: Members,
  gb_attr_group: GroupProgress,
  gb_noti: Notice,
}

export type BlockType = keyof typeof blockRecords
export type BlockData<T extends BlockType> = Of<(typeof blockRecords)[T]>
/** `key` keeps a block's view while the page is loaded anew. */
export type Block = { [T in BlockType]: { type: T; key: string; data: BlockData<T> } }[BlockType]

/** The blocks of a layout that this version knows, and that have something to show. */
export function readBlocks(layout: readonly unknown[]): readonly Block[] {
  const counts = new Map<string, number>()
  return layout.flatMap((entry) => {
    const { type, data } = isJsonObject(entry) ? entry : {}
    if (typeof type !== 'string' || !Object.hasOwn(blockRecords, type) || !isJsonObject(data)) return []
    const count = counts.get(type) ?? 0
    counts.set(type, count + 1)
    return [{ type, key: `${type} ${count}`, data: blockRecords[type as BlockType].read(data) } as Block]
  })
}

/** The data of the first block of a type. */
export function dataOf<T extends BlockType>(
  blocks: readonly Block[] | undefined,
  type: T,
): BlockData<T> | undefined {
  return blocks?.find((block) => block.type === type)?.data as BlockData<T> | undefined
}
