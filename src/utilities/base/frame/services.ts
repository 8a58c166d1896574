import type { ComponentType, ReactNode } from 'react'
import type { Category } from '../catalogue/category'
import type { OrderDetail } from '../orders/order-detail'
import type { OrderHistoryDetail } from '../orders/order-history-detail'
import type { Metadata } from '../orders/order-metadata'
import type { Place } from './back-to'
import type { Checkout } from './checkout'

/** The default export of a service's `service.ts`: all that the frame asks before it loads anything. */
export interface ServiceEntry {
  /** Words after "tien-ich" in an address; the first is the service's home. */
  paths: readonly [string, ...string[]]
  /** What the frame shows of its categories, by their ids. */
  categories: Readonly<Record<string, CategoryFacts>>
  /** Other addresses of its own, such as the game cards' host. */
  owns?: (link: URL) => boolean
  /** Buttons in the app bar above its tab. */
  actions?: readonly ServiceAction[]
  /** Opens the buyer's tickets from the app bar; `showTickets` lists them. */
  ticketsIcon?: string
  /** The app bar above its tabs is white. */
  hasWhiteBar?: boolean
  load: () => Promise<{ default: Service }>
}

export interface CategoryFacts {
  /** The tab of the order history that shows its orders. */
  ordersTab: string
  /** Whether a banner stands above its tab. */
  hasBanner: boolean
  /** The title above its tab, in place of the server's name for it. */
  title?: string
  /** An article of the help centre, which a button above the tab opens. */
  helpArticle?: string
  /** How its group's tabs stand: they scroll if absent. */
  tabs?: 'none' | 'sharing the width'
  /** Whether a paid order has the code that it waits for. */
  hasCode?: (metadata: Metadata | undefined) => boolean
  /** What that code is called; after the category if absent. */
  codeName?: string
  /** A paid order's result holds the server's message. */
  hasMessage?: boolean
  /** An invoice can be asked for within a day, which a paid order's result says. */
  hasInvoiceHint?: boolean
  /** Its ticket tells of a refund itself, in place of the history's general page. */
  hasRefundedTicket?: boolean
}

export interface ServiceAction {
  label: string
  icon: string
  /** "tien-ich/sodo-1k?screen=reward_list" */
  place: string
  /** Whether the label stands below the button for a moment, asked each time the tab is opened. */
  isIntroduced?: () => boolean
  onOpen?: () => void
}

export interface TabProps {
  category: Category
  link: URL
  /** It is the tab on show. */
  isCurrent: boolean
}

export interface Service {
  /** Another `link` starts it over. */
  Tab: ComponentType<TabProps>
  /** What a link asks for in place of the tab: a page, or an order to confirm at once ("ttn=true"). */
  open?: (link: URL, category?: Category) => Promise<{ page: ReactNode } | { checkout: Checkout } | undefined>
  /** Lists the tickets that the buyer has, from a button above the tab. */
  showTickets?: (category: Category) => void
  /** Where confirm and result page lead back to; the service's home if absent. */
  returnTo?: Place
  // From here on the answer must do: the module may have been loaded anew while the wallet was open.
  ResultInfo?: ComponentType<{ order: OrderDetail }>
  /** Whom to ask about goods that were bought, in place of the marketplace's own number. */
  SupportInfo?: ComponentType<{ order: OrderDetail }>
  /** Heard once for each status, however often it is polled. */
  onStatus?: (order: OrderDetail) => void
  /**
   * A home that is filled in with an order, or the goods' own page, for "Mua thêm" and "Mua lại"; the empty home if
   * absent. There is no such button for false, or without an answer.
   */
  placeAgain?: false | ((order: OrderDetail) => string | undefined)
  /** That button's texts, in place of "Mua thêm" and "Mua lại". */
  againLabels?: { more: string; again: string }
  /** The ticket in place of the history's general page, for paid and refunded orders. */
  ticketOf?: (order: OrderHistoryDetail, category?: Category) => ReactNode
}

const services: readonly ServiceEntry[] = Object.values(
  import.meta.glob<ServiceEntry>('/src/utilities/*/service.ts', { eager: true, import: 'default' }),
)

/** The service behind the word after "tien-ich". */
export const serviceAt = (path: string) => services.find(({ paths }) => paths.includes(path))

export const serviceOf = (categoryId: string | undefined) =>
  services.find(({ categories }) => Object.hasOwn(categories, categoryId ?? ''))

export const factsOf = (categoryId = ''): CategoryFacts | undefined =>
  serviceOf(categoryId)?.categories[categoryId]

/** The service that claims an address elsewhere. */
export const ownerOf = (link: URL) => services.find(({ owns }) => owns?.(link))
