import { homeServices } from '@/grocery/base/home/home-services'

/** What the buyer's own pages do on the home. */
export default function startProfile(): void {
  homeServices.update((others) => ({
    ...others,
    suggestBirthday: async (...asked) =>
      (await import('./birthday/suggest-birthday')).suggestBirthday(...asked),
  }))
}
