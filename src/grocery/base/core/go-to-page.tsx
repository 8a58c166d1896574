import { actionCloseScreen } from '@/platform/host/native-methods'
import { type Navigator, rootNavigator } from '@/platform/navigation/navigator'
import type { Route, RouteOptions } from '@/platform/navigation/route'
import type { ArgumentsOf, PageType, ResultOf } from './page-types'
import { hasPage, PageView, routeOf } from './page-view'

interface OpenOptions extends RouteOptions {
  /** The nearest stack, `useNavigator()`, for views that may stand inside a page's own one. */
  navigator?: Navigator
}

interface ReplaceOptions extends OpenOptions {
  /** The route that gives way, `useRoute()`; the top one when absent. */
  old?: Route
}

/** Pages whose arguments may all be left out are opened by their type alone. */
type Call<T extends PageType, O> =
  Record<never, never> extends ArgumentsOf<T>
    ? [args?: ArgumentsOf<T>, options?: O]
    : [args: ArgumentsOf<T>, options?: O]

/**
 * Opens a page, sheet or popup, and completes with what it is closed with: nothing when the buyer turns back. One that
 * this build lacks answers nothing at once; no other page closes or gives way for it either.
 */
export function goToPage<T extends PageType>(
  page: T,
  ...[args, options]: Call<T, OpenOptions>
): Promise<ResultOf<T> | undefined> {
  return push<ResultOf<T>>({ page, args: args ?? {} }, options)
}

/** Puts a page in the place of another. */
export function pushReplacePage<T extends PageType>(
  page: T,
  ...[args, options]: Call<T, ReplaceOptions>
): Promise<ResultOf<T> | undefined> {
  return pushReplace<ResultOf<T>>({ page, args: args ?? {} }, options)
}

/** Closes everything and leaves this page alone. */
export function pushAndRemoveUtilPage<T extends PageType>(
  page: T,
  ...[args, { navigator = rootNavigator, ...route } = {}]: Call<T, OpenOptions>
): Promise<ResultOf<T> | undefined> {
  if (!hasPage(page)) return Promise.resolve(undefined)
  const view = <PageView page={page} args={args ?? {}} />
  return navigator.pushAndRemoveUntil(() => false, view, { ...routeOf(page), ...route })
}

/** A page with what it is opened with, where neither is known before. */
export interface PageCall {
  page: PageType
  args: object
}

/** For pages that can't stay themselves: the home stands in for one that this build lacks. */
export const pageOrHome = (call?: PageCall): PageCall =>
  call && hasPage(call.page) ? call : { page: 'ogHomeV2', args: {} }

export function push<T>(
  { page, args }: PageCall,
  { navigator = rootNavigator, ...route }: OpenOptions = {},
): Promise<T | undefined> {
  if (!hasPage(page)) return Promise.resolve(undefined)
  return navigator.push<T>(<PageView page={page} args={args} />, { ...routeOf(page), ...route })
}

export function pushReplace<T>(
  call: PageCall,
  { old, ...options }: ReplaceOptions = {},
): Promise<T | undefined> {
  const { page, args } = call
  if (!hasPage(page)) return Promise.resolve(undefined)
  const { navigator = rootNavigator, ...route } = options
  const replaced = old ?? navigator.top
  if (!replaced) return push(call, options)
  return navigator.replace<T>(replaced, <PageView page={page} args={args} />, { ...routeOf(page), ...route })
}

/**
 * Closes the top route. Where nothing lies below it, the host closes the wing. A view inside a page's own stack names
 * that one: it decides, and the page closes.
 */
export async function pop(result?: unknown, { navigator = rootNavigator } = {}): Promise<void> {
  if (navigator.canPop) rootNavigator.pop(result)
  else await popToNative()
}

/** Closes what lies above the nearest page of a type; all but the first when there is none. */
export function popUntil(page: PageType): void {
  rootNavigator.popUntil(({ name }) => name === page)
}

/** Leaves the wing. */
export const popToNative = (): Promise<void> => actionCloseScreen()
