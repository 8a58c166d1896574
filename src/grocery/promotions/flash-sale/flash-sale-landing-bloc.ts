import { TabController } from '@/common/ui/frame/tab-controller'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { addFlashSaleEvent, remindedSlots } from '@/grocery/base/goods/flash-sale-reminders'
import type { MetaData } from '@/grocery/base/goods/meta-data'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'
import {
  type FlashSaleCateTab,
  type FlashSaleData,
  type FlashSaleErrorInfoEntity,
  type FlashSalePopUp,
  type FlashSaleReminder,
  type FlashSaleTabEntity,
  placeOf,
} from './flash-sale'
import { fetchCateProducts, fetchFlashSaleData } from './flash-sale-api'

/** A time slot with the products of its categories. */
export interface FlashSaleSlot {
  readonly tab: FlashSaleTabEntity
  /** One for each category. */
  readonly lists: readonly ProductListingBloc[]
  /** Which of them is shown. */
  readonly categories: TabController
}

export interface FlashSaleDataLoadSuccess {
  readonly kind: 'FlashSaleDataLoadSuccess'
  /** How often the sale was loaded. */
  readonly revision: number
  readonly data: FlashSaleData
  readonly slots: readonly FlashSaleSlot[]
  readonly tabs: TabController
}

export type FlashSaleLandingState =
  | { readonly kind: 'FlashSaleDataLoadInProgress' }
  | { readonly kind: 'FlashSaleDataLoadFail' }
  | FlashSaleDataLoadSuccess

/** The sale with its time slots, and the products of each category, which are loaded when they are first looked at. */
export class FlashSaleLandingBloc extends Cubit<FlashSaleLandingState> {
  /** The server has something to say above the page. */
  readonly errorTold = new Signal<FlashSaleErrorInfoEntity>()
  /** A slot has come to its end, so that there will be others; or the one that was shared had done so before. */
  readonly slotOver = new Signal<{ popUp: FlashSalePopUp; isExpired: boolean }>()
  /** What the buyer is told of a new reminder. */
  readonly snackBar = new Cubit<FlashSaleReminder | undefined>(undefined)
  readonly #parameters: JsonObject
  #requests = 0
  #isSharedSlotVerified = false
  #isExpired = false
  #loaded = new Set<ProductListingBloc>()
  /** How each slot can be shared, as its products tell. */
  readonly #links = new Map<string, MetaData>()
  #stopSnackBar = () => {}

  constructor(parameters: JsonObject) {
    super({ kind: 'FlashSaleDataLoadInProgress' })
    this.#parameters = parameters
  }

