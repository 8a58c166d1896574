/*
 * Shows a notification alert as a picture, a title, a description and a row of buttons taken from
 * the alert's actions. It asks for no permission itself: a tap closes the dialog with the tapped
 * action, and the opener decides what follows.
 */
import { BigButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose } from '@/platform/navigation/use-route'
import type { DailyCheckInAction, NotificationConfigAlert } from './daily-check-in-board-entity'

/** Asks the buyer to allow notifications, and closes with the button that was tapped. */
export function NotificationConfigDialog({ alert }: { alert: NotificationConfigAlert }) {
  // The result is the whole action, not just its type, so the opener can also read its link or
  // label.
  const close = useClose<DailyCheckInAction>()
  const { title, description, image, actions } = alert
  // Without an image a bundled picture stands in. Both are 200 high inside a box of fixed height,
  // so the texts below don't move.
  return (
    <div className="relative px-16 pb-16">
      <div className="flex h-200 justify-center">
        {image ? (
          <GroceryPicture url={image} width="100%" height={200} />
        ) : (
          <ZVResourceImage image="img_chi_dai_notify" width={200} height={200} />
        )}
      </div>
      <h2 className="mt-16 text-16 font-medium">{title}</h2>
      <p className="mt-8 text-body">{description}</p>
      <div className="mt-24 flex gap-8">
        {actions.map((action, place) => (
          <BigButton
            // biome-ignore lint/suspicious/noArrayIndexKey: buttons are known by their place
            key={place}
            style={action.isPrimary ? 'Primary' : 'Secondary'}
            label={action.label}
            onTap={() => close(action)}
            className="min-w-0 flex-1"
          />
        ))}
      </div>
      <CloseButton className="absolute top-20 left-20 text-muted" />
    </div>
  )
}
