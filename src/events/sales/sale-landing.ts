import type { JsonObject } from '@/platform/json/json-object'
import { mapResult } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { Countdown } from '@/platform/time/countdown'
import { NextSlot } from '../base/products/next-slot'
import { fetchSaleCategories, fetchSaleInfo, fetchSaleSession, type Sale } from '../base/products/sale-api'
import { type SaleCategory, SaleInfo, type SaleSession, type SaleSlot } from '../base/products/sale-records'
import { noLink, readSaleLink, type SaleLink } from './sale-link'
import { type SaleProducts, saleProducts } from './sale-products'
import { saleReminders } from './sale-reminders'
import { categoryOf, isSelling, keptOf, type SaleLayout, type SaleState, slotKey, slotOf } from './sale-state'

interface SaleStart {
  /** What all deals are asked for with besides. */
  parameters?: JsonObject
  /** Which category is shown first, when the address names none. */
  categoryPlace?: number
}

/**
 * A sale as its page shows it: its slots, the categories of each, and their deals.
 *
 * The page tells it of rests with `sleep` and `wake`. The flash sale rests with the app, the daily sale also while
 * another page covers it.
 */
export class SaleLanding extends Cubit<SaleState> {
  readonly sale: Sale
  readonly #parameters: JsonObject
  readonly #categoryPlace: number
  readonly #products = new Map<string, SaleProducts>()
  #link: SaleLink
  /** The lists that were asked for with the link's deals at their top. */
  readonly #linked = new Set<string>()
  #loads = 0
  #countdown: Countdown | undefined
  readonly #nextSlot = new NextSlot({ firstPause: 2000 })
  #isAwake = true
  #wokenAt = Number.NEGATIVE_INFINITY
  #hasEndedAsleep = false

  constructor(sale: Sale, address = '', { parameters = {}, categoryPlace = 0 }: SaleStart = {}) {
    const link = readSaleLink(address)
    super({
      status: 'loading',
      info: undefined,
      session: { waitTime: 0, currentSlot: '', slots: [] },
      loadedAt: 0,
      slot: link.slotId,
      categoryId: Number(link.categoryId) || 0,
      layout: keptOf(sale).layout(),
      hasEnded: false,
    })
    this.sale = sale
    this.#link = link
    this.#parameters = parameters
    this.#categoryPlace = categoryPlace
  }

