import type { JsonObject } from '@/platform/json/json-object'
import type { PageCall, Pages } from './event-pages'

/** An address of the wing, as its feature reads it. */
export interface EventLink {
  /** The whole address. */
  url: string
  /** The path's segments after those that the feature is known by. */
  path: readonly string[]
  query: URLSearchParams
  /** What the app handed over with the address, when it opens the module with it. */
  data: JsonObject
}

/**
 * The default export of a feature's `addresses.ts`: the page behind each beginning of a path, or nothing where there is
 * none. The longest beginning is asked first.
 *
 *     export default {
 *       shop: ({ path: [key = ''] }) => pageAt('shopHome', { key }),
 *       'su-kien/vong-quay': ({ query }) => pageAt('wheel', { id: query.get('id') ?? '' }),
 *     } satisfies EventAddresses
 */
export type EventAddresses = Readonly<Record<string, (link: EventLink) => PageCall | undefined>>

/** Names a page of the wing with its arguments. */
export const pageAt = <T extends keyof Pages>(page: T, args: Pages[T]['arguments']): PageCall => ({
  page,
  args,
})
