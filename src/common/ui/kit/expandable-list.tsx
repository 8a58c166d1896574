import { useState } from 'react'
import { HtmlView } from '../media/html-view'
import { ImageEx } from '../media/image-ex'
import { Badge } from './badge'
import { ExpandableContainer } from './expandable-container'

export interface ExpandableData {
  name: string
  price: string
  /** Empty when it is no other than the price. */
  originalPrice: string
  /** Such as "x2". */
  quantityText: string
  badges: readonly { text: string; backgroundColor: string; textColor: string; iconUrl?: string }[]
  isDisabled: boolean
}

interface ExpandableListProps {
  /** Whether it is open at first. */
  isExpanded: boolean
  /** Points up to what the list belongs to, in the middle or so many pixels from a side. */
  arrow?: { side: 'left' | 'right'; offset: number } | 'middle'
  /** May be HTML. */
  title: string
  iconUrl?: string | undefined
  items: readonly ExpandableData[]
  /** Looks of the texts in a row's second line. */
  priceClassName?: string
  originalPriceClassName?: string
  trailingClassName?: string
}

/** What a combo consists of, under a header that opens and closes it. */
export function ExpandableList({ isExpanded, arrow, title, iconUrl, items, ...looks }: ExpandableListProps) {
  const [isOpen, setIsOpen] = useState(isExpanded)
  return (
    <div>
      {arrow && (
        <div
          className="h-8 w-16 bg-surface [clip-path:polygon(50%_0,100%_100%,0_100%)]"
          style={{ marginLeft: arrowPlace(arrow) }}
        />
      )}
      <div className="rounded-8 bg-surface">
        <button
          type="button"
          aria-expanded={isOpen}
          onClick={() => setIsOpen(!isOpen)}
          className="flex w-full items-center px-12 pt-12 pb-10 text-left"
        >
          {iconUrl && <ImageEx url={iconUrl} width={12} height={12} className="mr-8" />}
          <span className="min-w-0 grow">
            <HtmlView html={title} />
          </span>
          <span className="grid shrink-0 justify-items-end pl-8 text-12 text-info *:col-start-1 *:row-start-1">
            <Fading isShown={isOpen}>Thu gọn</Fading>
            <Fading isShown={!isOpen}>Xem chi tiết</Fading>
          </span>
        </button>
        {items.length > 0 && (
          <ExpandableContainer isExpanded={isOpen} alignment="end">
            <ul className="flex flex-col gap-8 px-12 pb-10">
              {items.map((item, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a combo may hold the same product twice
                <Row key={place} item={item} {...looks} />
              ))}
            </ul>
          </ExpandableContainer>
        )}
      </div>
    </div>
  )
}

function arrowPlace(arrow: NonNullable<ExpandableListProps['arrow']>): number | string {
  if (arrow === 'middle') return 'calc(50% - 8px)'
  return arrow.side === 'left' ? arrow.offset : `calc(100% - ${arrow.offset + 16}px)`
}

/** One of two texts that take turns: the old one goes first. */
const Fading = ({ isShown, children }: { isShown: boolean; children: string }) => (
  <span
    aria-hidden={!isShown}
    className={`transition-opacity duration-150 ease-linear ${isShown ? 'delay-150' : 'opacity-0'}`}
  >
    {children}
  </span>
)

type RowProps = { item: ExpandableData } & Pick<
  ExpandableListProps,
  'priceClassName' | 'originalPriceClassName' | 'trailingClassName'
>

function Row({
  item,
  priceClassName = 'text-12 font-bold text-body',
  originalPriceClassName = 'text-12 text-muted line-through',
  trailingClassName = 'text-12 text-body',
}: RowProps) {
  const { name, price, originalPrice, quantityText, badges, isDisabled } = item
  const grey = isDisabled ? 'text-faint!' : ''
  return (
    <li data-testid="combo_product_item_label" className="rounded-4 bg-white p-8">
      <div className="flex items-center gap-8">
        <p className={`min-w-0 truncate text-12 text-body ${grey}`}>{name}</p>
        {badges.length > 0 && (
          <span className="flex shrink-0 gap-4">
            {badges.map((badge) => (
              <Badge key={badge.text} {...badge} radius={10} />
            ))}
          </span>
        )}
      </div>
      <div className="mt-8 flex items-baseline gap-4">
        {price && <span className={`${priceClassName} ${grey}`}>{price}</span>}
        {originalPrice && <s className={`${originalPriceClassName} ${grey}`}>{originalPrice}</s>}
        {quantityText && (
          <span className={`ml-auto truncate ${trailingClassName} ${grey}`}>{quantityText}</span>
        )}
      </div>
    </li>
  )
}
