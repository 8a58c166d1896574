import { int, list, maybe, or, text } from '@/platform/json/fields'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'
import { SortOption } from './shop-info'

/** Where a block's content is asked for. */
const source = { title: text(), url: text(), query: text() }

/** Where a banner or an entry of the menu leads. */
const target = {
  link: text(),
  /** 3 for another tab of the shop. */
  linkType: int('link_type'),
  linkId: text('link_id'),
  /** The address with the products of a collection, whose name it tells as "collection_name". */
  mobileLink: text('link_mobile'),
}
export const LinkTarget = record(target)
export type LinkTarget = Of<typeof LinkTarget>

const collection = record({
  ...source,
  id: text('collection_id'),
  name: text('collection_name'),
  listingLink: text('listing_link'),
  /** "horizontal_product_slide" is one row; all others are a grid. */
  look: or(maybe.text('product_item_type'), 'horizontal_product_slide'),
})

/** What stands in a shop's tabs, by the server's own names. */
const contents = {
  product_collection: collection,
  top_products: collection,
  single_banner: record({ ...target, title: text(), image: text() }),
  slide_banner: record({ title: text(), items: list(record({ ...target, image: text() })) }),
  today_sale: record({ ...source, listingLink: text('listing_link') }),
  discount_code: record(source),
  video: record({ link: text() }),
  zor_live: record(source),
  /** The products at the end of a tab. */
  product_list: record({
    ...source,
    look: text('product_item_type'),
    listingLink: text('listing_link'),
    sorts: list(SortOption, 'sort'),
    filters: list(record({ text: text(), query: text() }), 'filter'),
  }),
  // Each of these fills a tab of its own.
  today_sale_list: record(source),
  zor_live_list: record(source),
  collection_list: record({
    ...source,
    id: text('collection_id'),
    name: text('collection_name'),
    link: text('collection_link'),
    look: text('product_item_type'),
    sorts: list(SortOption, 'sort'),
  }),
} satisfies Record<string, Codec<object>>

export type ShopBlockType = keyof typeof contents

/** A block of one type, with its content. Type and order together tell it apart from the tab's others. */
export type ShopBlockOf<T extends ShopBlockType> = T extends ShopBlockType
  ? { readonly type: T; readonly order: number } & Of<(typeof contents)[T]>
  : never

export type ShopBlock = ShopBlockOf<ShopBlockType>

/** The blocks of a tab that are shown. Those of other types belong to newer versions of the app. */
export const ShopBlocks: Codec<readonly ShopBlock[]> = {
  read: (value) => (Array.isArray(value) ? value.filter(isJsonObject).flatMap(readBlock) : []),
  write: (blocks) => blocks,
}

/** The first block of a type in a tab. */
export const findBlock = <T extends ShopBlockType>(
  blocks: readonly ShopBlock[] = [],
  wanted: T,
): ShopBlockOf<T> | undefined => blocks.find((block): block is ShopBlockOf<T> => block.type === wanted)

/** What the device keeps of a block, to sketch it while the page loads the next time. */
export const sketchOf = (block: ShopBlock): string =>
  block.type === 'product_collection' || block.type === 'top_products'
    ? `${block.type}_${block.look}`
    : block.type

function readBlock(block: JsonObject): readonly ShopBlock[] {
  const type = readText(block.type)
  if (!Object.hasOwn(contents, type) || !isShown(block)) return []
  const content = contents[type as ShopBlockType].read({
    ...block,
    ...(isJsonObject(block.data) && block.data),
  })
  return [{ ...content, type, order: int().read(block.order) } as ShopBlock]
}

/** The list of products is always shown, and live streams are switched off under another name. */
function isShown(block: JsonObject): boolean {
  if (block.type === 'product_list') return true
  return maybe.bool().read(block.type === 'zor_live' ? block.isActive : block.is_active) ?? true
}
