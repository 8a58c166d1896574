import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { nested } from '@/grocery/base/goods/product-fields'
import { segment } from '@/platform/http/address'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { int, list, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import { ok, type Result } from '@/platform/result/result'
import { EconomyPackDetailEntity } from './economy-pack-detail-entity'
import { EconomyPackEntity } from './economy-pack-entity'

/** The tabs of the list: first what is sold, then what the buyer has bought. */
export const EconomyPackConfigEntity = record({
  tabs: list(nested(record({ title: text(), name: text(), totalPackages: int('total_packages') }))),
  /** Explains the packs. */
  deepLink: text('deep_link'),
  initialTab: text('initial_tab'),
})
export type EconomyPackConfigEntity = Of<typeof EconomyPackConfigEntity>

/** Stands in a list without packs. */
export const EmptyEconomyPacksEntity = record({
  image: text(),
  title: text(),
  description: text(),
  buttonText: text('button_text'),
})
export type EmptyEconomyPacksEntity = Of<typeof EmptyEconomyPacksEntity>

export const EconomySectionEntity = record({
  id: text(),
  name: text(),
  description: text(),
  packages: list(nested(EconomyPackEntity)),
})
export type EconomySectionEntity = Of<typeof EconomySectionEntity>

const emptySavingPackages = nested(EmptyEconomyPacksEntity, 'empty_saving_packages')
const EconomySectionsEntity = record({ list: list(nested(EconomySectionEntity)), emptySavingPackages })
type EconomySectionsEntity = Of<typeof EconomySectionsEntity>
const EconomyPacksEntity = record({ list: list(nested(EconomyPackEntity)), emptySavingPackages })

export const fetchEconomyConfig = () => get('/saving-campaigns/config', EconomyPackConfigEntity)

/** What is sold: sections that hold nothing are left out. */
export async function fetchEconomySections(): Promise<Result<EconomySectionsEntity, HttpFailure | Refusal>> {
  const answer = await get('/saving-campaigns', EconomySectionsEntity)
  if (!answer.ok) return answer
  const { value } = answer
  return ok({ ...value, list: value.list.filter(({ packages }) => packages.length > 0) })
}

export const fetchPurchasedEconomyPacks = () => get('/saving-campaigns/bought-package', EconomyPacksEntity)

export const fetchEconomyPackDetail = (packageId: string, orderNumber: string) =>
  get(`/saving-packages/${segment(packageId)}`, EconomyPackDetailEntity, {
    order_number: orderNumber || undefined,
  })

const get = <T>(path: string, as: Codec<T>, query: { order_number?: string | undefined } = {}) =>
  groceryClient.get(path, {
    base: groceryAddresses.OG_URL_V2(),
    query: { ...getBaseUrlParams(), ...query },
    as,
  })
