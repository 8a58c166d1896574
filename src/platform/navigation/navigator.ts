import type { ReactNode } from 'react'
import { Cubit } from '../state/cubit'
import { Signal } from '../state/signal'
import { Route, type RouteOptions } from './route'

export type RouteTest = (route: Route) => boolean

/** The stack of pages, dialogs and sheets; the last route is on top. Each operation is one change of the stack. */
export class Navigator extends Cubit<readonly Route[]> {
  /** Routes of every kind as they come, go, and have left the screen. */
  readonly changes = new Signal<{ kind: 'pushed' | 'popped' | 'gone'; route: Route }>()
  /** Set while a view draws the stack, and tells `routeGone` when a closed route has left the screen. */
  isDrawn = false
  /** Whether the first page wants to hear of "back" may have changed. */
  readonly exitChanged = new Signal()
  #onExit: (() => void) | undefined

  constructor(first: readonly Route[] = []) {
    super(first)
  }

  /** Leaves the module from its first page, until another wing is opened: for a wing that has to tell the app something. */
  get onExit(): (() => void) | undefined {
    return this.#onExit
  }

  set onExit(exit: (() => void) | undefined) {
    this.#onExit = exit
    this.exitChanged.send()
  }

  /** Whether the module has a say in how its first page is left. The app closes it unasked otherwise. */
  get hearsExit(): boolean {
    return this.#onExit !== undefined || this.state[0]?.hearsBack === true
  }

  get top(): Route | undefined {
    return this.state.at(-1)
  }

  get canPop(): boolean {
    return this.state.length > 1
  }

  isTop(route: Route): boolean {
    return this.top === route
  }

  isOpen(route: Route): boolean {
    return this.state.includes(route)
  }

  /** Opens a route and completes with what it is closed with. */
  push<T = unknown>(content: ReactNode, options?: RouteOptions): Promise<T | undefined> {
    return this.pushRoute(new Route<T>(content, options))
  }

  pushRoute<T>(route: Route<T>): Promise<T | undefined> {
    this.change([...this.state, route as Route])
    return route.answer
  }

  /** Closes the top route. The first one stays: leaving it means leaving the module. */
  pop(result?: unknown): boolean {
    const { top } = this
    if (!top || !this.canPop) return false
    this.close(top, result)
    return true
  }

  /** Closes one route, wherever it lies. */
  close(route: Route, result?: unknown): void {
    if (!this.isOpen(route)) return
    route.settle(result)
    this.change(this.state.filter((other) => other !== route))
  }

  /** Closes what lies above the nearest route that passes; all but the first when none does. */
  popUntil(test: RouteTest, result?: unknown): void {
    const kept = this.upTo(test)
    this.state[kept.length]?.settle(result)
    this.change(kept)
  }

  /** Puts a route in another's place, on top or not. */
  replace<T = unknown>(old: Route, content: ReactNode, options?: RouteOptions): Promise<T | undefined> {
    // Whoever has left the old one meanwhile isn't called back.
    if (!this.state.includes(old)) return Promise.resolve(undefined)
    const route = new Route<T>(content, options)
    this.change(this.state.map((other) => (other === old ? (route as Route) : other)))
    return route.answer
  }

  /** Closes what lies above the nearest route that passes (everything when none does) and opens another. */
  pushAndRemoveUntil<T = unknown>(
    test: RouteTest,
    content: ReactNode,
    options?: RouteOptions,
  ): Promise<T | undefined> {
    const route = new Route<T>(content, options)
    const kept = this.state.some(test) ? this.upTo(test) : []
    this.change([...kept, route as Route])
    return route.answer
  }

  /** Leaves exactly these routes, open ones and new ones: for changes that none of the others make at once. */
  arrange(routes: readonly Route[]): void {
    this.change(routes)
  }

  /** Closes everything and shows another first route. */
  restart(content?: ReactNode, options?: RouteOptions): void {
    this.#onExit = undefined
    this.change(content === undefined ? [] : [new Route(content, { transition: 'none', ...options })])
  }

  /** System back: the top route may hold it, else it is closed. False when there was nothing to close. */
  back(): boolean {
    const { top } = this
    return top?.holdsBack() || this.pop()
  }

  /** The view's word that a closed route is no longer to be seen. */
  routeGone(route: Route): void {
    route.gone.send()
    this.changes.send({ kind: 'gone', route })
  }

  private upTo(test: RouteTest): readonly Route[] {
    const index = this.state.findLastIndex(test)
    return this.state.slice(0, Math.max(index, 0) + 1)
  }

  private change(next: readonly Route[]): void {
    const before = this.state
    const removed = before.filter((route) => !next.includes(route))
    this.emit(next)
    // A route that was replaced or removed answers nothing; one that was closed has answered already.
    for (const route of removed) {
      route.settle(undefined)
      this.changes.send({ kind: 'popped', route })
      if (!this.isDrawn) this.routeGone(route)
    }
    for (const route of next) if (!before.includes(route)) this.changes.send({ kind: 'pushed', route })
  }

  protected override same(next: readonly Route[], state: readonly Route[]): boolean {
    return next.length === state.length && next.every((route, index) => route === state[index])
  }
}

/** The module's own stack, on which every wing's pages lie. */
export const rootNavigator = new Navigator()
