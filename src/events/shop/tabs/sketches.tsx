/*
 * Draws the grey shapes shown while parts of a tab load, sized so that little moves when the
 * content comes. Small pieces, a line, a picture and a product card, are put together into rows,
 * strips and grids. Sketch wraps many of these groups and announces the loading once for the whole
 * group, so the shapes inside need no label. Size classes count in pixels here.
 */
import type { ReactNode } from 'react'
import { ImageLoading } from '@/common/ui/kit/framed-image'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'

/* What stands in for the parts of a tab until they have come. */

const Sketch = ({ className = '', children }: { className?: string; children: ReactNode }) => (
  <div role="status" aria-label="Đang tải" className={className}>
    {children}
  </div>
)

/**
 * The caller gives the width; the height is fixed.
 */
const Line = ({ className }: { className: string }) => (
  <div className={`h-11 rounded-full bg-line ${className}`} />
)

const Picture = () => (
  <div className="overflow-hidden rounded-t-8 opacity-60">
    <ImageLoading ratio="ZvdsImage11" />
  </div>
)

/**
 * The places from 0, so range(3) gives 0, 1, 2. The shapes never change order, so a place can
 * serve as key.
 */
const range = (count: number) => Array.from({ length: count }, (_, place) => place)

/**
 * The ratio fits a column of the grid on a page 375 wide: (375 - 32 - 8) / 2 = 167.5. The
 * automatic margin pushes the last two lines to the bottom of the card.
 */
const ProductSketch = () => (
  <div className="flex aspect-[167/276] flex-col gap-8 rounded-8 bg-white pb-12">
    <Picture />
    <div className="flex grow flex-col gap-8 px-8">
      <Line className="w-full" />
      <Line className="w-1/2" />
      <Line className="mt-auto w-1/3" />
      <Line className="w-7/10" />
    </div>
  </div>
)

/** Cards of a grid of products. */
export const ProductSketches = ({ count = 10 }: { count?: number }) => (
  <Sketch className="grid grid-cols-2 gap-8 py-8">
    {range(count).map((place) => (
      <ProductSketch key={place} />
    ))}
  </Sketch>
)

/** The products at the end of a tab, with their sortings. */
export const ProductListSketch = () => (
  <div>
    <div className="flex h-40 items-center gap-8 bg-white px-16">
      {range(4).map((place) => (
        <ShimmerContainer key={place} className="h-24 grow rounded-4" />
      ))}
    </div>
    <div className="px-16">
      <ProductSketches />
    </div>
  </div>
)

export const BannerSketch = () => <ShimmerContainer className="mx-16 my-8 h-112 rounded-8" />

export const VideoSketch = () => <ShimmerContainer className="mx-16 my-8 aspect-video rounded-8" />

/**
 * The cards don't shrink, and what goes past the edge is cut off. On a page 375 wide, 16 + 310 + 8
 * leaves 41 for the second card, which hints at a row that scrolls.
 */
export const VoucherSketch = () => (
  <Sketch className="flex gap-8 overflow-hidden py-8 pl-16">
    {range(2).map((place) => (
      <ShimmerContainer key={place} className="h-94 w-310 shrink-0 rounded-8" />
    ))}
  </Sketch>
)

/**
 * Shared by the strips for collections, today's sale and live videos, which differ in number and
 * size of items.
 */
interface StripSketchProps {
  count: number
  /** Of each item. */
  className: string
}

/**
 * Items keep their width, and the strip cuts off those that don't fit: four of 132 with three gaps
 * of 8 take 552, more than a phone is wide.
 */
const StripSketch = ({ count, className }: StripSketchProps) => (
  <Sketch className="my-8 overflow-hidden bg-white p-16">
    <ShimmerContainer className="mb-12 h-20 w-1/2 rounded-4" />
    <div className="flex gap-8">
      {range(count).map((place) => (
        <div key={place} className={`shrink-0 overflow-hidden rounded-8 border border-line ${className}`}>
          <Picture />
          <Line className="m-8" />
          <Line className="m-8 w-1/2" />
        </div>
      ))}
    </div>
  </Sketch>
)

/** A collection in one row. */
export const CollectionSketch = () => <StripSketch count={4} className="h-240 w-132" />
export const TodaySaleSketch = () => <StripSketch count={4} className="h-155 w-100" />
/**
 * Three are enough here: 3 × 120 + 2 × 8 = 376, which with the padding already reaches past a page
 * of 375. The items have a background of their own to stand out from the white strip.
 */
export const LiveSketch = () => <StripSketch count={3} className="h-155 w-120 bg-surface" />

/** A collection as a grid. */
export const HighlightSketch = () => (
  <div className="my-8 px-16">
    <ShimmerContainer className="my-12 h-20 w-1/2 rounded-4" />
    <ProductSketches count={6} />
  </div>
)

/**
 * Ten rows of 60 with nine gaps of 8 come to 672 in height.
 */
export const CollectionRowSketches = () => (
  <Sketch className="flex flex-col gap-8">
    {range(10).map((place) => (
      <div key={place} className="flex h-60 items-center gap-12 rounded-8 bg-white px-12">
        <ShimmerContainer className="size-40 rounded-4" />
        <div className="flex flex-col gap-8">
          <Line className="w-150" />
          <Line className="w-100" />
        </div>
      </div>
    ))}
  </Sketch>
)

/**
 * The picture is a square as high as the row less its padding: 130 - 16 = 114. Seven rows with
 * their gaps take 958.
 */
export const SaleRowSketches = ({ count = 7 }: { count?: number }) => (
  <Sketch className="flex flex-col gap-8">
    {range(count).map((place) => (
      <div key={place} className="flex h-130 gap-12 rounded-8 bg-white p-8">
        <ShimmerContainer className="aspect-square h-full rounded-8" />
        <div className="flex grow flex-col justify-center gap-8">
          <Line className="w-full" />
          <Line className="w-2/3" />
          <Line className="w-1/2" />
          <Line className="w-1/3" />
        </div>
      </div>
    ))}
  </Sketch>
)

/**
 * Six cards make three rows. The picture grows into whatever height the ratio leaves above the
 * line, so it needs none of its own.
 */
export const LiveCardSketches = () => (
  <Sketch className="grid grid-cols-2 gap-8 pt-8">
    {range(6).map((place) => (
      <div key={place} className="flex aspect-[175/257] flex-col gap-12 overflow-hidden rounded-6 bg-white">
        <ShimmerContainer className="grow" />
        <Line className="mx-8 mb-12 w-2/3" />
      </div>
    ))}
  </Sketch>
)
