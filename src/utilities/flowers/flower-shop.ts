import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { loadCategories } from '../base/catalogue/categories-api'
import type { Category } from '../base/catalogue/category'

/** A kind of gifts, with its page in the florist's shop. */
const GiftKind = record({
  code: maybe.text(),
  name: maybe.text(),
  icon: maybe.text(),
  link: maybe.text(),
})
export type GiftKind = Of<typeof GiftKind>

export const FlowerConfig = record({
  /** What codes know the flowers by. */
  codeProduct: maybe.text('cbId'),
  supplier: maybe.text(),
  banner: maybe.one(record({ appBanner: maybe.text() })),
  kinds: or(strict.rows(GiftKind, 'subCategories'), []),
})
export type FlowerConfig = Of<typeof FlowerConfig>

export const fetchFlowerConfig = async () =>
  goodsClient.get('utilities/v1/flower-online/configs', {
    as: FlowerConfig,
    headers: { Authorization: tirselUserTokenForApiDomain(await payingUser()) },
  })

/** Whose flowers are sold, as orders need to know it. */
export interface FlowerShop {
  category: Category
  supplier?: string | undefined
  codeProduct?: string | undefined
}

/** For buyers who haven't come by the shop's home. */
export async function loadFlowerShop(): Promise<Result<FlowerShop, HttpFailure | Refusal>> {
  const [categories, config] = await Promise.all([loadCategories(), fetchFlowerConfig()])
  if (!categories.ok) return categories
  const category = categories.value.find(({ id }) => id === 'flower-online')
  if (!category) return fail({ kind: 'refused', code: '', message: '', answer: undefined })
  // The florist's name is only shown: an order doesn't fail for want of it.
  const { supplier, codeProduct } = config.ok ? config.value : {}
  return ok({ category, supplier, codeProduct })
}

export const usualSupplier = 'Beloved & Beyond'
