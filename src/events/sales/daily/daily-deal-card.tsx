import { formatCurrency, formatCurrencyD } from '@/platform/format/money'
import { ProductPicture } from '../../base/product-card/product-card-gallery'
import { type EventProduct, isSoldOut, isUpcoming } from '../../base/products/event-product'
import type { SaleSlot } from '../../base/products/sale-records'
import { useIsReminded } from '../sale-reminders'
import type { SaleLayout } from '../sale-state'
import { DailyProgress } from './daily-progress'
import type { TapPlace } from './track-daily-sale'

interface DailyDealCardProps {
  product: EventProduct
  slot: SaleSlot
  /** Whether the slot sells now. */
  isSelling: boolean
  layout: SaleLayout
  onOpen: (place: TapPlace) => void
  onRemind: () => void
}

/** A deal of the day: in the selling slot it tells how much is left, in a coming one it offers a reminder. */
export function DailyDealCard({ product, slot, isSelling, layout, onOpen, onRemind }: DailyDealCardProps) {
  const { name, image, hasVideo, finalPrice, price, promotionPercent, reminders } = product
  const isOver = isSoldOut(product)
  const isGrid = layout === 'grid'
  const greyed = isOver ? 'text-faint' : ''
  const interest = isUpcoming(product) && reminders > 0 && `${formatCurrency(reminders)} người quan tâm`

  const head = (
    <>
      <SuperSale isShown={product.buyLimit === 1} isOver={isOver} />
      <p className={`mt-5 line-clamp-2 text-14 leading-16 text-body ${greyed}`}>{name}</p>
    </>
  )
  const prices = (
    <>
      <p className={`truncate font-bold text-16 leading-19 ${greyed || 'text-brand'}`}>
        {formatCurrencyD(finalPrice)}
      </p>
      <p className="mt-1 h-13 truncate text-11 leading-13 tracking-[0.4px] text-faint">
        {price !== finalPrice && <s>{formatCurrencyD(price)}</s>}
      </p>
    </>
  )
  const remind = <RemindButton slot={slot} product={product} onTap={onRemind} />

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
        {promotionPercent > 0 && !isOver && (
          <span className="absolute top-0 right-0 rounded-tr-8 rounded-bl-8 bg-brand px-6 font-medium text-10 leading-20 text-white">
            {Math.ceil(promotionPercent)}%
          </span>
        )}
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

interface RemindButtonProps {
  slot: SaleSlot
  product: EventProduct
  onTap: () => void
}

function RemindButton({ slot, product, onTap }: RemindButtonProps) {
  const isReminded = useIsReminded(slot.id, product.id)
  return (
    <button
      type="button"
      disabled={isReminded}
      className={`${actionShape} bg-white ${isReminded ? 'border-faint text-[#9e9e9e]' : 'border-success text-success'}`}
      onClick={onTap}
    >
      {isReminded ? 'Đã lưu nhắc nhở' : 'Nhắc nhở tôi'}
    </button>
  )
}

const actionShape =
  'relative z-2 flex h-32 w-full items-center justify-center truncate rounded-4 border px-2 font-medium text-11'

/** Marks the deals of which everybody may buy one; others keep its place. */
const SuperSale = ({ isShown, isOver }: { isShown: boolean; isOver: boolean }) => (
  <p className="h-20 shrink-0">
    {isShown && (
      <span
        className={`inline-flex h-20 items-center gap-4 rounded-10 px-4 text-11 tracking-[0.4px] ${isOver ? 'bg-surface text-faint' : 'bg-[#fdede2] text-warning'}`}
      >
        <svg viewBox="0 0 12 12" className="size-12" fill="currentColor" aria-hidden="true">
          <path d="M7 .5L2 7h3.2l-.6 4.5L10 5H6.6z" />
        </svg>
        Siêu Sale
      </span>
    )}
  </p>
)
