/*
 * Adds the games' two services to those the home has already, and loads the code of each only when
 * it is called.
 */
import { homeServices } from '@/grocery/base/home/home-services'

/** What the games do on the home. */
export default function startGames(): void {
  homeServices.update((others) => ({
    ...others,
    fetchLuckyMoneyPopup: async () =>
      (await import('./lucky-money/fetch-lucky-money-popup')).fetchLuckyMoneyPopup(),
    openRedEnvelope: async (...asked) =>
      (await import('./red-envelope/open-red-envelope')).openRedEnvelope(...asked),
  }))
}
