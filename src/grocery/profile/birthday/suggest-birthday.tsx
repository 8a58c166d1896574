import { buyerPreferences } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { takeOverUser } from '@/grocery/base/core/buyer'
import { openPage } from '@/grocery/base/grocery-pages'
import type { UpdateDobSuggestion } from '@/grocery/base/home/update-dob-suggestion'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import { UpdateDobSuggestionBottomSheet } from './update-dob-suggestion-bottom-sheet'

/** Asks for the date of birth above the home; false when it is known or the buyer has put it off lately. */
export async function suggestBirthday(
  suggestion: UpdateDobSuggestion,
  isCurrent: () => boolean,
): Promise<boolean> {
  await takeOverUser()
  const isWanted = session.user.state?.shouldUpdateDob ?? true
  const isPutOff = Date.now() - buyerPreferences.number(key) <= threeDays
  if (!isWanted || isPutOff || !isCurrent()) return false
  void ask(suggestion)
  return true
}

async function ask(suggestion: UpdateDobSuggestion): Promise<void> {
  const answer = await showOGBottomSheet<'cancel' | 'update'>(
    <UpdateDobSuggestionBottomSheet {...suggestion} />,
    { isDismissible: false, enableDrag: false, label: suggestion.title },
  )
  if (!answer) return
  const result = answer === 'update' ? await openPage('ogBirthdayUpdatingPage') : undefined
  if (!result?.isUpdated) buyerPreferences.set(key, Date.now())
}

const threeDays = 3 * 86_400_000

/** When the buyer has last put the question off. */
const key = 'update_dob_suggestion_cancel_time'
