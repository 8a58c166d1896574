import { maybe, object, text } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'

/** Where a block's products come from. */
export const ProductListData = record({
  url: text(),
  /** Sent as they are; "page" is the first page, "query" a search. */
  parameters: object('data'),
  type: text(),
  /** Stands there when there are none. */
  placeholder: text(),
})
export type ProductListData = Of<typeof ProductListData>

/** What asks for the first page, or one of those after it. */
export const requestFor = ({ url, parameters }: ProductListData, page = 1) => ({
  url,
  parameters,
  page: (maybe.int().read(parameters.page) ?? 1) + page - 1,
  query: readText(parameters.query) || undefined,
})

/** What analytics call the list. */
export const listIdOf = ({ url }: ProductListData): string | undefined =>
  parseAddress(url)?.searchParams.get('source_block_id') ?? undefined
