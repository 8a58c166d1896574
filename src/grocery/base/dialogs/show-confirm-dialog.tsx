/*
 * Builds a one-button notice from optional parts: picture, title and description each appear only
 * when they are given and not empty. The button closes it without a value, so completion is the
 * whole answer.
 */
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { GroceryPicture } from '../ui/grocery-picture'
import { showOGDialog } from './show-og-dialog'

interface ConfirmDialogProps {
  title?: string
  description?: string
  /** The address of a picture. */
  image?: string
  /**
   * Changes the look of the button, not what it does; left out, it counts as true.
   */
  isPrimary?: boolean
  buttonText: string
}

/** Tells the buyer something, and completes once they have tapped its only button. */
export const showConfirmDialog = (props: ConfirmDialogProps) =>
  showOGDialog(<ConfirmDialog {...props} />, { isDismissible: false, label: props.title ?? '' })

function ConfirmDialog({ title, description, image, isPrimary = true, buttonText }: ConfirmDialogProps) {
  // With one button and no dismissal there is nothing to tell apart, so `close` is called without
  // a result.
  const close = useClose()
  return (
    <>
      {image && <GroceryPicture url={image} className="aspect-375/211 w-full" />}
      <div className="p-16">
        {title && <h2 className="text-16 font-medium">{title}</h2>}
        {title && description && <div className="h-8" />}
        {description && <p className="whitespace-pre-line text-body">{description}</p>}
        <WideButton
          style={isPrimary ? 'Primary' : 'Secondary'}
          label={buttonText}
          onTap={() => close()}
          className="mt-24"
        />
      </div>
    </>
  )
}
