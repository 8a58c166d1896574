import type { ProductEntity } from '../goods/product-entity'

/**
 * Counts each product of a list once for each place at which it was seen. Those that a fast scroll has passed count as
 * seen, too.
 */
export class ProductTrackingImpression {
  readonly #track: (product: ProductEntity, position: number) => void
  readonly #displayed = new Set<string>()
  #last: number | undefined

  constructor(track: (product: ProductEntity, position: number) => void) {
    this.#track = track
  }

  /** `productAt` answers nothing where the list holds something else. */
  onProductVisible(position: number, productAt: (position: number) => ProductEntity | undefined): void {
    if (!this.#isNew(position, productAt(position))) return
    const first = this.#last !== undefined && position > this.#last ? this.#last + 1 : position
    for (let passed = first; passed <= position; passed++) {
      const product = productAt(passed)
      if (!product || !this.#isNew(passed, product)) continue
      this.#displayed.add(keyOf(passed, product))
      this.#track(product, passed)
    }
    this.#last = position
  }

  /** The list is a new one: everything in it can be seen again. */
  clearDisplayedProducts(): void {
    this.#displayed.clear()
    this.#last = undefined
  }

  #isNew(position: number, product: ProductEntity | undefined): boolean {
    return product !== undefined && !this.#displayed.has(keyOf(position, product))
  }
}

const keyOf = (position: number, { id }: ProductEntity) => `${position} ${id}`