  /** With `isSilent`, the present sale stays until another one is there, and longer unless its time is over. */
  async load({ isSilent = false } = {}): Promise<void> {
    const request = ++this.#requests
    if (!isSilent) this.#show({ kind: 'FlashSaleDataLoadInProgress' })
    const answer = await fetchFlashSaleData(this.#parameters)
    if (request !== this.#requests || this.isDisposed) return
    if (!answer.ok) {
      if (this.#slots.length === 0 || this.#isExpired) this.#show({ kind: 'FlashSaleDataLoadFail' })
      return
    }

    const data = answer.value
    const slots = data.slots.map((tab) => this.#toSlot(tab))
    const tabs = new TabController(slots.length)
    tabs.subscribe(() => this.#showProducts())
    this.#isExpired = false
    this.#show({ kind: 'FlashSaleDataLoadSuccess', revision: request, data, slots, tabs })
    this.#showSharedSlot(data, tabs)
    this.#showProducts()
    if (placeOf(data.errorInfo) === 'popup') this.errorTold.send(data.errorInfo)
  }

  /** A slot's time has run out. */
  expire(): void {
    const { state } = this
    // Where one slot ends, the next begins: both counts come to their end together.
    if (state.kind !== 'FlashSaleDataLoadSuccess' || this.#isExpired) return
    this.#isExpired = true
    pubSub.reloadHome.send({})
    if (state.slots.length > 1) this.slotOver.send({ popUp: state.data.popUp, isExpired: true })
    else void this.load({ isSilent: true })
  }

  /** How the slot that the buyer looks at can be shared. */
  readonly getMetaData = (): MetaData | undefined => {
    const { state } = this
    const slot = state.kind === 'FlashSaleDataLoadSuccess' ? state.slots[state.tabs.index] : undefined
    return slot && this.#links.get(slot.tab.slotId)
  }

  /** Puts a slot into the phone's calendar, unless that was done before. It needs the link that its products bring. */
  async remind(slot: FlashSaleTabEntity): Promise<void> {
    const shareLink = this.#links.get(slot.slotId)?.shareLink
    if (remindedSlots.has(slot.slotId) || !shareLink) return
    if (!(await addFlashSaleEvent(slot, shareLink))) return
    remindedSlots.add(slot.slotId)
    const reminder = slot.reminders.find(({ isOn }) => isOn)
    if (!reminder?.remindMessage || this.isDisposed) return
    this.#stopSnackBar()
    this.#stopSnackBar = after(3000, () => this.hideSnackBar())
    this.snackBar.update(reminder)
  }

  hideSnackBar(): void {
    this.#stopSnackBar()
    this.snackBar.update(undefined)
  }

  override dispose(): void {
    this.#stopSnackBar()
    this.#disposeLists()
    super.dispose()
  }

  // Slots hold states of their own.
  protected override same(next: FlashSaleLandingState, state: FlashSaleLandingState): boolean {
    return next === state
  }

  #show(state: FlashSaleLandingState): void {
    this.#disposeLists()
    this.emit(state)
  }

  #disposeLists(): void {
    for (const { lists } of this.#slots) for (const list of lists) list.dispose()
    this.#loaded.clear()
  }

  get #slots(): readonly FlashSaleSlot[] {
    return this.state.kind === 'FlashSaleDataLoadSuccess' ? this.state.slots : []
  }

  #toSlot(tab: FlashSaleTabEntity): FlashSaleSlot {
    const lists = tab.tabs.map((category, place) => this.#listOf(category, tab.slotId, place === 0))
    const categories = new TabController(lists.length)
    categories.subscribe(() => this.#showProducts())
    return { tab, lists, categories }
  }

  #listOf({ name, params }: FlashSaleCateTab, slotId: string, isShared: boolean): ProductListingBloc {
    const list = new ProductListingBloc({
      pageId: readText(this.#parameters.page_id),
      sourcePageId: readText(this.#parameters.source_page_id),
      tag: 'FlashSaleProductListing',
      iconName: name,
      fetch: async (request) => {
        const answer = await fetchCateProducts(params, request)
        // Slots are shared by the link of their first products.
        if (answer.ok && isShared && request.page === 0 && !list.isDisposed)
          this.#links.set(slotId, answer.value.metaData)
        return answer
      },
    })
    return list
  }

  /** Turns to the slot that the buyer was sent, once. */
  #showSharedSlot({ popUp, slots }: FlashSaleData, tabs: TabController): void {
    const wanted = readText(this.#parameters.slot_id)
    if (wanted && !this.#isSharedSlotVerified) {
      const position = slots.findIndex(({ slotId }) => slotId === wanted)
      if (position < 0) this.slotOver.send({ popUp, isExpired: false })
      else tabs.animateTo(position)
    }
    this.#isSharedSlotVerified = true
  }

  /** Loads what the buyer looks at now, unless that was done before. */
  #showProducts(): void {
    const { state } = this
    const slot = state.kind === 'FlashSaleDataLoadSuccess' && state.slots[state.tabs.index]
    if (!slot) return
    const list = slot.lists[slot.categories.index]
    if (!list || this.#loaded.has(list)) return
    this.#loaded.add(list)
    void list.load()
  }
}
