/*
 * Lays out one day of a sale board: a heading with the date, then a ticket for each product. The
 * upper half of a ticket shows picture, name and prices; the lower half is whatever the `children`
 * function draws, which lets several boards share the layout.
 */
import type { ReactNode } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { TicketCard } from '@/common/ui/media/ticket-card'
import { formatCurrencyD } from '@/platform/format/money'
import type { SaleDay } from '../sale-api'

interface Facts {
  /**
   * An empty id is allowed: the list then uses the item's place as its key.
   */
  id: string
  name: string
  price: number
  originalPrice: number
  imageUrl?: string | undefined
}

interface DayTicketsProps<T> {
  /**
   * Its date may be missing. The heading is then left out and the first ticket gets four rounded
   * corners, instead of only the lower two that let it join the heading.
   */
  day: SaleDay<T>
  /** The lower half of a product's ticket. */
  children: (item: T) => ReactNode
}

/** What was sold on one day: a paper ticket for each product, hanging from the date. */
export const DayTickets = <T extends Facts>({ day: { day, items }, children }: DayTicketsProps<T>) => (
  <section className="pb-22 text-14 text-utility-ink">
    {day && (
      <h2 className="mx-10 flex h-50 items-center justify-center rounded-t-8 bg-[#f63e4b] font-bold text-white">
        Mở bán ngày: {day}
      </h2>
    )}
    <ul className="mx-16 flex flex-col gap-8">
      {items.map((item, place) => (
        <li key={item.id || place}>
          <TicketCard isVertical position={100} separatorColor="#9e9e9e80">
            <div className={`bg-white ${place === 0 && day ? 'rounded-b-8' : 'rounded-8'}`}>
              <Product {...item} />
              {children(item)}
            </div>
          </TicketCard>
        </li>
      ))}
    </ul>
  </section>
)

/**
 * It is handed the whole record but draws only the facts that the boards have in common.
 */
const Product = ({ imageUrl, name, price, originalPrice }: Facts) => (
  <div className="flex h-100 gap-12 pt-10 pr-10 pl-18">
    <ImageEx url={imageUrl} fit="cover" width={63} height={60} />
    <div className="min-w-0">
      <h3 className="line-clamp-2">{name}</h3>
      <p className="mt-6 flex items-end gap-8">
        <b>{formatCurrencyD(price)}</b>
        <s className="text-12 text-faint">{formatCurrencyD(originalPrice)}</s>
      </p>
    </div>
  </div>
)
