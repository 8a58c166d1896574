import { ImageLoading } from '../kit/framed-image'
import { ImageEx } from '../media/image-ex'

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
