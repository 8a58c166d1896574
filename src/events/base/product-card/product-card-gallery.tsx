/*
 * Draws one product as a card in two forms, upright for a grid and lying for a list. Both hand the
 * same data to the picture and to the rows, and differ in the spacing they pass: 8 where the rows
 * must keep off the card's edge, 0 where the list card's own padding does so.
 */
import type { LayoutProductCardGallery, ZVDSProductCardData } from './layout-product-card-gallery'
import { ProductCardRows } from './product-card-rows'
import { SquareProductImage } from './square-product-image'

interface ProductCardProps {
  layout: LayoutProductCardGallery
  data: ZVDSProductCardData
}

/** A product in a grid: its picture above what there is to say. */
export const ProductCardGallery = ({ layout, data }: ProductCardProps) => (
  <article className="overflow-hidden rounded-8 bg-white">
    <ProductPicture data={data} />
    <ProductCardRows layout={layout} data={data} spacing={8} />
  </article>
)

/** A product in a list: its picture beside what there is to say. */
export const ProductCardList = ({ layout, data }: ProductCardProps) => (
  <article className="flex min-h-136 items-start gap-8 overflow-hidden rounded-8 bg-white px-8 pt-8">
    <div className="w-120 shrink-0 overflow-hidden rounded-4">
      <ProductPicture data={data} />
    </div>
    <div className="min-w-0 grow">
      <ProductCardRows layout={layout} data={data} spacing={0} />
    </div>
  </article>
)

interface ProductPictureProps {
  data: Pick<ZVDSProductCardData, 'image' | 'hasVideo' | 'outOfStock'>
}

/**
 * The wrapper's classes lay every child but the first over the picture, so the image must stay
 * first: it alone gives the box its height. The sold-out veil has no size of its own and stretches
 * over the whole picture, while the play sign has a fixed size and is centred by its auto margins.
 * It comes last and so lies above the veil when both are shown.
 */
export const ProductPicture = ({ data: { image, hasVideo, outOfStock } }: ProductPictureProps) => (
  <div className="relative *:not-first:absolute *:not-first:inset-0 *:not-first:m-auto">
    <SquareProductImage image={image} />
    {outOfStock && (
      <div className="flex items-center justify-center bg-white/50">
        <span className="flex h-32 w-82 items-center justify-center rounded-16 bg-ink/50 text-12 font-medium text-white">
          Đã bán hết
        </span>
      </div>
    )}
    {hasVideo && (
      <svg viewBox="0 0 40 40" className="size-40" role="img" aria-label="Có video">
        <circle cx="20" cy="20" r="16" className="fill-ink/50" />
        <path d="M16.5 13.5v13l10-6.5z" fill="white" />
      </svg>
    )}
  </div>
)
