import { goodsClient } from '@/common/services/goods-client'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { int, list, maybe, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { Result } from '@/platform/result/result'
import { setting } from '@/platform/settings/setting'

/** Whoever sends bills. */
export const BillProvider = record({
  providerId: text(),
  /** The kind of its bills. */
  category: text(),
  productId: text(),
  providerName: text(),
  description: text(),
  logoUrl: or(
    maybe.text(),
    setting('pictures.billProvider', 'https://static.zorvo.example/bills/provider.png'),
  ),
  /** A picture of a bill, on which the code can be found. */
  invoiceSample: text(),
  /** Label and hint of the field for the code. */
  title: text(),
  placeholder: text(),
  group: text('providerGroup'),
  /** Its branches, each of which knows the codes that begin with its prefix. */
  branches: list(record({ prefix: text(), productId: text(), providerId: text() }), 'providers'),
  coverage: maybe.one(record({ regions: list(int()), provincesCities: list(int()) }), 'locationCoverage'),
  warning: maybe.one(record({ title: text(), content: list(text()) }), 'warningMsg'),
})
export type BillProvider = Of<typeof BillProvider>

/** An area, or several providers under one name. */
export const ProviderGroup = record({
  id: maybe.int(),
  position: int(),
  /** What the providers of a group by name carry as theirs. */
  provider: maybe.text(),
  name: text(),
  description: text(),
  logoUrl: text(),
})
export type ProviderGroup = Of<typeof ProviderGroup>

export const BillKind = record({
  id: text('cateName'),
  name: text('catDescription'),
  icon: text(),
  regions: list(ProviderGroup),
  provincesCities: list(ProviderGroup),
})
export type BillKind = Of<typeof BillKind>

/** The providers of all kinds. */
export const loadProviders = remembered(() => goodsClient.get('bill/product', { as: list(BillProvider) }))

export const loadBillKinds = remembered(() => goodsClient.get('bill/utilities', { as: list(BillKind) }))

type Answer<T> = Promise<Result<readonly T[], HttpFailure | Refusal>>

/** Asks once; again only after a failure or an empty answer. */
function remembered<T>(fetch: () => Answer<T>): () => Answer<T> {
  let asked: Answer<T> | undefined
  return () => {
    asked ??= fetch().then((answer) => {
      if (!answer.ok || answer.value.length === 0) asked = undefined
      return answer
    })
    return asked
  }
}

/** Who is asked for a code, and paid: the branch that knows it, or the provider itself. */
export function branchFor(provider: BillProvider, code: string): BillProvider {
  const branch = provider.branches.find(({ prefix }) => code.toUpperCase().startsWith(prefix.toUpperCase()))
  return branch ? { ...provider, providerId: branch.providerId, productId: branch.productId } : provider
}
