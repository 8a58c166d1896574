import { isAlreadyOver18 } from '@/grocery/base/core/grocery-shared'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import type { WarningPopup } from '@/grocery/base/goods/offer-records'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { type PageRequest, ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { fetchStation } from '@/grocery/base/station/fetch-station'
import { mapResult } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { debounced } from '@/platform/time/debounce'
import { searchProduct, searchRecommendProducts } from './search-api'
import { getSearchHistory, type SearchHistory, saveSearchHistory } from './search-history'
import { SearchTracking } from './search-tracking'

export interface SearchProductState {
  /** What stands in the field. */
  readonly text: string
  /** Nothing is looked for: what the buyer looked for before stands in place of the results. */
  readonly isHistoryShown: boolean
  readonly histories: readonly SearchHistory[]
  /** Nothing was found, and the list holds other products. */
  readonly isRecommended: boolean
  /** The address of a picture above the results. */
  readonly pinHeader: string
}

/** What the buyer looks for, and what is found. */
export class SearchProductBloc extends Cubit<SearchProductState> {
  readonly listing: ProductListingBloc
  /** The first products of a search are there. */
  readonly found = new Signal()
  /** Some of the products are for grown-ups: the buyer is to say whether they are one. */
  readonly ageAsked = new Signal<WarningPopup>()
  readonly #tracking: SearchTracking
  /** The keyword, without the blanks around it. */
  #q: string
  /** Tells the answers to the present search from those that come too late. */
  #searches = 0
  /** Waits until the buyer has stopped typing. */
  #ageQuestion: WarningPopup | undefined
  readonly #typed = debounced((text: string) => this.#changeKeyword(text), 300)

  constructor({ q = '', pinHeader = '', sourcePageId = '' }: ArgumentsOf<'ogSearch'>) {
    super({ text: q, isHistoryShown: q.trim() === '', histories: [], isRecommended: false, pinHeader })
    this.#q = q.trim()
    const place = { pageId: 'og_search', sourcePageId }
    this.#tracking = new SearchTracking(place)
    this.listing = new ProductListingBloc({
      ...place,
      fetch: (request) => this.#fetch(request),
      trackImpression: (product, position) => this.#tracking.productSeen(product, position),
    })
  }

  /** Begins, and begins anew when the buyer shops from another station. */
  loadData(): void {
    void remoteConfig('search')
    if (this.state.pinHeader === '') void this.#fetchPinHeader()
    this.saveKeyword()
    this.#changeKeyword(this.#q)
    this.#tracking.trackSearch()
  }

  /** The buyer types: the search waits for a pause. */
  type(text: string): void {
    this.#change({ text })
    this.#typed.cancel()
    if (text.trim() !== this.#q) this.#typed(text)
  }

  /** The buyer has typed all of it. */
  submit(): void {
    this.#typed.flush()
    this.saveKeyword()
  }

  /** Looks for a keyword of before. */
  choose(keyword: string): void {
    this.#change({ text: keyword })
    this.#changeKeyword(keyword)
  }

  saveKeyword(): void {
    if (this.#q !== '') saveSearchHistory(this.#q)
  }

  /** Looks for the keyword. With `isRefresh`, what was found before stays until then. */
  async search({ isRefresh = false } = {}): Promise<void> {
    if (this.#q === '') return
    if (isRefresh) this.#tracking.forget()
    const search = ++this.#searches
    await this.listing.load({ isRefresh })
    if (search !== this.#searches || this.listing.state.kind !== 'FeedListingLoadSuccess') return
    this.found.send()
    if (!this.isKeyboardVisible) this.#askForAge()
  }

  get isKeyboardVisible(): boolean {
    return this.#tracking.isKeyboardVisible
  }

  keyboardOpened(): void {
    this.#tracking.keyboardOpened()
  }

  keyboardClosed(): void {
    this.#tracking.keyboardClosed()
    this.#askForAge()
  }

  override dispose(): void {
    this.#typed.cancel()
    this.listing.dispose()
    super.dispose()
  }

  #changeKeyword(text: string): void {
    this.#typed.cancel()
    this.#q = text.trim()
    this.#ageQuestion = undefined
    this.#tracking.searchBegan(this.#q)
    const isHistoryShown = this.#q === ''
    this.#change({
      isHistoryShown,
      isRecommended: false,
      ...(isHistoryShown && { histories: getSearchHistory() }),
    })
    if (!isHistoryShown) return void this.search()
    this.#searches++
    this.listing.hide()
  }

  async #fetch({ page, apiSession }: PageRequest) {
    if (page > 0 && this.state.isRecommended) return recommendedPage(page, apiSession)
    const search = this.#searches
    const answer = await searchProduct({ keyword: this.#q, page, apiSession })
    if (!answer.ok || search !== this.#searches) return answer
    const { products, algo, warningPopup } = answer.value
    this.#tracking.searchAnswered(algo)
    if (page > 0) return answer
    this.#ageQuestion = warningPopup.isShow ? warningPopup : undefined
    this.#change({ isRecommended: products.length === 0 })
    return products.length > 0 ? answer : recommendedPage(0, answer.value.apiSession)
  }

  async #fetchPinHeader(): Promise<void> {
    const answer = await fetchStation()
    if (answer.ok) this.#change({ pinHeader: answer.value.pinHeader })
  }

  /** Once for each search. */
  #askForAge(): void {
    const question = this.#ageQuestion
    this.#ageQuestion = undefined
    if (question && !isAlreadyOver18()) this.ageAsked.send(question)
  }

  #change(part: Partial<SearchProductState>): void {
    this.update((state) => ({ ...state, ...part }))
  }
}

/** The session of the search goes on in what is recommended in its place. */
async function recommendedPage(page: number, apiSession: string) {
  const answer = await searchRecommendProducts({ page, apiSession: page > 0 ? apiSession : '' })
  return mapResult(answer, (found) => ({ ...found, apiSession }))
}
