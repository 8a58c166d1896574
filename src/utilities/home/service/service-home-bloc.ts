import type { ReactNode } from 'react'
import { reportError } from '@/platform/report/report-error'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { loadCategories } from '../../base/catalogue/categories-api'
import type { Category } from '../../base/catalogue/category'
import { homeBill } from '../../base/catalogue/home-bill'
import type { Checkout } from '../../base/frame/checkout'
import { type ServiceEntry, serviceAt } from '../../base/frame/services'

export type ServiceHomeState =
  | { id: 'loading' | 'failed' }
  /** The service draws the whole page for this link. */
  | { id: 'page'; page: ReactNode }
  | { id: 'tabs'; tabs: readonly Category[]; index: number }
  /** The server offers this buyer no such service; `isKnown` to the module it may be nevertheless. */
  | { id: 'notOffered'; isKnown: boolean }

/** Finds out what a service's link opens. */
export class ServiceHomeBloc extends Cubit<ServiceHomeState> {
  /** An order that the link wants confirmed at once. */
  readonly ordered = new Signal<Checkout>()
  readonly #path: string
  readonly #link: URL
  readonly #entry: ServiceEntry | undefined

  constructor(path: string, link: URL, entry = serviceAt(path)) {
    super({ id: 'loading' })
    this.#path = path
    this.#link = link
    this.#entry = entry
  }

  async load(): Promise<void> {
    this.update({ id: 'loading' })
    const found = this.#find().catch((error): ServiceHomeState => {
      reportError(error)
      return { id: 'failed' }
    })
    this.update(await found)
  }

  /** The buyer has signed in or linked the wallet: other services may be offered now. */
  async refresh(): Promise<void> {
    const answer = await loadCategories({ fresh: true })
    const { state } = this
    if (!answer.ok || state.id !== 'tabs') return
    const category = answer.value.find(({ id }) => id === state.tabs[state.index]?.id)
    if (category) this.update(tabsFor(category, answer.value))
  }

  async #find(): Promise<ServiceHomeState> {
    const [answer, service] = await Promise.all([loadCategories(), this.#entry?.load()])
    const services = answer.ok ? answer.value : []
    const category = categoryAt(this.#path, this.#link, services)
    const opened = await service?.default.open?.(this.#link, category)
    if (opened && 'page' in opened) return { id: 'page', page: opened.page }
    if (opened) {
      this.ordered.send(opened.checkout)
      return { id: 'loading' }
    }
    if (services.length === 0) return { id: 'failed' }
    return category ? tabsFor(category, services) : { id: 'notOffered', isKnown: this.#entry !== undefined }
  }

  protected override same(next: ServiceHomeState, state: ServiceHomeState): boolean {
    return next === state
  }
}

/** The service that a link asks for. Bills share their path: "lhd" tells which one is meant. */
export function categoryAt(path: string, link: URL, services: readonly Category[]): Category | undefined {
  if (path !== 'thanh-toan-hoa-don') {
    return services.find(({ href = '' }) => href.split(/[/?#]/).includes(path))
  }
  const kind = link.searchParams.get('lhd') ?? undefined
  return kind === 'home-bill' ? homeBill(services) : services.find(({ id }) => id === kind)
}

/** A service stands among those of its group; one that isn't to be seen there stands alone. */
export function tabsFor(category: Category, services: readonly Category[]) {
  const { id: own, rootGroupId: group } = category
  const shown = services.filter(({ rootGroupId, isDisplay }) => isDisplay && rootGroupId === group)
  const place = shown.findIndex(({ id }) => id === own)
  const hasPlace = place >= 0 || (own === 'home-bill' && shown.length > 0)
  return { id: 'tabs' as const, tabs: hasPlace ? shown : [category], index: Math.max(place, 0) }
}
