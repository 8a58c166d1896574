import type { ComponentType } from 'react'
import type { JsonObject } from '@/platform/json/json-object'
import type { RouteOptions } from '@/platform/navigation/route'

/**
 * What the wing's pages, sheets and popups are opened with and closed with. Every feature adds its own beside the
 * entries in its `pages.ts`:
 *
 *     declare module './page-types' {
 *       interface Pages {
 *         ogProductDetail: { arguments: ProductDetailArguments; result: undefined }
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Pages {}

/** How pages are found and shown: `export default { … } satisfies PageEntries` in a feature's `pages.ts`. */
export type PageEntries = { [T in keyof Pages]?: PageEntry<Pages[T]['arguments']> }

interface PageEntry<A> {
  load: () => Promise<{ default: ComponentType<A> }>
  /** Reads the parameters of a link, for pages that links lead to. */
  read?: (parameters: JsonObject) => A
  /** For what isn't a plain page: a sheet, a popup, another transition. */
  route?: RouteOptions
}

/** A popup that lets the page below show through. */
export const popUp: RouteOptions = { seeThrough: true, transition: 'fade', duration: 100 }

export type PageType = keyof Pages

export type ArgumentsOf<T extends PageType> = Pages[T]['arguments']

export type ResultOf<T extends PageType> = Pages[T]['result']
