/*
 * Draws an error as a picture, a title, an HTML message and one or two buttons taken from
 * `errorAction`. The tapped button's `action` text goes through `close` to whoever awaits
 * `showEndPromotionDialog`, and acting on it is left to that caller.
 */
import { BigButton, WideButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { useClose } from '@/platform/navigation/use-route'
import { GroceryPicture } from '../ui/grocery-picture'
import type { ErrorEntity } from './error-entity'
import { showOGDialog } from './show-og-dialog'

/**
 * Callers need just these four fields, not a whole error.
 */
type EndPromotion = Pick<ErrorEntity, 'title' | 'message' | 'image' | 'errorAction'>

/** Shows an error with a picture, and answers the `action` of the tapped button. Nothing else closes it. */
export const showEndPromotionDialog = (error: EndPromotion): Promise<string | undefined> =>
  showOGDialog<string>(<EndPromotionDialog {...error} />, {
    isDismissible: false,
    label: error.title,
  })

export function EndPromotionDialog({ title, message, image, errorAction }: EndPromotion) {
  const close = useClose<string>()
  // The second action decides the layout, and any after it are not shown. Without one, a single
  // wide button stands for the first; if the list is empty, that button reads "Thử lại" and
  // answers an empty text, which callers must tell apart from undefined.
  const [first, second] = errorAction
  return (
    <>
      <GroceryPicture url={image} alt="" fit="cover" className="aspect-video w-full" />
      <div className="px-16 pb-16">
        {title && <h2 className="pt-24 text-16 font-medium">{title}</h2>}
        <HtmlView html={message} className="mt-8 text-body" />
        {second ? (
          <div className="mt-24 flex gap-8">
            <BigButton
              style="Ghost"
              label={first?.label ?? ''}
              className="min-w-0 flex-1"
              onTap={() => close(first?.action ?? '')}
            />
            <BigButton label={second.label} className="min-w-0 flex-1" onTap={() => close(second.action)} />
          </div>
        ) : (
          <WideButton
            label={first?.label || 'Thử lại'}
            className="mt-24"
            onTap={() => close(first?.action ?? '')}
          />
        )}
      </div>
    </>
  )
}
