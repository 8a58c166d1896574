/*
 * Shows the server's own picture, title, message and buttons in place of an empty list of ratings.
 * The message is rendered as HTML, the title as plain text. Nothing is held here: the content
 * comes in whole, and a tap replaces the page.
 */
import { ZvdsMediumBtnLabel } from '@/common/ui/kit/zvds-buttons'
import { HtmlView } from '@/common/ui/media/html-view'
import { pushReplacePage } from '@/grocery/core/og-router'
import { OGImage } from '@/grocery/shared/kit/og-image'
import type { EmptyRatingEntity } from './user-rating-api'

/** Whatever its buttons say, they lead to the home. */
export function EmptyRatingWidget({ content }: { content: EmptyRatingEntity }) {
  // Labels serve as React keys, so two actions must not share one.
  const { image, title, message, actions } = content
  return (
    <section className="flex flex-col gap-16 bg-white p-16 text-center">
      <OGImage url={image} fit="cover" className="aspect-video w-full" />
      <h2 className="text-16 font-medium">{title}</h2>
      <HtmlView html={message} className="text-body" />
      <div className="flex gap-8">
        {actions.map(({ label }, index) => (
          <ZvdsMediumBtnLabel
            key={label}
            label={label}
            style={index === 0 ? 'Primary' : 'Secondary'}
            onTap={() => void pushReplacePage('ogHomeV2')}
            className={`min-w-0 flex-1 ${index === 0 ? '' : 'border border-line'}`}
          />
        ))}
      </div>
    </section>
  )
}
