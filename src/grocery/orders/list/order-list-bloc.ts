import { fetchOrderListTab, type OrderListTabDataEntity } from '@/grocery/base/orders/order-list-tabs'
import { type RepurchaseEntity, repurchase } from '@/grocery/base/orders/repurchase'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'
import { fetchOrderList } from './fetch-order-list'
import type { EmptyOrderEntity, ListOrderEntity, OrderListDataEntity } from './order-list-entity'

type OrderListEvent =
  | { kind: 'EventFetchListTab' }
  | { kind: 'EventFetchListOrder'; tab: string; orderNumber?: string }
  | { kind: 'EventRepurchase'; orderNumber: string }

/** What is known of one tab. */
export interface DataMapTab {
  listItem: readonly ListOrderEntity[]
  total: number
  isGroup: boolean
  isProblem: boolean
  emptyOrder?: EmptyOrderEntity
  /** Where the next page begins: -1 before the first one has come, 0 after the last. */
  skip: number
  startAt: number
  isLoadingMore: boolean
  /** Why there are no orders. */
  error: string | undefined
  /** Changes when the tab starts from the beginning: answers to earlier requests no longer count. */
  round: number
}

export interface OrderListState {
  /** The buyer waits for something. */
  isLoading: boolean
  /** Stands in place of everything else. */
  error: string | undefined
  /** Undefined until they have come. */
  tabs?: readonly OrderListTabDataEntity[]
  /** By the tab's value. */
  dataMapTab: ReadonlyMap<string, DataMapTab>
  /** A picture by which the buyer is known at the station. */
  qrCode: string
}

/** The buyer's orders, tab by tab. Requests go out one after the other. */
export class OrderListBloc extends Bloc<OrderListEvent, OrderListState> {
  protected override readonly queued = true
  /** What an order takes to be bought again. */
  readonly repurchased = new Signal<{ orderNumber: string; answer: RepurchaseEntity }>()

  constructor() {
    super({ isLoading: true, error: undefined, dataMapTab: new Map(), qrCode: '' })
  }

  /** Loads a tab that hasn't been loaded yet. */
  open(tab: string, orderNumber = ''): Promise<void> {
    if (this.state.dataMapTab.get(tab)?.skip !== -1) return Promise.resolve()
    return this.add({ kind: 'EventFetchListOrder', tab, orderNumber })
  }

  /** Loads a tab anew, from the beginning. */
  refresh(tab: string): Promise<void> {
    this.#change(tab, (list) => ({ ...list, ...blank, round: this.#nextRound++ }))
    return this.open(tab)
  }

  /** The same a second later, when a rating has reached the orders. */
  async refreshSoon(tab: string): Promise<void> {
    this.#set({ isLoading: true })
    await new Promise<void>((resolve) => void after(1000, resolve))
    await this.refresh(tab)
  }

  /** Loads a tab's next page, unless it has none or is on its way. */
  async loadMore(tab: string): Promise<void> {
    const list = this.state.dataMapTab.get(tab)
    if (!list || list.skip <= 0 || list.isLoadingMore) return
    this.#change(tab, (present) => ({ ...present, isLoadingMore: true }))
    await this.add({ kind: 'EventFetchListOrder', tab })
  }

  protected readonly on: Handlers<OrderListEvent> = {
    EventFetchListTab: async () => {
      this.#set({ isLoading: true })
      const answer = await fetchOrderListTab()
      if (!answer.ok) return this.#set({ isLoading: false, error: answer.failure })
      const tabs = answer.value
      const round = this.#nextRound++
      const dataMapTab = new Map(
        tabs.map(({ value, total }) => [value, { ...blank, total, isProblem: false, round }]),
      )
      this.#set({ isLoading: false, error: undefined, tabs, dataMapTab })
    },

    EventFetchListOrder: async ({ tab, orderNumber }) => {
      const list = this.state.dataMapTab.get(tab)
      const isFirst = list?.skip === -1
      // Another request has brought it meanwhile.
      if (!list || (!isFirst && !list.isLoadingMore)) return
      if (isFirst) this.#set({ isLoading: true })
      const { startAt, isProblem, round } = list
      const skip = Math.max(list.skip, 0)
      const answer = await fetchOrderList({ tab, skip, startAt, isProblem, orderNumber })
      if (isFirst) this.#set({ isLoading: false })
      if (this.state.dataMapTab.get(tab)?.round !== round) return
      if (answer.ok) {
        this.#set({ error: undefined, qrCode: answer.value.qrCode })
        return this.#change(tab, (present) => withPage(present, answer.value))
      }
      const error = answer.failure.kind === 'refused' ? answer.failure.message : 'Server Failure'
      this.#change(tab, (present) => ({ ...present, ...blank, isProblem: false, skip: 0, error }))
    },

    EventRepurchase: async ({ orderNumber }) => {
      this.#set({ isLoading: true })
      const answer = await repurchase(orderNumber)
      this.#set({ isLoading: false })
      if (answer.ok) return this.repurchased.send({ orderNumber, answer: answer.value })
      const reason = answer.failure.kind === 'refused' ? answer.failure.message : ''
      showSnackBar({ type: 'error', message: reason || 'Có lỗi xảy ra. Vui lòng thử lại.' })
    },
  }

  #nextRound = 0

  #set(change: Partial<OrderListState>): void {
    this.update((state) => ({ ...state, ...change }))
  }

  #change(tab: string, change: (list: DataMapTab) => DataMapTab): void {
    const list = this.state.dataMapTab.get(tab)
    if (list) this.#set({ dataMapTab: new Map(this.state.dataMapTab).set(tab, change(list)) })
  }
}

const blank = {
  listItem: [],
  total: 0,
  isGroup: false,
  skip: -1,
  startAt: 0,
  isLoadingMore: false,
  error: undefined,
}

function withPage(list: DataMapTab, page: OrderListDataEntity): DataMapTab {
  // A page that leads back to itself would come again and again.
  if (page.skip === list.skip) return { ...list, isLoadingMore: false, skip: 0 }
  const { skip, total, startAt, isGroup, isProblem, emptyOrders: emptyOrder } = page
  const listItem = [...list.listItem, ...page.listOrder]
  return { ...list, listItem, skip, total, startAt, isGroup, isProblem, emptyOrder, isLoadingMore: false }
}
