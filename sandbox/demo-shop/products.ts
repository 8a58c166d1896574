/*
 * Builds the fixed goods of the shop. The name of the picture doubles as the Sku, which the grid
 * uses as its key, so two products can't share a picture.
 */
import { emoji } from '../pictures'
import type { Product } from './demo-shop-api'

const product = (Name: string, UnitPrice: number, picture: Parameters<typeof emoji>[0]): Product => ({
  Name,
  Quantity: 1,
  Sku: picture,
  UnitPrice,
  Image: emoji(picture, { width: 300 }),
})

export const products = [
  product('Rau cải xanh, bó 500 g', 15_000, 'leafy-green'),
  product('Hộp quà sinh nhật', 259_000, 'wrapped-gift'),
  product('Đèn bàn tiết kiệm điện', 420_000, 'light-bulb'),
  product('Ví da nhỏ', 1_250_000, 'money-bag'),
]
