import type { JsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import type { UpdateDobSuggestion } from './update-dob-suggestion'

/** What other features do on the home. One that isn't there counts as having nothing to show. */
interface HomeServices {
  /** Asks for the date of birth while the home is in front; false when it is known or was asked for lately. */
  suggestBirthday?: (suggestion: UpdateDobSuggestion, isCurrent: () => boolean) => Promise<boolean>
  fetchLuckyMoneyPopup?: () => Promise<LuckyMoneyPopup | undefined>
  fetchHunterRewardPopup?: () => Promise<HunterRewardPopup | undefined>
  /** Opens the envelope that the parameters name; false when there is none. */
  openRedEnvelope?: (options: {
    parameters: JsonObject
    onButton: (button: { action: string; deepLink: string }) => void
  }) => Promise<boolean>
}

export interface LuckyMoneyPopup {
  isOpened: boolean
  errorMessage: string
  greetingMessage: string
  /** As its page takes it. */
  data: unknown
}

export interface HunterRewardPopup {
  flareBackground: string
  gameStartBackground: string
  /** So many days the popup stays away after it was shown. */
  skipDays: number
  /** As its page takes it. */
  data: unknown
}

/** A feature adds its own in its `start.ts`: `homeServices.update((others) => ({ ...others, suggestBirthday }))`. */
export const homeServices = new Cubit<HomeServices>({})
