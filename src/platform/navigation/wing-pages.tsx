import type { ComponentType, ReactNode } from 'react'
import { actionCloseScreen } from '../host/native-methods'
import type { JsonObject } from '../json/json-object'
import { fetchView, LoadedView } from './loaded-view'
import { type Navigator, rootNavigator } from './navigator'
import type { Route, RouteOptions } from './route'

/** What pages are opened with and closed with, by their types. */
export type PageTable<P> = { [T in keyof P]: { arguments: object; result: unknown } }

/** How pages are found and shown: the default export of a feature's `pages.ts`. */
export type PageEntriesOf<P extends PageTable<P>> = { [T in keyof P]?: PageEntry<P[T]['arguments']> }

interface PageEntry<A> {
  load: () => Promise<{ default: ComponentType<A> }>
  /** Reads the parameters of a link, for pages that links lead to. */
  read?: (parameters: JsonObject) => A
  /**
   * Asks for what the page needs first, as it is opened: its file may still be to come, and nothing of it is drawn yet.
   * Answers what the page is to get besides its arguments.
   */
  prepare?: (args: A) => Partial<A>
  /** For what isn't a plain page: a sheet, a popup, another transition. */
  route?: RouteOptions
}

/** A popup that lets the page below show through. */
export const popUp: RouteOptions = { seeThrough: true, transition: 'fade', duration: 100 }

/** The entries of all features, whatever their pages take. */
interface AnyEntry {
  load: () => Promise<{ default: ComponentType<object> }>
  read?: (parameters: JsonObject) => object
  prepare?: (args: object) => object
  route?: RouteOptions
}

interface OpenOptions extends RouteOptions {
  /** The nearest stack, `useNavigator()`, for views that may stand inside a page's own one. */
  navigator?: Navigator
}

interface ReplaceOptions extends OpenOptions {
  /** The route that gives way, `useRoute()`; the top one when absent. */
  old?: Route
}

/** Pages whose arguments may all be left out are opened by their type alone. */
type Call<A, O> = Record<never, never> extends A ? [args?: A, options?: O] : [args: A, options?: O]

/** A page with what it is opened with, where neither is known before. */
export interface PageCallOf<P> {
  page: keyof P & string
  args: object
}

/**
 * The pages of one wing, which its features open by their types. Called once, in the wing's `base/pages.ts`, with what
 * `import.meta.glob` finds: the default exports of all the wing's `pages.ts`.
 */
export function wingPages<P extends PageTable<P>>(modules: Record<string, object>) {
  type PageType = keyof P & string
  type PageCall = PageCallOf<P>

  const pageEntries = new Map<PageType, AnyEntry>(
    Object.values(modules).flatMap((pages) => Object.entries(pages) as [PageType, AnyEntry][]),
  )

  /** One of the wing's pages, loaded when it is first drawn; nothing for one that this build lacks. */
  // biome-ignore lint/correctness/noComponentHookFactories: called once as the wing loads, never while drawing
  function PageView({ page, args }: PageCall) {
    const entry = pageEntries.get(page)
    return entry && <LoadedView key={page} load={entry.load} args={args} renew={() => prepared(page, args)} />
  }

  /** Asks for what a page needs first, and answers all that the page is to be opened with. */
  function prepared<T extends PageType>(page: T, args: P[T]['arguments']): P[T]['arguments'] {
    const ready = { ...args, ...pageEntries.get(page)?.prepare?.(args) }
    areReady.add(ready)
    return ready
  }
  const areReady = new WeakSet<object>()

  /** The view of a page that is opened now. What it asks for first is on its way before it is drawn. */
  const viewOf = ({ page, args }: PageCall): ReactNode => (
    <PageView page={page} args={areReady.has(args) ? args : prepared(page, args)} />
  )

  /** Loads a page's file ahead of its opening, which tells if it can't be had. */
  async function fetchPage(page: PageType): Promise<void> {
    const entry = pageEntries.get(page)
    if (entry) await fetchView(entry.load).catch(() => {})
  }

  /** Whether this build has the page. */
  const hasPage = (page: PageType): boolean => pageEntries.has(page)

  const routeOf = (page: PageType): RouteOptions => ({ name: page, ...pageEntries.get(page)?.route })

  /** What a page makes of a link's parameters. */
  const readParameters = (page: PageType, parameters: JsonObject): object =>
    pageEntries.get(page)?.read?.(parameters) ?? {}

  /**
   * Opens a page, sheet or popup, and completes with what it is closed with: nothing when the buyer turns back. One that
   * this build lacks answers nothing at once; no other page closes or gives way for it either.
   */
  function openPage<T extends PageType>(
    page: T,
    ...[args, options]: Call<P[T]['arguments'], OpenOptions>
  ): Promise<P[T]['result'] | undefined> {
    return push<P[T]['result']>({ page, args: args ?? {} }, options)
  }

  /** Puts a page in the place of another. */
  function replacePage<T extends PageType>(
    page: T,
    ...[args, options]: Call<P[T]['arguments'], ReplaceOptions>
  ): Promise<P[T]['result'] | undefined> {
    return pushReplace<P[T]['result']>({ page, args: args ?? {} }, options)
  }

  /** Closes everything and leaves this page alone. */
  function openPageAlone<T extends PageType>(
    page: T,
    ...[args, { navigator = rootNavigator, ...route } = {}]: Call<P[T]['arguments'], OpenOptions>
  ): Promise<P[T]['result'] | undefined> {
    if (!hasPage(page)) return Promise.resolve(undefined)
    const view = viewOf({ page, args: args ?? {} })
    return navigator.pushAndRemoveUntil(() => false, view, { ...routeOf(page), ...route })
  }

  function push<T>(
    call: PageCall,
    { navigator = rootNavigator, ...route }: OpenOptions = {},
  ): Promise<T | undefined> {
    if (!hasPage(call.page)) return Promise.resolve(undefined)
    return navigator.push<T>(viewOf(call), { ...routeOf(call.page), ...route })
  }

  function pushReplace<T>(call: PageCall, { old, ...options }: ReplaceOptions = {}): Promise<T | undefined> {
    if (!hasPage(call.page)) return Promise.resolve(undefined)
    const { navigator = rootNavigator, ...route } = options
    const replaced = old ?? navigator.top
    if (!replaced) return push(call, options)
    return navigator.replace<T>(replaced, viewOf(call), { ...routeOf(call.page), ...route })
  }

  /** Closes what lies above the nearest page of a type; all but the first when there is none. */
  const popUntil = (page: PageType): void => rootNavigator.popUntil(({ name }) => name === page)

  /** The same of a page that the app opens, once its file has come. */
  async function openFirst(call: PageCall): Promise<ReactNode> {
    const view = viewOf(call)
    await fetchPage(call.page)
    return view
  }

  return {
    pageEntries,
    PageView,
    prepared,
    viewOf,
    openFirst,
    fetchPage,
    hasPage,
    readParameters,
    openPage,
    replacePage,
    openPageAlone,
    push,
    pushReplace,
    popUntil,
  }
}

/**
 * Closes the top route. Where nothing lies below it, the host closes the module. A view inside a page's own stack names
 * that one: it decides, and the page closes.
 */
export async function pop(result?: unknown, { navigator = rootNavigator } = {}): Promise<void> {
  if (navigator.canPop) rootNavigator.pop(result)
  else await actionCloseScreen()
}
