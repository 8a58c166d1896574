import type { PageEntries } from '../base/utility-pages'
import type { Station } from './lottery-api'

declare module '../base/utility-pages' {
  interface Pages {
    /** Compares a ticket with a province's draw. Answers true when the buyer wants to buy tickets. */
    lotteryResults: { arguments: { stations: readonly Station[] }; result: true }
  }
}

export default {
  lotteryResults: { load: () => import('./results/results-page') },
} satisfies PageEntries
