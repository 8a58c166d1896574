import { Topic } from '../core/topic'

/** How many units of a product the cart holds now. An `UpdatedQuantityProduct` is one, too. */
export interface ChangedQuantity {
  readonly id: string
  readonly hash: string
  readonly quantityInCart: number
  /** The page that tells of it, and which of its lists: that one shows it already. */
  readonly pageId?: string | undefined
  readonly tag?: string | undefined
}

/** The quantity of one product has changed: whoever shows the product follows. */
export const syncQuantity = new Topic<ChangedQuantity>()

/** The cart page tells what the whole cart holds; products that left it come with 0. */
export const syncCart = new Topic<readonly ChangedQuantity[]>()