  /** Loads the sale when nobody has done so yet. */
  open(): void {
    if (this.#loads === 0) void this.load()
  }

  /** Loads the sale in sight of the buyer: at first, and after a failure. */
  async load(): Promise<void> {
    this.update((state) => ({ ...state, status: 'loading', hasEnded: false }))
    if (!(await this.#load(false))) this.update((state) => ({ ...state, status: 'failed' }))
  }

  /** Loads the slots and the deals on show anew. What can't be had leaves everything as it was: then it answers false. */
  async refresh(): Promise<boolean> {
    if (!(await this.#load(true))) return false
    const products = this.productsOnShow
    return products ? (await products.refresh()).ok : true
  }

  /** Goes on from a slot that has ended to what sells next. */
  async openNext(): Promise<void> {
    this.#dropLink()
    this.update((state) => ({ ...state, categoryId: 0 }))
    await this.load()
  }

  chooseSlot(slot: SaleSlot): void {
    if (slotKey(slot) === this.state.slot) return
    this.#dropLink()
    this.update((state) => ({ ...state, slot: slotKey(slot) }))
  }

  chooseCategory({ id }: SaleCategory): void {
    if (id === categoryOf(this.state)?.id) return
    this.#dropLink()
    this.update((state) => ({ ...state, categoryId: id }))
  }

  /** Goes to the place in the sale that a link names. Answers false when that is on show already. */
  follow(address: string): boolean {
    const link = readSaleLink(address)
    const { slots } = this.state.session
    const slot = slots.find(({ id }) => `${id}` === link.slotId) ?? slots[0]
    const category = slot?.categories.find(({ id }) => `${id}` === link.categoryId) ?? slot?.categories[0]
    if (!slot || !category) return false

    const tab = tabKey(slot, category)
    const isShown = tab === tabOnShow(this.state)
    const products = this.productsOf(slot, category)
    const wantsDeals = link.trackId !== '' || link.fromItem !== ''
    if (wantsDeals || !isShown) this.#dropLink()
    if (wantsDeals) this.#link = link
    if (!isShown) {
      if (wantsDeals) this.#products.delete(tab)
      this.update((state) => ({ ...state, slot: slotKey(slot), categoryId: category.id }))
      return true
    }
    if (wantsDeals) {
      // The page holds this list.
      this.#products.set(tab, products)
      void products.load()
    }
    return false
  }

  chooseLayout(layout: SaleLayout): void {
    keptOf(this.sale).keepLayout(layout)
    this.update((state) => ({ ...state, layout }))
  }

  /** The deals of one category in one slot; they stay while the buyer looks at others. */
  productsOf(slot: SaleSlot, category: SaleCategory): SaleProducts {
    const tab = tabKey(slot, category)
    const known = this.#products.get(tab)
    if (known) return known
    const products = saleProducts(this.sale, () => this.#parametersOf(slot, category))
    this.#products.set(tab, products)
    return products
  }

  get productsOnShow(): SaleProducts | undefined {
    const [slot, category] = [slotOf(this.state), categoryOf(this.state)]
    return slot && category && this.productsOf(slot, category)
  }

  /** What the chosen place is shared with. */
  get link(): SaleLink {
    return {
      ...this.#link,
      slotId: `${slotOf(this.state)?.id ?? ''}`,
      categoryId: `${categoryOf(this.state)?.id ?? ''}`,
    }
  }

  sleep(): void {
    this.#isAwake = false
  }

  wake(): void {
    if (this.#isAwake) return
    this.#isAwake = true
    this.#wokenAt = Date.now()
    if (this.#hasEndedAsleep) void this.openNext()
    // Without a time at which to look again, this is the time.
    else if (this.state.status === 'loaded' && this.state.session.waitTime < 1) void this.#load(false)
  }

  override dispose(): void {
    this.#countdown?.stop()
    this.#nextSlot.stop()
    super.dispose()
  }

  async #load(isPulled: boolean): Promise<boolean> {
    const load = ++this.#loads
    // The slots needn't wait for the page's head, nor fail with it.
    void this.#loadInfo()
    const session = await fetchSession(this.sale)
    if (load !== this.#loads || this.isDisposed) return true
    if (!session.ok) return false
    this.#show(session.value, isPulled)
    return true
  }

  async #loadInfo(): Promise<void> {
    const answer = await fetchSaleInfo(this.sale)
    if (answer.ok) keptOf(this.sale).keepTitle(answer.value.title)
    this.update((state) => ({ ...state, info: answer.ok ? answer.value : (state.info ?? noInfo) }))
  }

  #show(session: SaleSession, isPulled: boolean): void {
    const { state } = this
    const loadedAt = Date.now()
    const next: SaleState = { ...state, status: 'loaded', session, loadedAt, hasEnded: false }
    const slot = slotOf(next)
    next.slot = slot ? slotKey(slot) : ''
    if (state.loadedAt === 0 && state.categoryId === 0)
      next.categoryId = slot?.categories[this.#categoryPlace]?.id ?? 0
    this.#keepProducts(next, isPulled)
    saleReminders.keepFor(this.sale, session.slots)
    this.#hasEndedAsleep = false
    this.update(next)
    this.#countdown?.stop()
    this.#countdown = undefined
    // The service is behind: these slots are over, or should have begun.
    if (session.waitTime < 1 && session.slots.length > 0) this.#nextSlot.ask(() => this.#load(false))
    else this.#nextSlot.stop()
    if (session.waitTime < 1) return
    // The service leaves out a begun second: who asks without it still gets the old slots.
    const end = loadedAt + (session.waitTime + 1) * 1000
    this.#countdown = new Countdown(end, (left) => left === 0 && this.#end())
  }

  /** Lists stay whose slot sells as before. A buyer who pulls wants new ones: then only the one on show stays. */
  #keepProducts(next: SaleState, isPulled: boolean): void {
    const sells = ({ session }: SaleState, tab: string) => {
      const slot = session.slots.find((one) =>
        one.categories.some((category) => tabKey(one, category) === tab),
      )
      return slot && `${slot.start} ${isSelling(session, slot)}`
    }
    const shown = tabOnShow(next)
    for (const tab of this.#products.keys()) {
      const isSame = sells(next, tab) !== undefined && sells(next, tab) === sells(this.state, tab)
      if (!isSame || (isPulled && tab !== shown)) this.#products.delete(tab)
    }
  }

  #end(): void {
    const { session } = this.state
    if (!this.#isAwake) this.#hasEndedAsleep = true
    // Who has just come back hasn't seen it end.
    else if (isSelling(session, session.slots[0]) && Date.now() - this.#wokenAt >= 2000)
      this.update((state) => ({ ...state, hasEnded: true }))
    else void this.openNext()
  }

  #parametersOf(wantedSlot: SaleSlot, wantedCategory: SaleCategory) {
    // The sale may have been loaded anew since the list was made.
    const slot = this.state.session.slots.find((one) => slotKey(one) === slotKey(wantedSlot)) ?? wantedSlot
    const category = slot.categories.find(({ id }) => id === wantedCategory.id) ?? wantedCategory
    // The link is for the list on show, not for one that a finger has only pulled into sight.
    const tab = tabKey(slot, category)
    const { trackId, fromItem } = tab === tabOnShow(this.state) ? this.#link : noLink
    if (trackId !== '' || fromItem !== '') this.#linked.add(tab)
    return {
      ...category.parameters,
      ...(this.sale === 'flash' ? { slot_id: slot.id } : { slot: slot.start }),
      ...(trackId !== '' && { track_id: trackId }),
      ...(fromItem !== '' && { flash_deal_ids: fromItem }),
      ...slot.parameters,
      ...this.#parameters,
    }
  }

  /** The link led to one place. Whoever goes on from there sees every list as it is, that one too. */
  #dropLink(): void {
    this.#link = noLink
    for (const tab of this.#linked) this.#products.delete(tab)
    this.#linked.clear()
  }
}

/** Of a sale that tells nothing of itself. */
const noInfo = SaleInfo.read({})

const tabKey = (slot: SaleSlot, { id }: SaleCategory) => `${slotKey(slot)}/${id}`

function tabOnShow(state: SaleState): string | undefined {
  const [slot, category] = [slotOf(state), categoryOf(state)]
  return slot && category && tabKey(slot, category)
}

/** The daily sale has the same categories in every slot, and tells them apart from its slots. */
async function fetchSession(sale: Sale) {
  if (sale === 'flash') return fetchSaleSession(sale)
  const [session, categories] = await Promise.all([fetchSaleSession(sale), fetchSaleCategories(sale)])
  if (!categories.ok) return categories
  return mapResult(session, ({ slots, ...rest }) => ({
    ...rest,
    slots: slots.map((slot) => ({ ...slot, categories: categories.value })),
  }))
}
