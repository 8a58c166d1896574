import { goToPage } from '@/grocery/base/core/go-to-page'
import { actionGetUserInfo } from '@/grocery/base/core/grocery-channel'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import type { UpdateDobSuggestionEntity } from '@/grocery/home/config-entity'
import { readInt, readMap } from '@/platform/json/readers'
import { preferences } from '@/platform/storage/preferences'
import { UpdateDobSuggestionBottomSheet } from './update-dob-suggestion-bottom-sheet'

/** Asks for the date of birth above the home; false when it is known or the buyer has put it off lately. */
export async function suggestBirthday(
  suggestion: UpdateDobSuggestionEntity,
  isCurrent: () => boolean,
): Promise<boolean> {
  const user = await actionGetUserInfo()
  const isWanted = user?.shouldUpdateDob ?? true
  const isPutOff = Date.now() - putOffAt(user?.userId ?? '') <= threeDays
  if (!isWanted || isPutOff || !isCurrent()) return false
  void ask(suggestion)
  return true
}

async function ask(suggestion: UpdateDobSuggestionEntity): Promise<void> {
  const answer = await showOGBottomSheet<'cancel' | 'update'>(
    <UpdateDobSuggestionBottomSheet {...suggestion} />,
    { isDismissible: false, enableDrag: false, label: suggestion.title },
  )
  if (!answer) return
  const result = answer === 'update' ? await goToPage('ogBirthdayUpdatingPage') : undefined
  if (!result?.isUpdated) await putOff()
}

const threeDays = 3 * 86_400_000

/** When each buyer of this phone has last put the question off. */
const key = 'update_dob_suggestion_cancel_time'

const putOffAt = (userId: string): number => readInt(readMap(preferences.json(key))[userId])

async function putOff(): Promise<void> {
  const user = await actionGetUserInfo()
  if (user) preferences.set(key, { ...readMap(preferences.json(key)), [user.userId]: Date.now() })
}
