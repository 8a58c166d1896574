/*
 * Adds the game's three pages to the shared page table: their types by declaration merging, their
 * code by dynamic import, so a page's module is fetched when its `load` is called.
 */
import type { PageEntries } from '../base/utility-pages'

declare module '../base/utility-pages' {
  interface Pages {
    /** One turn. */
    eggPlay: { arguments: object; result: undefined }
    /** What the buyer has won. */
    eggVouchers: { arguments: object; result: undefined }
    eggRules: { arguments: object; result: undefined }
  }
}

const fadeIn = { transition: 'fade', duration: 300 } as const

export default {
  eggPlay: { load: () => import('./play/play-page'), route: fadeIn },
  eggVouchers: { load: () => import('./vouchers/vouchers-page') },
  eggRules: { load: () => import('./home/rules-page') },
} satisfies PageEntries
