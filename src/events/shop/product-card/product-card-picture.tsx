/*
 * Draws the pictorial parts of a product card: the square photo with its overlays, the brand's
 * badge and the row of event banners. Each takes plain values and holds no state, and an optional
 * image that is missing or empty draws nothing. The badge places itself absolutely, so the caller
 * has to put it in a `relative` box.
 */
import { ImageLoading } from '@/common/ui/kit/framed-image'
import { ImageEx } from '@/common/ui/media/image-ex'
import type { EventBannerUI, ProductUI } from './product-ui'

interface ProductCardImageSquareProps extends Pick<ProductUI, 'image' | 'eventFrame' | 'hasVideo'> {
  isSponsored?: boolean
}

/**
 * The order of the children is their order of painting: the event's frame covers the photo, and
 * the sponsor's label and the video sign come later, so the frame can't hide them.
 */
export const ProductCardImageSquare = ({
  image,
  eventFrame,
  hasVideo = false,
  isSponsored = false,
}: ProductCardImageSquareProps) => (
  <div className="relative aspect-square overflow-hidden rounded-t-8">
    <ImageEx
      url={image}
      fit="cover"
      fadeIn={450}
      className="aspect-square w-full"
      loadingPlaceHolder={<ImageLoading ratio="ZvdsImage11" />}
    />
    {eventFrame && <ImageEx url={eventFrame} fit="fill" className="absolute inset-0 size-full" />}
    {isSponsored && (
      <span className="absolute top-4 right-4 rounded-8 bg-white px-4 py-2 text-10 font-medium text-muted shadow-[0_4px_8px_#0000001e]">
        Tài trợ
      </span>
    )}
    {hasVideo && (
      <svg
        viewBox="0 0 24 24"
        role="img"
        aria-label="Có video"
        className="absolute right-4 bottom-12 size-24"
      >
        <circle cx="12" cy="12" r="12" fill="#0f1e29" opacity="0.5" />
        <path d="M9.5 7.2l7.5 4.8-7.5 4.8z" fill="white" />
      </svg>
    )}
  </div>
)

export const ProductCardBrandBadge = ({ image }: { image: string | undefined }) =>
  image && <ImageEx url={image} className="absolute top-0 left-0 h-16" />

/**
 * Without banners this is an empty row that takes no height.
 */
export const EventBadgeItemsRow = ({ banners = [] }: { banners?: readonly EventBannerUI[] | undefined }) => (
  <div className="flex">
    {banners.map(({ image }) => (
      <ImageEx key={image} url={image} className="h-16" />
    ))}
  </div>
)
