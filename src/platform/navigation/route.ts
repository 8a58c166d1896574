import type { ReactNode } from 'react'
import { Signal } from '../state/signal'

export type RouteKind = 'page' | 'dialog' | 'sheet' | 'menu'

/** How a page comes and goes: as on iOS with a swipe back, as on Android, or plainly. */
export type Transition = 'slide' | 'material' | 'fade' | 'through-black' | 'up' | 'none'

export interface RouteOptions {
  kind?: RouteKind
  /** What `popUntil` and observers know the route by. */
  name?: string
  /** The address under which the page was opened; it enters the address history, records beside it don't. */
  address?: string
  transition?: Transition
  /** Milliseconds of the way in; the way out takes as long. */
  duration?: number
  /** The colour between this route and those below. */
  barrier?: string
  /** Whether a tap beside a popup closes it. */
  dismissible?: boolean
  /** Stays when another popup opens, or the app sends its route again: a forced update, a payment that goes on. */
  lasting?: boolean
  /** Lets the page below show through. */
  seeThrough?: boolean
  /** Where a popup stands: a dialog in the middle, a sheet at the bottom, a menu places itself. */
  align?: 'center' | 'bottom' | 'top' | 'fill'
  /** What a screen reader calls the popup. */
  label?: string
}

/** Whether a route hides all that lies below it. */
export const isOpaque = (route: Route) => route.kind === 'page' && !route.options.seeThrough

/** One page, dialog or sheet on the stack. */
export class Route<T = unknown> {
  readonly id = ++lastId
  readonly kind: RouteKind
  /** A wing names its first page once it has read the link. */
  name: string | undefined
  readonly address: string | undefined
  readonly options: RouteOptions
  readonly content: ReactNode
  /** Completes when the route is closed; with nothing when it was dismissed, replaced or removed. */
  readonly answer: Promise<T | undefined>
  /** Sent when the route has left the screen. */
  readonly gone = new Signal()
  readonly settle: (result: T | undefined) => void
  #backHandlers: readonly (() => boolean)[] = []

  constructor(content: ReactNode, options: RouteOptions = {}) {
    this.content = content
    this.options = options
    this.kind = options.kind ?? 'page'
    this.name = options.name
    this.address = options.address
    let settle: Route<T>['settle'] = () => {}
    this.answer = new Promise((resolve) => {
      settle = resolve
    })
    this.settle = settle
  }

  /** While it stands, `handler` hears of "back" first, and keeps the route by answering true. */
  holdBack(handler: () => boolean): () => void {
    const own = () => handler()
    this.#backHandlers = [own, ...this.#backHandlers]
    return () => {
      this.#backHandlers = this.#backHandlers.filter((other) => other !== own)
    }
  }

  /** Whether anything on the route wants to hear of "back". */
  get hearsBack(): boolean {
    return this.#backHandlers.length > 0
  }

  /** Whether something on the route kept it. */
  holdsBack(): boolean {
    return this.#backHandlers.some((handler) => handler())
  }
}

let lastId = 0
