/*
 * Adds up prices and quantities for the cinema's pages; an item without a price adds nothing, so 2
 * at 90,000 and 1 unpriced make 180,000.
 */
import type { CinemaOrder, HeldCinemaOrder } from './cinema-order'

interface Priced {
  price?: number | undefined
  quantity: number
}

/** In đồng. */
export const priceOf = (items: readonly Priced[]): number =>
  items.reduce((sum, { price = 0, quantity }) => sum + price * quantity, 0)

/**
 * Counts pieces, not rows: quantities of 2, 0 and 1 make 3.
 */
export const countOf = (items: readonly Pick<Priced, 'quantity'>[]): number =>
  items.reduce((sum, { quantity }) => sum + quantity, 0)

/** Before the fee of the payment. */
export const cinemaTotal = ({ tickets, snacks }: Omit<HeldCinemaOrder, keyof CinemaOrder>): number =>
  priceOf(tickets) + priceOf(snacks)
