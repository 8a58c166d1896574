import { currentListingType } from '@/grocery/base/core/grocery-shared'
import type { ProductEntity } from '@/grocery/base/goods/product-entity'
import { trackSearch } from '@/grocery/base/tracking/browsing-events'
import { trackProductImpression } from '@/grocery/base/tracking/product-tracking'

/** Tells analytics what was looked for and which of the found products were seen, once the buyer has stopped typing. */
export class SearchTracking {
  readonly #place: { pageId: string; sourcePageId: string }
  #keyword = ''
  #algo = ''
  /** The search is to be told as soon as its answer says how it was made. */
  #isSearchDue = false
  #isKeyboardVisible = false
  readonly #toldKeywords = new Set<string>()
  readonly #toldProducts = new Set<string>()
  /** What is seen behind the keyboard, by its position. */
  readonly #waiting = new Map<number, ProductEntity>()

  constructor(place: { pageId: string; sourcePageId: string }) {
    this.#place = place
  }

  get isKeyboardVisible(): boolean {
    return this.#isKeyboardVisible
  }

  searchBegan(keyword: string): void {
    this.#keyword = keyword
    this.#algo = ''
    this.#isSearchDue = false
    this.#waiting.clear()
  }

  searchAnswered(algo: string): void {
    this.#algo = algo
    if (this.#isSearchDue) this.trackSearch()
  }

  trackSearch(): void {
    const searchTerm = this.#keyword
    this.#isSearchDue = searchTerm !== '' && this.#algo === ''
    if (searchTerm === '' || this.#algo === '' || this.#toldKeywords.has(searchTerm)) return
    this.#toldKeywords.add(searchTerm)
    trackSearch({ searchTerm, algo: this.#algo })
  }

  productSeen(product: ProductEntity, position: number): void {
    const key = `${position} ${this.#keyword}`
    const isTold = this.#toldProducts.has(key)
    this.#toldProducts.add(key)
    if (this.#isKeyboardVisible) this.#waiting.set(position, product)
    else if (!isTold) this.#trackProduct(product, position, 'listing')
  }

  keyboardOpened(): void {
    this.#isKeyboardVisible = true
  }

  keyboardClosed(): void {
    this.#isKeyboardVisible = false
    for (const [position, product] of this.#waiting)
      this.#trackProduct(product, position, currentListingType())
    this.#waiting.clear()
    this.trackSearch()
  }

  /** Everything counts anew. */
  forget(): void {
    this.#toldKeywords.clear()
    this.#toldProducts.clear()
    this.#waiting.clear()
  }

  #trackProduct(product: ProductEntity, position: number, listingType: 'listing' | 'grid'): void {
    trackProductImpression({ ...this.#place, product, position, listingType, searchTerm: this.#keyword })
  }
}
