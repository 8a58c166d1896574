/*
 * Fetches the configuration of the pack list, the packs on sale, the packs bought and the detail
 * of one pack. Each request goes through get, which adds the shared base address and parameters
 * and names the codec for the answer. Results come back as values to be checked with ok, and only
 * the sections on sale are changed on the way.
 */
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { nested, rows } from '@/grocery/base/goods/product-fields'
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { int, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import { ok, type Result } from '@/platform/result/result'
import { EconomyPackDetail } from './economy-pack-detail'
import { EconomyPackEntity } from './economy-pack-entity'

/** The tabs of the list: first what is sold, then what the buyer has bought. */
export const EconomyPackConfig = record({
  tabs: rows(nested(record({ title: text(), name: text(), totalPackages: int('total_packages') }))),
  /** Explains the packs. */
  deepLink: text('deep_link'),
  initialTab: text('initial_tab'),
})
export type EconomyPackConfig = Of<typeof EconomyPackConfig>

/** Stands in a list without packs. */
export const EmptyEconomyPacks = record({
  image: text(),
  title: text(),
  description: text(),
  buttonText: text('button_text'),
})
export type EmptyEconomyPacks = Of<typeof EmptyEconomyPacks>

export const EconomySection = record({
  id: text(),
  name: text(),
  description: text(),
  packages: rows(nested(EconomyPackEntity)),
})
export type EconomySection = Of<typeof EconomySection>

/**
 * Shared by both lists, so the empty view is described in the same way on sale and bought.
 */
const emptySavingPackages = nested(EmptyEconomyPacks, 'empty_saving_packages')
const EconomySections = record({ list: rows(nested(EconomySection)), emptySavingPackages })
type EconomySections = Of<typeof EconomySections>
const EconomyPacks = record({ list: rows(nested(EconomyPackEntity)), emptySavingPackages })

export const fetchEconomyConfig = () => get('/saving-campaigns/config', EconomyPackConfig)

/** What is sold: sections that hold nothing are left out. */
export async function fetchEconomySections(): Promise<Result<EconomySections, HttpFailure | Refusal>> {
  const answer = await get('/saving-campaigns', EconomySections)
  // A failure is passed on as it is, for the caller to handle.
  if (!answer.ok) return answer
  const { value } = answer
  // Sections with 2, 0 and 1 packs become two sections. If all are empty, the result is still ok,
  // with an empty list and emptySavingPackages kept for the view.
  return ok({ ...value, list: value.list.filter(({ packages }) => packages.length > 0) })
}

export const fetchPurchasedEconomyPacks = () => get('/saving-campaigns/bought-package', EconomyPacks)

/**
 * An empty orderNumber turns into undefined, so no blank order number is handed on. The test of
 * the list page expects order_number=77 for a bought pack.
 */
export const fetchEconomyPackDetail = (packageId: string, orderNumber: string) =>
  get(`/saving-packages/${segment(packageId)}`, EconomyPackDetail, {
    order_number: orderNumber || undefined,
  })

/**
 * The given query is spread last, so it wins over a shared parameter of the same name. Being a
 * const, get exists only once the module has run to here; the functions above may use it because
 * they read it when called.
 */
const get = <T>(path: string, as: Codec<T>, query: { order_number?: string | undefined } = {}) =>
  groceryClient.get(path, {
    base: groceryAddresses.OG_URL_V2(),
    query: { ...getBaseUrlParams(), ...query },
    as,
  })
