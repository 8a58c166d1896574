/*
 * Shows the birthday question with a picture and closes with the buyer's choice: 'cancel' from the
 * cross, 'update' from the wide button. It stores and opens nothing itself; suggestBirthday waits
 * for the choice and either keeps the time of the refusal or opens the birthday page. A sheet
 * closed in another way gives no choice, and then no time is kept.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { UpdateDobSuggestion } from '@/grocery/base/home/update-dob-suggestion'
import { useClose } from '@/platform/navigation/use-route'

/** Closes with what the buyer chose. */
export function UpdateDobSuggestionBottomSheet({ title, message, button }: UpdateDobSuggestion) {
  const close = useClose<'cancel' | 'update'>()
  return (
    <section className="relative text-center">
      <CloseButton onClose={() => close('cancel')} className="absolute top-16 left-16" />
      <div className="flex flex-col items-center px-24 pt-40 pb-24">
        <ZVResourceImage image="img_chi_dai_happy_birthday" width={160} height={160} />
        <h2 className="mt-16 text-16 leading-24 font-medium">{title}</h2>
        <p className="mt-8 leading-20 text-body">{message}</p>
      </div>
      <div className="border-t border-line p-16">
        <WideButton label={button.label} onTap={() => close('update')} />
      </div>
    </section>
  )
}
