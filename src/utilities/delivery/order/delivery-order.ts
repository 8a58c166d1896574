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
})

/** Gas is paid by the order, whatever it brings. */
const paidPieces = ({ sort, quantity }: DeliveryOrder) => (sort.hasQuantity ? quantity : 1)

export const listPriceOf = (order: DeliveryOrder): number => priceOf(order.product) * paidPieces(order)

/** What the chosen offer takes off. Products without offers to choose from may cost less by themselves. */
export function discountOf(order: DeliveryOrder): number {
  const { product, gift } = order
  return (product.hasGifts ? worthOf(gift) : product.discount) * paidPieces(order)
}

export const totalOf = (order: DeliveryOrder): number => listPriceOf(order) - discountOf(order)
