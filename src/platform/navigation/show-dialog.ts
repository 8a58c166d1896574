import type { ReactNode } from 'react'
import { type Navigator, rootNavigator } from './navigator'
import type { RouteOptions } from './route'

export interface DialogOptions extends RouteOptions {
  /** Leaves open popups where they are, below this one. */
  overlay?: boolean
  navigator?: Navigator
}

/**
 * Shows a popup and completes with what it is closed with. Popups that are open above the page close first, unless
 * it is an overlay.
 */
export function showDialog<T = unknown>(
  content: ReactNode,
  { overlay = false, navigator = rootNavigator, ...options }: DialogOptions = {},
): Promise<T | undefined> {
  const route: RouteOptions = { kind: 'dialog', barrier: 'transparent', ...options }
  return overlay
    ? navigator.push<T>(content, route)
    : navigator.pushAndRemoveUntil<T>(
        ({ kind, options }) => kind === 'page' || Boolean(options.lasting),
        content,
        route,
      )
}
