import { type PageType, pageEntries } from '@/grocery/base/grocery-pages'

/** For tests: the grocery has these pages, too. They are empty. */
export function addPages(...pages: readonly PageType[]): void {
  for (const page of pages) pageEntries.set(page, { load: async () => ({ default: () => null }) })
}
