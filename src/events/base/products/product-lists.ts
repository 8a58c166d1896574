import { formFields } from '@/common/services/shell-client'
import { int, list } from '@/platform/json/fields'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { isEmptyObject, readBool, readText } from '@/platform/json/readers'
import { type Codec, record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import { fail, ok } from '@/platform/result/result'
import { buyerHeaders, createEventClient, servicePath } from '../services/event-client'
import { keepAnswer } from '../services/kept-answers'
import { EventProduct } from './event-product'
import { ProductFilter } from './product-filter'

interface ProductListRequest {
  /** Where a page's layout says that the products are. Its own parameters hold before all others. */
  url: string
  /** What the layout wants to be sent along. */
  parameters?: JsonObject
  page?: number
  query?: string | undefined
}

/** One page of the products that a block or a brand shows. */
export function fetchProducts({ url, parameters, page, query }: ProductListRequest) {
  const own = Object.fromEntries(parseAddress(url)?.searchParams ?? [])
  return fetchList(url, { ...parameters, page, query, is_app: true, ...own })
}

interface FilteredRequest extends ProductListRequest {
  /** What of the layout's categories the buyer has chosen. */
  category?: string
  filters?: readonly ProductFilter[]
  /** Each filter is a parameter of its own, instead of a part of "filter". */
  isStatic?: boolean
}

/** The same for lists with filters. */
export function fetchFilteredProducts({
  url,
  parameters,
  page,
  query,
  category,
  filters,
  isStatic = false,
}: FilteredRequest) {
  return fetchList(url, {
    ...parameters,
    is_app: true,
    cabinet_lists: category || undefined,
    page,
    query,
    ...(filters && (isStatic ? separately(filters) : { filter: together(filters) })),
  })
}

const separately = (filters: readonly ProductFilter[]) =>
  Object.fromEntries(filters.map((filter) => [filter.name, chosenIn(filter)]))

/** Values of a single letter stand for "all". */
const together = (filters: readonly ProductFilter[]) =>
  filters
    .map((filter) => ({ name: filter.name, value: chosenIn(filter) ?? '' }))
    .filter(({ value }) => value.trim().length >= 2)
    .map(({ name, value }) => `${name}=${value}`)
    .join('&')

const chosenIn = ({ options }: ProductFilter) => options.find(({ isActive }) => isActive)?.value

function fetchList(url: string, values: JsonObject) {
  const parameters = Object.fromEntries(
    Object.entries(values).filter(([, value]) => (value ?? null) !== null),
  )
  const [path = ''] = servicePath(url).split('?')
  return keepAnswer([url, parameters], () =>
    client.post(path, formFields(parameters), { as: ProductPage, headers: buyerHeaders() }),
  )
}

const ProductPage = record({
  products: list(EventProduct),
  /** How many pages there are; 0 where the service doesn't say. */
  pages: int('num_of_paging'),
})

/** An answer counts when it has a list and doesn't tell of an error. */
const client = createEventClient({
  open(answer) {
    const { error, message, data } = isJsonObject(answer) ? answer : {}
    const hasList = isEmptyObject(data) || (isJsonObject(data) && Array.isArray(data.products))
    if (hasList && !readBool(error)) return ok(data)
    return fail({ kind: 'refused' as const, code: readText(error), message: readText(message), answer })
  },
})

/** The groups of such a list, where an older layout only tells their address. */
export const fetchCategories = <T>(url: string, query: JsonObject, as: Codec<T>) =>
  keepAnswer(['categories', url, query], () => categoryClient.get(servicePath(url), { query, as }))

const categoryClient = createEventClient({
  open(answer) {
    const { data } = isJsonObject(answer) ? answer : {}
    // Like the layouts that tell them themselves, or the list alone.
    return ok(Array.isArray(data) ? { categories: data } : data)
  },
})

/** What the products of such a list can be narrowed down by. */
export const fetchFilters = (url: string) =>
  keepAnswer(['filters', url], () => filterClient.get(servicePath(url), { as: list(ProductFilter) }))

const filterClient = createEventClient({
  open(answer) {
    const { data } = isJsonObject(answer) ? answer : {}
    return ok(isJsonObject(data) ? data.filter_list : [])
  },
})
