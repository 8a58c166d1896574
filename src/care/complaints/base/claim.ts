import { bool, int, list, maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { careApp } from '../../base/care-app'
import { price } from '../../base/price'
import { claimFields } from './claim-fields'
import { ClaimProduct } from './claim-group'

/* Products stand under one of two keys: see `productsOf`. */
const products = {
  products: list(ClaimProduct, 'productList'),
  otherProducts: list(ClaimProduct, 'listProduct'),
}

/** The order that a claim is about. */
export const ClaimOrder = record(
  claimFields({
    ...products,
    number: text('orderNumber'),
    total: price('totalAmount'),
    buyerName: text(),
    buyerPhone: text(),
    storeId: int(),
    storeName: text(),
    storeLogo: text('storeImage'),
    shopLevel: int(),
    /** 3 for the shops of brands. */
    salesType: int('salesOrderType'),
    stationName: text(),
    stationPhone: text(),
    shippingFee: price(),
    /** What of it the shop pays. */
    shopShippingFee: price('sellerShippingFee'),
    paymentType: int(),
    paymentType1: int(),
    paymentType2: int(),
  }),
)
export type ClaimOrder = Of<typeof ClaimOrder>

const JudgementEntry = record(claimFields({ title: text(), value: text() }))

/** What one side said or decided. */
export const Judgement = record(
  claimFields({
    /** 1 is the shop, 2 the buyer, 3 customer care. */
    from: int('judgementFrom'),
    buyerName: text(),
    storeName: text(),
    time: maybe.date('createtime'),
    entries: list(JudgementEntry, 'judgementInfos'),
    stationJudgement: int(),
  }),
)
export type Judgement = Of<typeof Judgement>

const ClaimResult = record(
  claimFields({
    label: text('complaintLabel'),
    value: text('complaintValue'),
    color: text('complaintValueColor'),
  }),
)

/** A claim as the lists have it. Its id is 0 when the service didn't tell it. */
export const Claim = record({
  ...claimFields({
    id: int('claimId'),
    number: text('claimNo'),
    /** See `progressOf`. */
    status: int('claimStatus'),
    statusText: text('claimStatusValue'),
    statusTime: maybe.date('claimStatusDate'),
    /** See `isIncident`. */
    type: int('claimType'),
    /** What the buyer asks for. */
    typeText: text('claimTypeValue'),
    orderNumber: text(),
    /** The order by which the products are exchanged. */
    exchangeOrder: text('orderNumberExchange'),
    total: price('totalPayment'),
    createdAt: maybe.date('createdDate'),
    createdBy: text('createdUser'),
    updatedAt: maybe.date('updatedDate'),
    storeId: int(),
    storeName: text(),
    buyerName: text(),
    buyerPhone: text(),
    /** See `isGroceryClaim`. */
    channel: int('channelClaim'),
    /** 1 is valid, 2 invalid, 3 unconfirmed. */
    stationJudgement: int(),
    /** More products may be claimed. */
    isExtendable: bool('allowSkuUpdate'),
    /** The rest of the order may be claimed anew. */
    isReopenable: bool('allowReOpen'),
    message: text('claimMessage'),
    /** Those of a marketplace order. */
    shopProducts: one(record(claimFields(products)), 'products'),
    groceryProducts: list(ClaimProduct, 'claimProducts'),
    refundStatus: text(),
    refundTime: text(),
    refundTo: text('paymentInfoMess'),
    results: list(ClaimResult, 'complaintResults'),
  }),
  /** The pickup station has to say whether it is valid. */
  isToConfirm: bool('showConfirm'),
  judgement: maybe.filled(Judgement),
  order: maybe.filled(ClaimOrder, 'orderInfo'),
  /** Who is at fault, in a word for the claim's head, and as it was decided. */
  causeBy: text(),
  causeByResult: text(),
  causes: list(text(), 'causeDetailList'),
})
export type Claim = Of<typeof Claim>

/** The products of an order, or of a marketplace claim. */
export const productsOf = ({
  products,
  otherProducts,
}: Pick<ClaimOrder, 'products' | 'otherProducts'>): readonly ClaimProduct[] =>
  products.length > 0 ? products : otherProducts

/** What went wrong without the buyer having complained. */
export const isIncident = (type: number | undefined): boolean => type === 8

export const isGroceryClaim = ({ channel, type }: Pick<Claim, 'channel' | 'type'>): boolean =>
  careApp === 'station' || channel === 10 || type === 7 || isIncident(type)
