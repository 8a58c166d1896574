import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { formatCurrencyD } from '@/platform/format/money'
import { finalPrice, type Price } from './price-list'

interface PriceGridProps<P extends Price> {
  prices: readonly P[]
  /** One of them. */
  selected: P | undefined
  onSelect: (price: P) => void
  /** Stands in the corner, in place of the discount. */
  badgeOf?: (price: P) => string | undefined
  columns?: 2 | 3
  /** Says below what is in it. */
  hasDescription?: boolean
}

/** The prices of an operator, to choose one of them. What is sold out stays in sight. */
export const PriceGrid = <P extends Price>({
  prices,
  selected,
  onSelect,
  badgeOf,
  columns = 3,
  hasDescription = false,
}: PriceGridProps<P>) => (
  <ul className={`grid gap-6 ${columns === 2 ? 'grid-cols-2' : 'grid-cols-3'}`}>
    {prices.map((price, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a product may stand there twice, at two prices
      <li key={place} className="*:size-full">
        <PriceTile
          price={price}
          badge={badgeOf?.(price) ?? price.promoString}
          isSelected={price === selected}
          hasDescription={hasDescription}
          onTap={() => onSelect(price)}
        />
      </li>
    ))}
  </ul>
)

interface PriceTileProps {
  price: Price
  badge: string
  isSelected: boolean
  hasDescription: boolean
  onTap: () => void
}

function PriceTile({ price, badge, isSelected, hasDescription, onTap }: PriceTileProps) {
  const { isSoldOut, capacity, promoRate, description } = price
  const isCheaper = promoRate > 0
  const toPay = formatCurrencyD((isCheaper ? finalPrice(price) : price.price) || undefined)
  const look = isSoldOut
    ? 'border-transparent bg-line text-muted'
    : isSelected
      ? 'border-transparent bg-brand text-white'
      : 'border-utility-muted bg-white text-utility-ink'
  const badgeLook = isSelected
    ? ''
    : isSoldOut
      ? 'text-muted'
      : isCheaper
        ? 'bg-brand-tint text-primary'
        : 'text-primary'
  const quiet = isSelected ? 'text-white/60' : 'text-muted'
  return (
    <BouncingButton
      scaleFactor={0.9}
      disabled={isSoldOut}
      aria-pressed={isSelected}
      onPressed={onTap}
      className={`flex flex-col overflow-hidden rounded-4 border border-dashed pb-8 text-center ${look}`}
    >
      <span className={`h-18 w-full shrink-0 px-6 text-right font-semibold text-11 leading-18 ${badgeLook}`}>
        {badge}
      </span>
      <span className="flex w-full grow flex-col items-center justify-center gap-2 px-4 pt-4">
        <b className="font-semibold text-16">{capacity ?? toPay}</b>
        {isSoldOut ? (
          <span className="text-11">Tạm hết</span>
        ) : (
          (capacity !== undefined || isCheaper) && (
            <span className="flex flex-wrap justify-center gap-x-6 text-11">
              {capacity !== undefined && toPay}
              {isCheaper && <s className={quiet}>{formatCurrencyD(price.price)}</s>}
            </span>
          )
        )}
        {hasDescription && description && (
          <span className={`max-w-full truncate text-11 ${quiet}`}>{description}</span>
        )}
      </span>
    </BouncingButton>
  )
}
