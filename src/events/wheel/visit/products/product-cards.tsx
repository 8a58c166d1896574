/*
 * Draws the cards of the product tabs: one for an offer on sale with its stock bar, one for a
 * coming offer with its reminder button, and a shimmering placeholder. The two product cards share
 * a frame that opens the product when tapped, and the same name and price. Reminders live outside
 * the cards, which only ask for a look or a save and draw the answer.
 */
import { type ReactNode, useEffect } from 'react'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { formatCurrencyD } from '@/platform/format/money'
import { actionDeepLinkZorvo } from '@/platform/host/native-methods'
import { useBloc } from '@/platform/state/use-bloc'
import { ProductPicture } from '../../../base/product-card/product-card-gallery'
import { Flame } from '../../../base/ui/flame'
import type { Wheel } from '../../base/wheel-records'
import { showWheelNotice } from '../../kit/show-wheel-notice'
import { WheelPicture } from '../../kit/wheel-picture'
import { eventOf, type ProductReminders } from './product-reminders'
import { stockText, type WheelProduct } from './wheel-products'

/** An offer of the open slot, and how it sells. */
export function SellingProduct({ product }: { product: WheelProduct }) {
  // Sold out greys the name and the price, but the card can still be tapped.
  const isOver = product.remain <= 0
  return (
    <Card product={product}>
      <div className="px-8 pt-8">
        <Stock product={product} />
      </div>
      <Name className={isOver ? 'text-faint' : 'text-[#616161]'}>{product.name}</Name>
      <Price product={product} isOver={isOver} />
    </Card>
  )
}

interface ComingProductProps {
  product: WheelProduct
  /** Knows when its slot opens. */
  wheel: Wheel
  /**
   * Shared by the cards and keyed by the offer's id, so each card finds its own answer in it.
   */
  reminders: ProductReminders
}

/** An offer of the next slot, of which the phone can remind. */
export function ComingProduct({ product, wheel, reminders }: ComingProductProps) {
  const { id = 0 } = product
  // Undefined while the wheel lacks the next slot's start or end; then there is no button and the
  // calendar is not asked.
  const event = eventOf(product, wheel)
  // Selects this offer alone, so another's answer does not redraw the card. Until the calendar has
  // answered, the offer counts as not saved and the button can be tapped.
  const isSaved = useBloc(reminders, { select: (saved) => saved[id] ?? false })
  useEffect(() => {
    // Built again here because eventOf makes a new object each time: with event as a dependency
    // the effect would run after every render. Repeated runs cost little, as look returns at once
    // for an id that is answered or being asked.
    const wanted = eventOf(product, wheel)
    if (wanted) void reminders.look(id, wanted)
  }, [reminders, id, product, wheel])

  const remind = async () => {
    // The notice appears only for the tap that saved: a second tap during the saving gets false,
    // and so does a failure, after which the button stays enabled.
    if (event && (await reminders.save(id, event)))
      showWheelNotice('sale', {
        text: 'Chúng tôi sẽ gửi thông báo đến bạn 5 phút trước khi khung giờ diễn ra',
      })
  }
  return (
    <Card product={product}>
      <Name className="pt-8!">{product.name}</Name>
      <Price product={product} />
      {event && (
        <button
          type="button"
          disabled={isSaved}
          // Above the button that the rest of the card is.
          className="relative z-1 m-8 mt-0 rounded-4 bg-[#e7e8ea] p-8 font-bold text-12 text-body leading-16 disabled:bg-surface disabled:text-faint"
          onClick={() => void remind()}
        >
          {isSaved ? 'Đã lưu nhắc nhở' : 'Nhắc nhở tôi'}
        </button>
      )}
    </Card>
  )
}

/** Holds a product's place. */
export const LoadingProduct = () => (
  <div className="overflow-hidden rounded-8 bg-white">
    <ShimmerContainer className="aspect-square" />
    <div className="flex flex-col gap-12 p-8 pb-14">
      <ShimmerContainer className="h-16 rounded-8" />
      <ShimmerContainer className="h-8 rounded-8" />
      <ShimmerContainer className="h-8 w-3/4 rounded-8" />
      <ShimmerContainer className="h-8 w-2/5 rounded-8" />
    </div>
  </div>
)

/**
 * The last child is an empty button stretched over the whole article, which makes all of it one
 * target. It lies above the children, so a control among them needs a z-index of its own to be
 * tapped.
 */
const Card = ({ product: { name, image, hasVideo, urlKey }, children }: CardProps) => (
  <article className="relative flex h-full flex-col overflow-hidden rounded-8 bg-white active:brightness-97">
    <ProductPicture data={{ image, hasVideo, outOfStock: false }} />
    {children}
    <button
      type="button"
      aria-label={name}
      className="absolute inset-0"
      onClick={() => void actionDeepLinkZorvo(urlKey)}
    />
  </article>
)

interface CardProps {
  product: WheelProduct
  children: ReactNode
}

/**
 * The least height of 36 is two lines of 18, the most that the clamp lets through, so short and
 * long names take the same room.
 */
const Name = ({ children, className }: { children: string; className: string }) => (
  <h3 className={`mx-8 my-4 line-clamp-2 min-h-36 text-14 leading-18 ${className}`}>{children}</h3>
)

/**
 * The top margin pushes the price to the card's foot, which lines it up across a row. The discount
 * shows from 1 percent up, and not on a sold out offer.
 */
const Price = ({ product, isOver = false }: { product: WheelProduct; isOver?: boolean }) => (
  <p className="mt-auto flex items-baseline gap-4 px-8 pb-8">
    <b className={`truncate text-16 leading-22 ${isOver ? 'text-faint' : 'text-ink'}`}>
      {formatCurrencyD(product.finalPrice)}
    </b>
    {!isOver && product.promotionPercent >= 1 && (
      <span className="shrink-0 text-14 text-[#f44336]">-{product.promotionPercent}%</span>
    )}
  </p>
)

/** The bar shows what is left, and never nothing while there is something. */
function Stock({ product }: { product: WheelProduct }) {
  // The fill is remain over quantity: 3 of 20 gives 15%. A quantity of 0 is replaced by remain,
  // which gives a full bar instead of a division by zero, and more left than the quantity is
  // capped at 100%. 1 of 100 would be 1%, but the least width of a fourteenth keeps it visible.
  const { quantity, remain } = product
  // Zero or less draws a grey bar without fill or flame, so the division below only runs with
  // something left.
  const isOver = remain <= 0
  return (
    <div className="relative flex h-20 items-end">
      <span className={`h-16 w-16 shrink-0 ${isOver ? 'rounded-l-8 bg-line' : ''}`} />
      <span className={`h-16 grow overflow-hidden rounded-r-8 ${isOver ? 'bg-line' : 'bg-[#e57373]'}`}>
        {!isOver && (
          <span
            className="block h-full min-w-1/14 rounded-r-8 bg-[#ee2624]"
            style={{ width: `${Math.min(remain / (quantity || remain), 1) * 100}%` }}
          />
        )}
      </span>
      {!isOver && (
        <span className="absolute bottom-0 left-0 h-20 w-16">
          <WheelPicture
            wheel="sale"
            name="graphic_elements/symbol_flame.png"
            className="size-full"
            instead={<Flame className="size-full" />}
          />
        </span>
      )}
      <span
        className={`absolute inset-x-0 bottom-0 text-center text-11 leading-16 tracking-[0.4px] ${isOver ? 'text-[#4d5c64]' : 'text-white'}`}
      >
        {stockText(product)}
      </span>
    </div>
  )
}
