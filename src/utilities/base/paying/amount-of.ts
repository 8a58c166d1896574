import type { Checkout, Choice } from '../frame/checkout'

/** What the buyer pays in đồng: the newest price that the server has told, else the service's own. */
export const amountOf = ({ quote, newPrices }: Choice, { price }: Pick<Checkout, 'price'>): number =>
  newPrices?.totalAmount ?? quote?.totalAmount ?? price.total
