import { ImageLoading } from '@/common/ui/kit/framed-image'
import { ImageEx } from '@/common/ui/media/image-ex'

/** A square product picture as wide as its place, which fades in over the grey placeholder. */
export const SquareProductImage = ({ image, alt }: { image: string; alt?: string }) => (
  <ImageEx
    url={image}
    alt={alt}
    fit="cover"
    fadeIn={450}
    className="aspect-square w-full"
    loadingPlaceHolder={<ImageLoading ratio="ZvdsImage11" />}
  />
)
