/*
 * Shows the server's suggestion to tell the date of birth, and hides it through the bloc once the
 * page for it reports an update.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { useBloc } from '@/platform/state/use-bloc'
import { BirthdayUpdatingSuggestionTooltip } from '../birthday/birthday-updating-suggestion-tooltip'
import type { ProfileBloc } from './profile-bloc'

/** Asks for the date of birth while the host misses it. */
export function ProfileBirthday({ bloc }: { bloc: ProfileBloc }) {
  const { config, shouldUpdateDob } = useBloc(bloc)
  // Both sides must agree: the server sends a title, and the host lacks the date.
  if (!config?.updateDobSuggestion.title || !shouldUpdateDob) return null
  const update = async () => {
    // The result may be undefined, and the suggestion then stays.
    const result = await openPage('ogBirthdayUpdatingPage')
    if (result?.isUpdated) bloc.hideBirthdaySuggestion()
  }
  return (
    <div className="px-16">
      <BirthdayUpdatingSuggestionTooltip
        suggestion={config.updateDobSuggestion}
        onTap={() => void update()}
      />
    </div>
  )
}
