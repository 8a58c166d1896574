/*
 * Draws what the server sends for a buyer without orders to list, the message as HTML and the
 * title as text. The first action becomes the primary button, the others secondary ones.
 */
import { MediumButton } from '@/common/ui/kit/buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { replacePage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import type { EmptyRatingEntity } from './user-rating-api'

/** Whatever its buttons say, they lead to the home. */
export function EmptyRating({ content }: { content: EmptyRatingEntity }) {
  // An action carries a label and no target. With no actions the row of buttons stays empty; equal
  // labels would clash as keys.
  const { image, title, message, actions } = content
  return (
    <section className="flex flex-col gap-16 bg-white p-16 text-center">
      <GroceryPicture url={image} fit="cover" className="aspect-video w-full" />
      <h2 className="text-16 font-medium">{title}</h2>
      <HtmlView html={message} className="text-body" />
      <div className="flex gap-8">
        {actions.map(({ label }, index) => (
          <MediumButton
            key={label}
            label={label}
            style={index === 0 ? 'Primary' : 'Secondary'}
            onTap={() => void replacePage('ogHomeV2')}
            className="min-w-0 flex-1"
          />
        ))}
      </div>
    </section>
  )
}
