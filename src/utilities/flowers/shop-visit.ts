/** The buyer's way through the florist's site: the native web view doesn't tell whether it can go back. */
export class ShopVisit {
  #pages: readonly string[]
  #hasArrived = false
  #isGoingBack = false

  constructor(link: string) {
    this.#pages = [link]
  }

  /** The address has changed. Until the first page has loaded, that is the link leading to it. */
  reach(address: string): void {
    const takesPlace = this.#isGoingBack || !this.#hasArrived
    this.#isGoingBack = false
    if (address === this.#pages.at(-1)) return
    this.#pages = [...(takesPlace ? this.#pages.slice(0, -1) : this.#pages), address]
  }

  /** A page has loaded. */
  arrive(address: string): void {
    this.reach(address)
    this.#hasArrived = true
  }

  /** Whether there is a page to go back to; then the web view is expected to do so. */
  goBack(): boolean {
    if (this.#pages.length < 2) return false
    this.#pages = this.#pages.slice(0, -1)
    this.#isGoingBack = true
    return true
  }
}
