/*
 * Draws one deal of the daily sale in its older look, upright in the grid or as a row 120 high.
 * The badges, prices, status and reminder button are built once, and then each layout puts them in
 * its own place. What shows depends on two separate things: whether the slot sells, which the
 * parent says, and how the deal itself stands. Taps go to onOpen with the name of the area that
 * was hit, so the parent can tell them apart.
 */
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { formatCurrency, formatCurrencyD } from '@/platform/format/money'
import { ProductPicture } from '../../base/product-card/product-card-gallery'
import { isSoldOut, isUpcoming } from '../../base/products/event-product'
import type { DailyDealCardProps } from '../daily/daily-deal-card'
import { DailyProgress } from '../daily/daily-progress'
import { actionShape, RemindButton } from '../daily/deal-buttons'
import { DiscountBadge, SuperSale } from '../daily/deal-marks'

/** A deal in the daily sale as it was: upright beside another one, or across the whole width. */
export function OldDealCard({ product, slot, isSelling, layout, onOpen, onRemind }: DailyDealCardProps) {
  const { name, image, hasVideo, price, finalPrice, reminders } = product
  // isOnSale comes from the deal's own display value and is not the same as isSelling. A deal may
  // be marked buy_now in a slot that doesn't sell yet; the row then shows its progress with the
  // reminder button, and no button to buy.
  const [isOver, isComing, isOnSale] = [
    isSoldOut(product),
    isUpcoming(product),
    product.display === 'buy_now',
  ]
  const isGrid = layout === 'grid'
  // Lies over the picture's lower edge in the grid, and under the prices in a row. A sold-out deal
  // keeps its badges, with the Mall one in grey.
  const marks = (
    <div className="flex gap-6">
      {product.shopType === 2 && (
        <span
          className={`rounded-4 px-4 font-bold text-11 leading-20 text-white ${isOver ? 'bg-faint' : 'bg-brand'}`}
        >
          Mall
        </span>
      )}
      <SuperSale isShown={product.buyLimit === 1} isOver={isOver} />
    </div>
  )
  // The old price is struck through only if it is higher: 200 against 150 shows it, 150 against
  // 150 doesn't. Its line keeps its height even when empty, so cards beside each other stay level.
  const prices = (
    <div className="min-w-0">
      <p
        className={`flex w-fit max-w-full font-bold leading-18 ${isGrid ? 'text-14' : 'text-16'} ${isOver ? '' : 'text-primary'}`}
      >
        <ScaledToFit>{formatCurrencyD(finalPrice)}</ScaledToFit>
      </p>
      <p className="h-16 truncate text-12 leading-16 text-faint">
        {price > finalPrice && <s>{formatCurrencyD(price)}</s>}
      </p>
    </div>
  )
  // A deal on sale shows its progress, any other the number of interested buyers. The check for
  // more than 0 keeps a bare 0 from being rendered, and the line keeps its height without text.
  const status = isOnSale ? (
    <DailyProgress product={product} />
  ) : (
    <p className="h-16 truncate text-10 leading-16 text-muted">
      {isComing && reminders > 0 && `${formatCurrency(reminders)} người quan tâm`}
    </p>
  )
  // In the grid it appears for any deal that is neither sold out nor on sale, whatever the slot
  // does. In a row it needs a slot that isn't selling, and a deal that is on sale or upcoming.
  const remind = <RemindButton slot={slot} product={product} onTap={onRemind} />

  // Two see-through buttons take the taps. The one over the picture comes later at the same
  // z-index, so it wins there and reports the image, while the rest of the card reports the other
  // area. It is hidden from keyboard and screen reader, which would otherwise meet the same deal
  // twice. Buttons with an action of their own have to lie above both, or the card would open
  // instead.
  return (
    <article
      className={`relative overflow-hidden rounded-8 bg-white text-body active:brightness-97 ${isGrid ? 'h-full' : 'flex h-120'}`}
    >
      {/* Lies under the buttons, and over all that is only to be read. */}
      <button
        type="button"
        aria-label={name}
        className="absolute inset-0 z-1 size-full rounded-8"
        onClick={() => onOpen('to other area')}
      />
      <div className={`relative shrink-0 ${isGrid ? '' : 'w-120 overflow-hidden rounded-8'}`}>
        <ProductPicture data={{ image, hasVideo, outOfStock: isOver }} />
        <DiscountBadge
          percent={product.promotionPercent}
          ground={isOver ? 'bg-ink' : isSelling ? 'bg-brand' : 'bg-[#f5a623]'}
        />
        {isGrid && <div className="absolute bottom-5 left-6">{marks}</div>}
        <button
          type="button"
          tabIndex={-1}
          aria-hidden
          className="absolute inset-0 z-1 size-full"
          onClick={() => onOpen('to image')}
        />
      </div>
      {isGrid ? (
        <div className={`px-6 pt-10 pb-9 ${isOver ? 'opacity-40' : ''}`}>
          <p className="truncate text-12 leading-16">{name}</p>
          <div className="mt-8 flex items-end justify-between gap-4">
            {prices}
            {!isOver && <div className={`shrink-0 ${isOnSale ? 'w-76' : ''}`}>{status}</div>}
          </div>
          {!isOver && !isOnSale && <div className="mt-5">{remind}</div>}
        </div>
      ) : (
        <div className={`flex min-w-0 grow flex-col py-8 pr-8 pl-11 ${isOver ? 'opacity-40' : ''}`}>
          <p className="line-clamp-2 text-14 leading-16">{name}</p>
          <div className="mt-auto flex items-end justify-between gap-4">
            <div className="min-w-0">
              {prices}
              {marks}
            </div>
            {!isOver && (
              <div className={`flex shrink-0 flex-col gap-4 ${isSelling ? 'w-76' : 'w-90'}`}>
                {status}
                {isSelling && isOnSale && (
                  <button
                    type="button"
                    className={`${actionShape} border-primary bg-primary text-white`}
                    onClick={() => onOpen('to buy now')}
                  >
                    {product.buttonText || 'Mua ngay'}
                  </button>
                )}
                {!isSelling && (isOnSale || isComing) && remind}
              </div>
            )}
          </div>
        </div>
      )}
    </article>
  )
}
