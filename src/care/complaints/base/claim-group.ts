import { bool, int, list, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { price } from '../../base/price'
import { claimFields } from './claim-fields'

/** A photo that the buyer sent; one without an address is still on its way. */
export const Evidence = record(
  claimFields({ order: int('displayOrder'), name: text('documentName'), url: text('documentUrl') }),
)
export type Evidence = Of<typeof Evidence>

/** A product of an order or a claim. */
export const ClaimProduct = record(
  claimFields({
    /** The order's line; it may be missing. */
    id: text(),
    productId: text(),
    name: text('productName'),
    price: price(),
    /** As many as were bought, or are claimed. */
    quantity: int(),
    imageUrl: text('productImage'),
    /** The marketplace's own id, by which its orders know the product. */
    externalId: text('externalProductId'),
    description: text(),
    /** The time for claims on it hasn't ended. Only orders tell. */
    isClaimable: bool('isComplaint'),
  }),
)
export type ClaimProduct = Of<typeof ClaimProduct>

const ClaimType = record(claimFields({ id: int('claimTypeId'), name: text('claimTypeName') }))

/** A reason to choose, with what can be asked for because of it. */
export const ClaimReason = record(
  claimFields({
    id: int('reasonId'),
    name: text('reasonName'),
    claimTypes: list(ClaimType, 'claimType'),
    needsPhoto: bool('requiredEvidence'),
    note: text('subTitle'),
  }),
)
export type ClaimReason = Of<typeof ClaimReason>

/** A reason of a filed claim, with the products that it concerns. */
export const ClaimGroup = record(
  claimFields({
    products: list(ClaimProduct, 'productList'),
    reasonId: int('reason'),
    reason: text('reasonValue'),
    detail: text('reasonDetail'),
    evidences: list(Evidence),
  }),
)
export type ClaimGroup = Of<typeof ClaimGroup>

/** The same as the buyer files it, or adds it to a claim. */
export interface NewClaimGroup {
  /** `quantity` is what the buyer claims. */
  products: readonly Pick<ClaimProduct, 'id' | 'productId' | 'quantity'>[]
  /** 0 while none is chosen. */
  reasonId: number
  detail: string
  evidences: readonly Evidence[]
}

/** The claim service takes the same keys from both apps. */
export const writeClaimGroup = ({ products, reasonId, detail, evidences }: NewClaimGroup): JsonObject => ({
  ProductList: products.map(({ id, productId, quantity }) => ({
    ProductId: productId,
    Quantity: quantity,
    ...(id && { Id: id }),
  })),
  Reason: reasonId,
  ReasonDetail: detail,
  Evidences: evidences.map(writeEvidence),
})

export const writeEvidence = ({ order, name, url }: Evidence): JsonObject => ({
  displayOrder: order,
  documentName: name,
  documentUrl: url,
})
