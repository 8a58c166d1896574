import type { Checkout, Choice } from '../frame/checkout'

/** What the buyer pays in đồng, never below 0: the newest price that the server has told, else the service's own. */
export const amountOf = ({ quote, newPrices }: Choice, { price }: Pick<Checkout, 'price'>): number =>
  Math.max(0, newPrices?.totalAmount ?? quote?.totalAmount ?? price.total)
