import type { Category } from '../../base/catalogue/category'
import {
  type DeliveryAddress,
  type DeliveryConfig,
  type Gift,
  type Product,
  priceOf,
  worthOf,
} from '../delivery-records'
import type { Sort } from '../sort'

/** What the buyer is about to order. */
export interface DeliveryOrder {
  sort: Sort
  category: Category
  product: Product
  address: DeliveryAddress
  quantity: number
  gift?: Gift | undefined
  supplier: string
  /** What codes know the goods by. */
  codeProduct?: string | undefined
  /** When it will come, as a text. */
  arrival?: string | undefined
}

interface Choice {
  sort: Sort
  category: Category
  config: DeliveryConfig | undefined
  product: Product
  address: DeliveryAddress
  quantity: number
  gift?: Gift | undefined
}

/** Of gas, the service decides how many there are in an order. */
export const deliveryOrder = ({ config, ...choice }: Choice): DeliveryOrder => ({
  ...choice,
  quantity: choice.sort.hasQuantity ? choice.quantity : (config?.texts?.quantity ?? 1),
  supplier: config?.texts?.supplier ?? '',
  arrival: config?.texts?.arrival,
  codeProduct: config?.codeProduct,
})

/** Gas is paid by the order, whatever it brings. */
const paidPieces = ({ sort, quantity }: DeliveryOrder) => (sort.hasQuantity ? quantity : 1)

export const listPriceOf = (order: DeliveryOrder): number => priceOf(order.product) * paidPieces(order)

/** Where there are offers to choose from, the product costs less only with one that lowers its price. */
export function discountOf(order: DeliveryOrder): number {
  const { product, gift } = order
  const isLower = !product.hasGifts || worthOf(gift) > 0
  return isLower ? product.discount * paidPieces(order) : 0
}

export const deliveryTotal = (order: DeliveryOrder): number => listPriceOf(order) - discountOf(order)
