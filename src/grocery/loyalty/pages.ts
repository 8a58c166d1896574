/*
 * Registers the loyalty pages with the grocery page system: the interface gives the types of their
 * arguments and results, and the default export says how they are loaded. Of the three, ogLoyalty
 * alone reads arguments.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const NetworkArguments = record({
  /** The points that the buyer has just seen. */
  prevGlimroBalance: text('prev_glimro_balance'),
})

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /**
     * Partial lets callers open the page without the previous balance.
     */
    ogLoyalty: { arguments: Partial<Of<typeof NetworkArguments>>; result: undefined }
    ogTransactionGlimro: { arguments: object; result: undefined }
    /** Tells what each rank earns with its purchases. */
    GlimroReceiveTierPage: { arguments: object; result: undefined }
  }
}

/**
 * The dynamic imports keep a page's code from loading until its load function is called.
 */
export default {
  ogLoyalty: { read: NetworkArguments.read, load: () => import('./network/qelt-loyalty-network-page') },
  ogTransactionGlimro: { load: () => import('./points/glimro-transaction-page') },
  GlimroReceiveTierPage: {
    load: () => import('./tiers/glimro-receive-tier-page'),
    route: { kind: 'sheet' },
  },
} satisfies PageEntries
