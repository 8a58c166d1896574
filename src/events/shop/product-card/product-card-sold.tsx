/*
 * Shows how well a product sells, how it is rated and where it is stored. A product with a stock
 * total of at least 1 gets a progress bar; otherwise a line tells how often it was ordered, with
 * the server's own text preferred over the computed one. Both rows have a fixed height of 16 and
 * stay when they have nothing to say, so that cards keep their height.
 */
import { removeDecimalZeroFormat } from '@/platform/format/number'
import { soldOf } from '../../base/products/event-product'
import { compactCount } from '../base/short-amounts'
import type { ProductUI } from './product-ui'

/** How a limited stock sells, or else how often the product was bought. */
export const ProductCardSold = ({
  stockTotal = 0,
  remaining = 0,
  orderCount = 0,
  orderCountText,
}: ProductUI) => (
  <div className="h-16">
    {stockTotal >= 1 ? (
      <ProductCardSoldProgress remaining={remaining} stockTotal={stockTotal} />
    ) : (
      orderCount >= 1 && (
        <p className="truncate pt-4 text-11 leading-12">
          Đã bán {orderCountText || compactCount(orderCount)}
        </p>
      )
    )}
  </div>
)

interface ProductCardSoldProgressProps {
  remaining: number
  stockTotal: number
}

/**
 * Turns the stock into a label and a filled share, and adds a flame once all is sold.
 */
export function ProductCardSoldProgress({ remaining, stockTotal }: ProductCardSoldProgressProps) {
  const { count, share } = soldOf({ quantity: stockTotal, remain: remaining })
  // Sold out is tested first, since a full share is also above 0. With 50 in stock, 0 remaining
  // gives the sold-out label, 20 remaining gives 30 sold, and 50 remaining gives a share of 0 and
  // the label for a sale just opened.
  const label = share === 1 ? 'Cháy hàng' : share > 0 ? `Đã bán ${count}` : 'Mở bán'
  return (
    <div className="relative h-16 pt-3">
      <ProgressBar label={label} value={share} />
      {share === 1 && (
        <svg viewBox="0 0 12 16" className="absolute bottom-0 left-0 h-16 w-12" aria-hidden="true">
          <path
            d="M6.5 0c.5 3 4.9 4.800 5.200 9.300C11.900 13 9.300 16 6 16S0 13.400 0 10c0-2.600 1.600-3.900 2.300-6C3.300 4.700 3.900 5.500 4 6.500 5.400 5.200 6.600 2.800 6.500 0z"
            fill="#ff8a00"
          />
          <path
            d="M6.300 7c.3 1.800 2.500 2.800 2.500 5.300C8.800 14 7.600 15.300 6 15.300S3.200 14 3.200 12.300c0-1.300.7-2 1.100-3 .5.3.8.7.9 1.200C5.900 9.700 6.300 8.500 6.300 7z"
            fill="#ffd133"
          />
        </svg>
      )}
    </div>
  )
}

interface ProgressBarProps {
  label: string
  /** From 0 to 1. */
  value: number
}

/**
 * A value of 0.6 fills 60% of the width. The label is `relative` so that it is painted above the
 * absolutely placed fill, which would otherwise cover it.
 */
export const ProgressBar = ({ label, value }: ProgressBarProps) => (
  <div className="relative h-13 overflow-hidden rounded-8 bg-brand-line text-center text-11 leading-13 text-white">
    <div className="absolute inset-y-0 left-0 rounded-8 bg-[#d52220]" style={{ width: `${value * 100}%` }} />
    <span className="relative">{label}</span>
  </div>
)

/**
 * A rating is rounded to one decimal and loses a trailing zero: 4.56 becomes 4.6 and 4.0 becomes
 * 4. A rating of 0 counts as none. Its span stays even then, so that the city keeps to the right
 * edge.
 */
export const ProductCardRatingAndWarehouse = ({
  rating = 0,
  warehouseCity,
}: Pick<ProductUI, 'rating' | 'warehouseCity'>) => (
  <div className="flex h-16 items-center justify-between gap-4 pt-4 text-11 leading-12">
    <span className="flex shrink-0 items-center gap-2">
      {rating !== 0 && (
        <>
          {removeDecimalZeroFormat(Number(rating.toFixed(1)))}/5
          <svg viewBox="0 0 12 12" className="size-12" aria-hidden="true">
            <path
              d="M6 .8l1.600 3.400 3.700.5-2.700 2.600.7 3.700L6 9.200 2.700 11l.7-3.700L.7 4.700l3.700-.5z"
              fill="#fdd835"
            />
          </svg>
        </>
      )}
    </span>
    <span className="truncate">{warehouseCity}</span>
  </div>
)
