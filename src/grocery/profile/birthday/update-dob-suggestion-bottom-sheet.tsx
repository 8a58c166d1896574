import { WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { UpdateDobSuggestionEntity } from '@/grocery/home/config-entity'
import { useClose } from '@/platform/navigation/use-route'

/** Closes with what the buyer chose. */
export function UpdateDobSuggestionBottomSheet({ title, message, button }: UpdateDobSuggestionEntity) {
  const close = useClose<'cancel' | 'update'>()
  return (
    <section className="relative text-center">
      <button
        type="button"
        aria-label="Đóng"
        onClick={() => close('cancel')}
        className="absolute top-0 left-0 p-16 text-body"
      >
        <Icon name="close" />
      </button>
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
