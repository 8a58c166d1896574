import { formFields } from '@/common/services/shell-client'
import { session } from '@/common/session/session'
import { channel, inPassing } from '@/platform/host/host'
import { list, maybe, text } from '@/platform/json/fields'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { isEmptyObject, parseWhole, readText } from '@/platform/json/readers'
import { record } from '@/platform/json/record'
import { fail, mapResult, ok } from '@/platform/result/result'
import { createEventClient, dataWhen, deviceHeader, deviceId, serviceAddress } from '../services/event-client'
import { keepAnswer } from '../services/kept-answers'
import { EventProduct } from './event-product'
import { SaleCategory, SaleInfo, SaleSession } from './sale-records'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Which form of the flash sale this buyer is shown, while two are being tried. */
    '/native actionGetABTestFlashSale'(): unknown
    '/native actionGetAdvertisingId'(): string | null
  }
}

/** The flash sale changes its slots every few hours, the daily sale every day. */
export type Sale = 'flash' | 'daily'

/** What the head of a sale's page shows. */
export const fetchSaleInfo = (sale: Sale) =>
  infoClient.post('event/info/detail', formFields({ key: keys[sale] }), { as: SaleInfo, timeout: 30_000 })

export async function fetchSaleSession(sale: Sale, { url = '' }: { url?: string } = {}) {
  const path = sale === 'flash' ? 'flash-deal/buyer/ajax-deal/' : 'flash-deal/daily-sale/ajax-deal'
  const body = sale === 'flash' ? { platform: 'android', a_b: await isInTrial() } : null
  const place = url.trim() ? { base: serviceAddress(url) } : {}
  return saleClient.post(url.trim() ? '' : path, body, { ...place, as: SaleSession, timeout: 30_000 })
}

export const fetchSaleCategories = (sale: Sale) =>
  saleClient.get('flash-deal/category-group', {
    ...(sale === 'daily' && { query: { special_status: 4 } }),
    as: list(SaleCategory),
    timeout: 30_000,
  })

/** A page of a sale's products; `requestId` tells analytics which recommendation they came with. */
export async function fetchSaleProducts(sale: Sale, parameters: JsonObject) {
  const advertisingId = sale === 'flash' ? await askForAdvertisingId() : ''
  const body = { ...parameters, ...(advertisingId && { recommend_id: advertisingId }) }
  return productClient.post(paths[sale], body, { as: SaleProducts })
}

interface DealsRequest {
  /** Where a page's layout says that they are. */
  url?: string
  parameters?: JsonObject
  /** Asks although the answer is known. */
  isNew?: boolean
}

/** The deals of a flash sale's present slot, for a strip on an event page, and when that slot ends. */
export function fetchFlashDeals({ url = '', parameters = {}, isNew = false }: DealsRequest) {
  return keepAnswer(
    ['flash deals', url, parameters],
    async () => {
      const answer = await post('flash', url, parameters)
      return mapResult(answer, ({ products, waitTime }) => ({
        products,
        // What is kept would go on telling the same number of seconds.
        endsAt: waitTime === undefined ? undefined : Date.now() + waitTime * 1000,
      }))
    },
    { isNew },
  )
}

/** The first deals of the day, for a strip on an event page. */
export function fetchDailyDeals({ url = '', parameters = {}, isNew = false }: DealsRequest) {
  const { fromitem, slotid, ...others } = dealParameters(parameters)
  const body = { ...others, ...(fromitem !== undefined && { flash_deal_ids: fromitem }), page: 1 }
  return keepAnswer(['daily deals', url, body], () => post('daily', url, body), { isNew })
}

interface SlotDealsRequest extends DealsRequest {
  slot: number | undefined
  page: number
}

/** A page of the deals of one of a flash sale's slots. */
export function fetchSlotDeals({ url = '', parameters = {}, isNew = false, slot, page }: SlotDealsRequest) {
  const body = dealParameters({ slot, ...parameters, page })
  return keepAnswer(['slot deals', url, body], () => post('flash', url, body), { isNew })
}

/** Counts the buyer among those who want to be reminded of a deal. */
export const remindOfDeal = async (id: string) =>
  saleClient.get('flash-deal/reminder', { query: { id }, headers: await deviceOfBuyer() })

export const countDealClick = (id: string) =>
  saleClient.post('flash-deal/impression', { id, action: 'click' })

/** What a layout wants sent along, as the service reads it. The layout's own object stays as it is. */
export function dealParameters({ shoptype, special_status, ...given }: JsonObject): JsonObject {
  const category = parseWhole(readText(given.category_group_id))
  const all = { ...given, shopType: shoptype ?? given.shopType, limit: given.limit ?? 12 }
  // Category 0 is all of them.
  const values = Object.entries({ ...all, category_group_id: category || undefined })
  return Object.fromEntries(values.filter(([, value]) => (value ?? null) !== null))
}

const post = (sale: Sale, url: string, body: JsonObject) =>
  url.trim()
    ? productClient.post('', body, { base: serviceAddress(url), as: SaleProducts })
    : productClient.post(paths[sale], body, { as: SaleProducts })

const keys = { flash: 'flash-sale', daily: 'deal-soc-moi-ngay' }
const paths = { flash: 'flash-deal/buyer/ajax-product/', daily: 'flash-deal/daily-sale/' }

const SaleProducts = record({
  products: list(EventProduct),
  /** Seconds until the slot ends. */
  waitTime: maybe.int('wait_time'),
  requestId: text('request_id'),
})

const saleClient = createEventClient({ open: dataWhen('status', 1) })

/** These answers count when they have data, unless they say that they failed. */
const productClient = createEventClient({
  open(answer) {
    const { status, message, data } = isJsonObject(answer) ? answer : {}
    const code = readText(status)
    if ((isJsonObject(data) || isEmptyObject(data)) && code !== '0') return ok(data)
    return fail({ kind: 'refused' as const, code, message: readText(message), answer })
  },
})

const infoClient = createEventClient({
  open(answer) {
    const { message, data } = isJsonObject(answer) ? answer : {}
    if (isJsonObject(data) && isJsonObject(data.event_info)) return ok(data.event_info)
    return fail({ kind: 'refused' as const, code: '', message: readText(message), answer })
  },
})

/** Everybody is, of whom the app says nothing else. */
async function isInTrial(): Promise<boolean> {
  const answer = await native.call('actionGetABTestFlashSale', undefined, inPassing)
  return !['false', '0'].includes(readText(answer.ok ? answer.value : undefined).toLowerCase())
}

async function askForAdvertisingId(): Promise<string> {
  const answer = await native.call('actionGetAdvertisingId', undefined, inPassing)
  return readText(answer.ok ? answer.value : undefined)
}

/** Reminders go to the buyer, not only to the device. */
async function deviceOfBuyer() {
  const id = await deviceId()
  return id ? deviceHeader({ device_id: id, customer_id: session.user.state?.userId ?? '' }) : {}
}

const native = channel('/native')
