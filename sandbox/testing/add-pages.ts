import type { PageType } from '@/grocery/base/core/page-types'
import { pageEntries } from '@/grocery/base/core/page-view'

/** For tests: the grocery has these pages, too. They are empty. */
export function addPages(...pages: readonly PageType[]): void {
  for (const page of pages) pageEntries.set(page, { load: async () => ({ default: () => null }) })
}
