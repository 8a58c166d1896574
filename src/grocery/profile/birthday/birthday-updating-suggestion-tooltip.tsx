/*
 * Shows an inline notice that asks for the birthday: the title beside an icon, then the message
 * and one button. The texts come from the suggestion and a tap goes straight to onTap. It keeps no
 * state and does not hide itself, so what follows a tap is up to the parent.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { UpdateDobSuggestion } from '@/grocery/base/home/update-dob-suggestion'

interface BirthdayUpdatingSuggestionTooltipProps {
  suggestion: UpdateDobSuggestion
  onTap: () => void
}

/** Asks for the date of birth among the buyer's own things. */
export const BirthdayUpdatingSuggestionTooltip = ({
  suggestion: { title, message, button },
  onTap,
}: BirthdayUpdatingSuggestionTooltipProps) => (
  <section className="rounded-8 bg-info-tint p-12">
    <h2 className="flex items-center gap-8 font-bold">
      <ZVResourceImage image="icon16_info_blue" width={16} height={16} className="shrink-0" />
      {title}
    </h2>
    <div className="pl-24">
      <p className="mt-4 leading-20 text-body">{message}</p>
      <button
        type="button"
        onClick={onTap}
        className="mt-12 h-32 rounded-4 bg-white px-12 text-12 font-bold active:bg-surface"
      >
        {button.label}
      </button>
    </div>
  </section>
)
