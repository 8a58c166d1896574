import { type PageType, pageEntries } from '@/grocery/base/grocery-pages'

/** For tests: loads pages of other features, so that opening them takes none of a test's time. */
export const loadPages = (...pages: readonly PageType[]) =>
  Promise.all(pages.map((page) => pageEntries.get(page)?.load()))
