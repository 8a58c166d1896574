import { type ComponentType, lazy } from 'react'
import type { JsonObject } from '@/platform/json/json-object'
import type { RouteOptions } from '@/platform/navigation/route'
import type { PageType } from './page-types'

/** One of the wing's pages, loaded when it is first drawn; nothing for one that this build lacks. */
export function PageView({ page, args }: { page: PageType; args: object }) {
  const Page = componentOf(page)
  return Page && <Page {...args} />
}

/** Whether this build has the page. */
export const hasPage = (page: PageType): boolean => pageEntries.has(page)

export const routeOf = (page: PageType): RouteOptions => ({ name: page, ...pageEntries.get(page)?.route })

/** What a page makes of a link's parameters. */
export const readParameters = (page: PageType, parameters: JsonObject): object =>
  pageEntries.get(page)?.read?.(parameters) ?? {}

/** The entries of all features, whatever their pages take. */
interface AnyEntry {
  load: () => Promise<{ default: ComponentType<object> }>
  read?: (parameters: JsonObject) => object
  route?: RouteOptions
}

const modules = import.meta.glob<Record<string, AnyEntry>>('/src/grocery/**/pages.ts', {
  eager: true,
  import: 'default',
})
/** The wing's pages by their types. */
export const pageEntries = new Map(Object.values(modules).flatMap((pages) => Object.entries(pages)))
const components = new Map<PageType, ComponentType<object>>()

function componentOf(page: PageType): ComponentType<object> | undefined {
  const known = components.get(page)
  const entry = pageEntries.get(page)
  if (known || !entry) return known
  const load = async () => {
    try {
      return await entry.load()
    } catch (error) {
      // Without network now, the page may still be opened later.
      components.delete(page)
      throw error
    }
  }
  const component = lazy(load)
  components.set(page, component)
  return component
}
