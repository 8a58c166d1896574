import { reasonOf } from '@/grocery/base/core/grocery-client'
import { lostOrders } from '@/grocery/base/orders/lost-orders'
import { fetchOrderListTab, type OrderListTabData } from '@/grocery/base/orders/order-list-tabs'
import { type Repurchase, repurchase } from '@/grocery/base/orders/repurchase'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { Signal } from '@/platform/state/signal'
import { pause } from '@/platform/time/timer'
import { fetchOrderList } from './fetch-order-list'
import type { EmptyOrder, ListOrder, OrderListData } from './order-list'

type OrderListEvent =
  | { kind: 'EventFetchListTab' }
  | { kind: 'EventFetchListOrder'; tab: string; orderNumber?: string }
  | { kind: 'EventRepurchase'; orderNumber: string }

/** What is known of one tab. */
export interface DataMapTab {
  listItem: readonly ListOrder[]
  total: number
  isGroup: boolean
  isProblem: boolean
  emptyOrder?: EmptyOrder
  /** Where the next page begins: -1 before the first one has come, 0 after the last. */
  skip: number
  startAt: number
  isLoadingMore: boolean
  /** The next page couldn't be loaded. */
  hasNextFailed: boolean
  /** It is to start from the beginning, and shows the orders of before until then. */
  isOld: boolean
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
  tabs?: readonly OrderListTabData[]
  /** By the tab's value. */
  dataMapTab: ReadonlyMap<string, DataMapTab>
  /** A picture by which the buyer is known at the station. */
  qrCode: string
}

/** The buyer's orders, tab by tab. Requests go out one after the other. */
export class OrderListBloc extends Bloc<OrderListEvent, OrderListState> {
  protected override readonly queued = true
  /** What an order takes to be bought again. */
  readonly repurchased = new Signal<{ orderNumber: string; answer: Repurchase }>()

  constructor() {
    super({ isLoading: true, error: undefined, dataMapTab: new Map(), qrCode: '' })
  }

  /** Loads a tab that hasn't been loaded yet. */
  open(tab: string, orderNumber = ''): Promise<void> {
    const list = this.state.dataMapTab.get(tab)
    if (!list || !isToBegin(list)) return Promise.resolve()
    return this.add({ kind: 'EventFetchListOrder', tab, orderNumber })
  }

  /** Loads a tab anew, from the beginning. A failure leaves the orders that stand there. */
  refresh(tab: string): Promise<void> {
    const round = this.#nextRound++
    this.#change(tab, (list) => {
      if (list.listItem.length === 0) return { ...list, ...blank, round }
      // The page that is on its way won't be shown.
      const hasNextFailed = list.hasNextFailed || list.isLoadingMore
      return { ...list, isLoadingMore: false, hasNextFailed, isOld: true, round }
    })
    return this.open(tab)
  }

  /** The same a second later, when a rating has reached the orders. */
  async refreshSoon(tab: string): Promise<void> {
    this.#set({ isLoading: true })
    await pause(1000)
    await this.refresh(tab)
  }

  /** Loads a tab's next page, unless it has none or is on its way. */
  async loadMore(tab: string): Promise<void> {
    const list = this.state.dataMapTab.get(tab)
    if (!list || list.skip <= 0 || list.isLoadingMore || list.isOld) return
    this.#change(tab, (present) => ({ ...present, isLoadingMore: true, hasNextFailed: false }))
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
      if (!list) return
      const isFirst = isToBegin(list)
      // Another request has brought it meanwhile.
      if (!isFirst && !list.isLoadingMore) return
      if (isFirst) this.#set({ isLoading: true })
      const { isProblem, round } = list
      const { skip, startAt } = isFirst ? { skip: 0, startAt: 0 } : list
      const answer = await fetchOrderList({ tab, skip, startAt, isProblem, orderNumber })
      if (isFirst) this.#set({ isLoading: false })
      if (this.state.dataMapTab.get(tab)?.round !== round) return
      if (answer.ok) {
        this.#set({ error: undefined, qrCode: answer.value.qrCode })
        void lostOrders.show(answer.value.listOrder.map((order) => order.orderNumber))
        return this.#change(tab, (present) =>
          withPage(isFirst ? { ...present, ...blank } : present, answer.value),
        )
      }
      if (list.listItem.length > 0) {
        if (isFirst) showSnackBar({ type: 'error', message: 'Có lỗi xảy ra. Vui lòng thử lại.' })
        const hasNextFailed = !isFirst || list.hasNextFailed
        return this.#change(tab, () => ({ ...list, isLoadingMore: false, isOld: false, hasNextFailed }))
      }
      const error = answer.failure.kind === 'refused' ? answer.failure.message : 'Server Failure'
      this.#change(tab, (present) => ({ ...present, ...blank, isProblem: false, skip: 0, error }))
    },

    EventRepurchase: async ({ orderNumber }) => {
      this.#set({ isLoading: true })
      const answer = await repurchase(orderNumber)
      this.#set({ isLoading: false })
      if (answer.ok) return this.repurchased.send({ orderNumber, answer: answer.value })
      const message = reasonOf(answer.failure) || 'Có lỗi xảy ra. Vui lòng thử lại.'
      showSnackBar({ type: 'error', message })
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
  hasNextFailed: false,
  isOld: false,
  error: undefined,
}

const isToBegin = ({ skip, isOld }: DataMapTab): boolean => skip === -1 || isOld

function withPage(list: DataMapTab, page: OrderListData): DataMapTab {
  // A page that leads back to itself would come again and again.
  if (page.skip === list.skip) return { ...list, isLoadingMore: false, skip: 0 }
  const { skip, total, startAt, isGroup, isProblem, emptyOrders: emptyOrder } = page
  const listItem = [...list.listItem, ...page.listOrder]
  return { ...list, listItem, skip, total, startAt, isGroup, isProblem, emptyOrder, isLoadingMore: false }
}
