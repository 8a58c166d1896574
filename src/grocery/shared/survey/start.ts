import { homeServices } from '@/grocery/home/home-services'

/** The home asks for the buyer's opinion. */
export default function startSurvey(): void {
  homeServices.update((others) => ({
    ...others,
    showSurvey: async (options) => (await import('./show-survey')).showSurvey(options),
  }))
}
