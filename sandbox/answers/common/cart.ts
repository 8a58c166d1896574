/*
 * Answers the cart's total with a fixed text.
 */
import { HttpResponse, http } from 'msw'

export default [
  http.get('*/mob/checkout/cart/total', () => HttpResponse.json({ status: 1, data: { cart_total: '12' } })),
]
