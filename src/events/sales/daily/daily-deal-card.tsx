/*
 * Draws one deal of the daily sale, either as a grid cell or as a row with the picture at its
 * side. The shared pieces (head, prices, reminder button) are built first and then placed in the
 * shape that `layout` asks for. A button as large as the card takes the taps on what is only read,
 * while the picture and the action buttons lie above it and take their own. The card keeps no
 * state: taps go out through `onOpen` and `onRemind`, and what they change comes back by props or
 * by the reminder button's own hook.
 */
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { formatCurrency, formatCurrencyD } from '@/platform/format/money'
import { ProductPicture } from '../../base/product-card/product-card-gallery'
import { type EventProduct, isSoldOut, isUpcoming } from '../../base/products/event-product'
import type { SaleSlot } from '../../base/products/sale-records'
import type { SaleLayout } from '../sale-state'
import { DailyProgress } from './daily-progress'
import { actionShape, RemindButton } from './deal-buttons'
import { DiscountBadge, SuperSale } from './deal-marks'
import type { TapPlace } from './open-deal'

export interface DailyDealCardProps {
  product: EventProduct
  /**
   * The reminder button looks itself up by this slot's id together with the product's, so one
   * product in two slots is asked about separately.
   */
  slot: SaleSlot
  /** Whether the slot sells now. */
  isSelling: boolean
  layout: SaleLayout
  /**
   * Gets 'to image' from the picture, 'to buy now' from the row's button and 'to other area' from
   * the rest. The grid has no buy button, so 'to buy now' doesn't come from there.
   */
  onOpen: (place: TapPlace) => void
  onRemind: () => void
}

/** A deal of the day: in the selling slot it tells how much is left, in a coming one it offers a reminder. */
export function DailyDealCard({ product, slot, isSelling, layout, onOpen, onRemind }: DailyDealCardProps) {
  const { name, image, hasVideo, finalPrice, price, promotionPercent, reminders } = product
  // Being sold out greys the name and the price and takes away the discount badge. In a row the
  // whole action column goes too, with the reminder.
  const isOver = isSoldOut(product)
  const isGrid = layout === 'grid'
  // Empty while the deal can be had, so that `greyed || 'text-brand'` falls through to the brand
  // colour for the price.
  const greyed = isOver ? 'text-faint' : ''
  // This is `false` when the deal isn't upcoming or nobody has asked for a reminder, and React
  // draws nothing for it. The grid still keeps the line's height for an upcoming deal, while the
  // row leaves the paragraph out.
  const interest = isUpcoming(product) && reminders > 0 && `${formatCurrency(reminders)} người quan tâm`

  const head = (
    <>
      <SuperSale isShown={product.buyLimit === 1} isOver={isOver} />
      <p className={`mt-5 line-clamp-2 text-14 leading-16 text-body ${greyed}`}>{name}</p>
    </>
  )
  // The line for the old price has a fixed height and is drawn even when empty, so what stands
  // below doesn't shift. With a price of 99000 and a final price of 89000 the first is struck
  // through; when both are 89000 the line stays blank.
  const prices = (
    <>
      <p className={`flex w-fit max-w-full font-bold text-16 leading-19 ${greyed || 'text-brand'}`}>
        <ScaledToFit>{formatCurrencyD(finalPrice)}</ScaledToFit>
      </p>
      <p className="mt-1 h-13 truncate text-11 leading-13 tracking-[0.4px] text-faint">
        {price !== finalPrice && <s>{formatCurrencyD(price)}</s>}
      </p>
    </>
  )
  // Both shapes use it when the slot isn't selling. Its `z-2` from `actionShape` lifts it above
  // the card-wide button; without that a tap on it would open the deal instead.
  const remind = <RemindButton slot={slot} product={product} onTap={onRemind} />

  // The buttons are siblings, not nested, so one tap reaches one handler. The picture's button has
  // the same `z-1` as the card-wide one and wins because it comes later. It is kept from the
  // keyboard and from screen readers, since the card-wide button already offers the product by
  // name.
  return (
    <article
      className={`relative overflow-hidden rounded-8 bg-white active:brightness-97 ${isGrid ? '' : 'flex h-126'}`}
    >
      {/* Lies under the buttons, and over all that is only to be read. */}
      <button
        type="button"
        aria-label={name}
        className="absolute inset-0 z-1 size-full rounded-8"
        onClick={() => onOpen('to other area')}
      />
      <div className={`relative shrink-0 ${isGrid ? '' : 'w-126 overflow-hidden rounded-8'}`}>
        <ProductPicture data={{ image, hasVideo, outOfStock: isOver }} />
        {!isOver && <DiscountBadge percent={promotionPercent} />}
        <button
          type="button"
          tabIndex={-1}
          aria-hidden
          className="absolute inset-0 z-1 size-full"
          onClick={() => onOpen('to image')}
        />
      </div>
      {isGrid ? (
        <div className={`flex flex-col p-8 ${isSelling ? 'h-128' : 'h-162'}`}>
          {head}
          <div className="mt-auto">
            {prices}
            {isUpcoming(product) && <p className="h-12 truncate text-10 leading-12 text-muted">{interest}</p>}
            {isSelling ? <DailyProgress product={product} /> : <div className="mt-4">{remind}</div>}
          </div>
        </div>
      ) : (
        <div className="flex min-w-0 grow flex-col p-8">
          {head}
          <div className="mt-auto flex items-end gap-4">
            <div className="min-w-0 grow">
              {prices}
              <DailyProgress product={product} />
            </div>
            {!isOver && (
              <div className={`shrink-0 ${isSelling ? 'w-76' : 'w-90'}`}>
                {interest && <p className="mb-4 truncate text-10 leading-12 text-faint">{interest}</p>}
                {isSelling ? (
                  <button
                    type="button"
                    className={`${actionShape} border-primary bg-primary text-white`}
                    onClick={() => onOpen('to buy now')}
                  >
                    {product.buttonText || 'Mua ngay'}
                  </button>
                ) : (
                  remind
                )}
              </div>
            )}
          </div>
        </div>
      )}
    </article>
  )
}
