import { useEffect, useMemo, useRef } from 'react'
import { PlainCountdown } from '@/common/ui/countdown/plain-countdown'
import { BaseCard } from '@/common/ui/kit/base-card'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { removeDecimalZeroFormat } from '@/platform/format/number'
import { useBloc } from '@/platform/state/use-bloc'
import { type FlashSaleItem, type FlashSaleLayout, isSoldOut } from './flash-sale-api'
import { type FlashSaleBloc, inOrder, itemsOnSale } from './flash-sale-bloc'

interface FlashSaleBlockProps {
  bloc: FlashSaleBloc
  /** The operator that is chosen on the page: its products come first. */
  provider?: string
  /** Greys out the products of other operators. */
  isDimmed?: boolean
  /** The code of the product that is chosen. */
  selected?: string | undefined
  onTap: (item: FlashSaleItem) => void
}

/** The products of a sale in a row. Without a sale it is nothing. */
export function FlashSaleBlock({
  bloc,
  provider = '',
  isDimmed = false,
  selected,
  onTap,
}: FlashSaleBlockProps) {
  const state = useBloc(bloc)
  const items = useMemo(() => inOrder(itemsOnSale(state), provider), [state, provider])
  const strip = useRef<HTMLUListElement>(null)
  const place = items.findIndex(({ productCode }) => selected !== undefined && productCode === selected)
  useEffect(() => {
    const item = strip.current?.children[place]
    if (item instanceof HTMLElement)
      strip.current?.scrollTo({ left: item.offsetLeft - 5, behavior: 'smooth' })
  }, [place])

  const { sale, endsAt, hasEnded } = state
  if (!sale?.layout || !sale.isDisplayed || hasEnded) return
  return (
    <BaseCard className="mx-12 mt-12">
      <div
        className="relative overflow-hidden rounded-4 pb-10"
        style={{ background: backgroundOf(sale.layout) }}
      >
        {sale.layout.bgImage && (
          <ImageEx url={sale.layout.bgImage} fit="fill" className="absolute inset-0 size-full" />
        )}
        <Header layout={sale.layout} endsAt={endsAt} onEnd={() => bloc.end()} />
        <ul
          ref={strip}
          className="relative flex gap-5 overflow-x-auto overscroll-x-contain px-5 [scrollbar-width:none]"
        >
          {items.map((item, index) => (
            <li key={item.productCode ?? index} className="w-[calc((100%-17px)/3.3)] shrink-0">
              <Product
                item={item}
                isSelected={index === place}
                isDimmed={
                  isDimmed && provider !== '' && item.provider.toLowerCase() !== provider.toLowerCase()
                }
                onTap={() => onTap(item)}
              />
            </li>
          ))}
        </ul>
      </div>
    </BaseCard>
  )
}

function backgroundOf({ bgColor }: FlashSaleLayout): string {
  const colors = (bgColor || 'F4A66E,EE6C0E').split(',').map((color) => hexToColor(color))
  return colors.length === 1 ? (colors[0] ?? '') : `linear-gradient(to right, ${colors.join(', ')})`
}

interface HeaderProps {
  layout: FlashSaleLayout
  endsAt: number | undefined
  onEnd: () => void
}

function Header({ layout: { title, titleImage, titleColor, clockColor }, endsAt, onEnd }: HeaderProps) {
  // From now on: the block may have been away for a while.
  const seconds = useMemo(() => endsAt && (endsAt - Date.now()) / 1000, [endsAt])
  return (
    <header
      className="relative flex h-50 items-center gap-10 px-10 pt-4 text-12"
      style={{ color: hexToColor(titleColor, 'white') }}
    >
      {/* What doesn't fit beside the title goes out of sight below it: each phone has letters of its own width. */}
      <div className="flex h-26 min-w-0 grow flex-wrap justify-between gap-x-10 overflow-hidden leading-26">
        <h2 className="h-26 max-w-full truncate text-18 font-bold">
          {titleImage || !title ? (
            <ImageEx
              url={titleImage || 'assets/flashsale_title.png'}
              alt={title || 'Flash sale'}
              className="h-26"
            />
          ) : (
            title
          )}
        </h2>
        {seconds !== undefined && <span>Kết thúc trong</span>}
      </div>
      {seconds !== undefined && (
        <div className="-mx-5 shrink-0">
          <PlainCountdown
            type="coin"
            time={seconds}
            textColor={titleColor || 'FFFFFF'}
            backgroundColor={clockColor || '000000'}
            onEnd={onEnd}
          />
        </div>
      )}
    </header>
  )
}

interface ProductProps {
  item: FlashSaleItem
  isSelected: boolean
  isDimmed: boolean
  onTap: () => void
}

function Product({ item, isSelected, isDimmed, onTap }: ProductProps) {
  const { image, flashSalePrice, quantity, soldQuantity } = item
  const isGone = isSoldOut(item)
  const discount = discountOf(item)
  return (
    <button
      type="button"
      disabled={isGone}
      aria-pressed={isSelected}
      onClick={onTap}
      className={`block w-full overflow-hidden rounded-4 border-2 bg-white text-left ${isSelected && !isGone ? 'border-primary' : 'border-transparent'} ${isDimmed ? 'opacity-30' : ''}`}
    >
      <span className="relative block aspect-square">
        <ImageEx url={image || 'assets/flash_sale/default_product.png'} className="size-full" />
        {isGone && (
          <span className="absolute inset-0 flex items-center justify-center bg-white/75">
            <span className="flex h-24 w-80 items-center justify-center rounded-12 bg-ink/50 text-12 font-bold text-white">
              Đã bán hết
            </span>
          </span>
        )}
      </span>
      <span className="flex h-25 items-center gap-3 overflow-hidden px-4 whitespace-nowrap max-[340px]:gap-1 max-[340px]:px-2">
        <b className="text-14 font-medium text-ink-soft max-[340px]:text-12">
          {formatCurrencyD(flashSalePrice)}
        </b>
        {discount !== undefined && (
          <span className="text-11 text-brand max-[340px]:text-10">-{discount}%</span>
        )}
      </span>
      <Progress sold={soldQuantity} of={quantity} />
    </button>
  )
}

function discountOf({ flashSalePrice, originalPrice }: FlashSaleItem): string | undefined {
  if (flashSalePrice === undefined || !originalPrice) return undefined
  return removeDecimalZeroFormat(Number((100 - (flashSalePrice / originalPrice) * 100).toFixed(1)))
}

/** What was sold so far. More than there was counts as all of it. */
function Progress({ sold, of: quantity }: { sold: number; of: number }) {
  const share = sold === 0 ? 0 : Math.min(sold / quantity, 1)
  const label = share === 0 ? 'Mở bán' : share < 0.8 ? `Đã bán ${sold}` : share < 1 ? 'Sắp hết' : 'Đã bán hết'
  return (
    <span
      className="mx-6 mb-4 flex h-15 items-center justify-center rounded-full text-11 whitespace-nowrap text-white"
      style={{ background: `linear-gradient(to right, #d52220 ${share * 100}%, #f47c7b 0)` }}
    >
      {label}
    </span>
  )
}
