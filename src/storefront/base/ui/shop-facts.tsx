import { Fragment, type ReactNode } from 'react'
import { Divider } from '@/common/ui/kit/divider'
import { PinSign } from './pin-sign'

interface ShopFactsProps {
  /** The pictures that mark what kind of shop it is. */
  marks?: ReactNode
  /** Nothing where the shop's rating isn't shown. */
  rating?: string | undefined
  /** As the service writes it. */
  distance: string
  className?: string
}

/** What one line says of a shop, with strokes in between. */
export function ShopFacts({ marks, rating, distance, className = '' }: ShopFactsProps) {
  const facts = {
    marks,
    rating: rating && (
      <>
        <svg viewBox="0 0 24 24" className="size-14 shrink-0 fill-[#ffc600]" aria-hidden="true">
          <path d="M12 1.5l3.24 6.56 7.24 1.05-5.24 5.11 1.24 7.21L12 18.02l-6.48 3.41 1.24-7.21-5.24-5.11 7.24-1.05z" />
        </svg>
        <span className="sr-only">Đánh giá</span>
        {rating}
      </>
    ),
    distance: distance && (
      <>
        <PinSign className="size-14" />
        <span className="sr-only">Cách bạn</span>
        <span className="truncate">{distance}</span>
      </>
    ),
  }
  const given = Object.entries(facts).filter(([, fact]) => fact)
  return (
    <span className={`flex h-16 min-w-0 items-center gap-6 text-12 text-muted ${className}`}>
      {given.map(([name, fact], place) => (
        <Fragment key={name}>
          {place > 0 && <Divider size="LineVertical" height={12} />}
          <span className="flex min-w-0 items-center gap-4">{fact}</span>
        </Fragment>
      ))}
    </span>
  )
}
