/*
 * Draws the frame that the new buyer's sheets share: a heading, a box with the reason for the
 * choice, and below it whatever the caller puts in. ChoiceProduct is the matching row, with
 * picture, labels, name and price.
 */
import { type ReactNode, useRef } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { useDragShut } from '@/common/ui/popup/use-drag-shut'
import type { ProductLabel } from '../goods/card-records'
import { BadgeList } from '../listing/badge-list'
import { GroceryPicture } from '../ui/grocery-picture'
import { SheetHeading } from '../ui/sheet-heading'

interface ChoiceSheetProps {
  title: string
  /**
   * Governs dragging the sheet shut and the close button together. The back step isn't covered:
   * the caller has to hold that up itself.
   */
  isDismissible?: boolean
  /** Why the buyer has to choose; the text is HTML. */
  reason: { title: string; text: string }
  /**
   * Placed straight into the sheet's flex column. A list with min-h-0 and overflow-y-auto scrolls
   * there, while a footer with shrink-0 stays in view.
   */
  children: ReactNode
}

/** The sheet in which a new buyer says what gets the special price. */
export function ChoiceSheet({ title, isDismissible = true, reason, children }: ChoiceSheetProps) {
  const sheet = useRef<HTMLElement>(null)
  useDragShut(sheet, isDismissible)
  // The section is positioned, so an overlay with inset-0 among the children covers this sheet and
  // nothing beyond it.
  return (
    <section
      ref={sheet}
      aria-label={title}
      className="relative mt-[env(safe-area-inset-top)] flex min-h-0 flex-col rounded-t-8 bg-white pt-16 pb-[env(safe-area-inset-bottom)]"
    >
      <SheetHeading title={title} showBottomBorder showCloseButton={isDismissible} />
      <div className="mx-16 mt-16 flex shrink-0 gap-12 rounded-8 bg-white p-12 shadow-[0_0_6px_rgb(0_0_0/12%)]">
        <ZVResourceImage
          image="icon16_warning_solid"
          iconColor="#ee6c0e"
          width={16}
          height={16}
          className="mt-2 shrink-0"
        />
        <div className="min-w-0">
          <h3 className="font-bold">{reason.title}</h3>
          <HtmlView html={reason.text} className="mt-8" />
        </div>
      </div>
      {children}
    </section>
  )
}

interface ChoiceProductProps {
  image: string
  /**
   * Each inner list becomes a row of badges of its own, above the name.
   */
  labels: readonly (readonly ProductLabel[])[]
  name: string
  /** Its price. */
  children: ReactNode
}

/** A product that can be chosen there. */
export const ChoiceProduct = ({ image, labels, name, children }: ChoiceProductProps) => (
  <div className="flex min-w-0 grow gap-12">
    <GroceryPicture url={image} alt="" width={60} height={60} fit="contain" className="shrink-0" />
    <div className="min-w-0">
      {labels.map((row, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: labels may be the same
        <BadgeList key={place} labels={row} className="mb-4 gap-4" />
      ))}
      <p className="line-clamp-2">{name}</p>
      {children}
    </div>
  </div>
)
