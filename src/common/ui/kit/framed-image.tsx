import type { ReactNode } from 'react'
import { ImageEx } from '../media/image-ex'
import { ZorvoLogo } from './zorvo-logo'

/** The sides: `ZvdsImage169` is 16 wide and 9 high. */
export type ImageRatio =
  | 'ZvdsImageCircle'
  | 'ZvdsImage11'
  | 'ZvdsImage916'
  | 'ZvdsImage43'
  | 'ZvdsImage41'
  | 'ZvdsImage169'
  | 'ZvdsImage329'
  | 'ZvdsImage649'

interface LoadingProps {
  ratio: ImageRatio
  /** All the width there is, if absent. */
  sizeWidth?: number | undefined
  /** Stands on the grey ground in place of the brand's mark. */
  placeholder?: ReactNode
}

interface ImageProps extends LoadingProps {
  imageUrl: string | undefined
  alt?: string
}

/** A picture whose height follows from its width. */
export const FramedImage = ({ imageUrl, alt, ...shape }: ImageProps) => (
  <ImageEx
    url={imageUrl}
    alt={alt}
    fit="fill"
    width={shape.sizeWidth ?? '100%'}
    className={`overflow-hidden ${shape.sizeWidth ? 'shrink-0' : ''} ${shapes[shape.ratio]}`}
    loadingPlaceHolder={<ImageLoading {...shape} />}
  />
)

/** Holds a picture's place. */
export function ImageLoading({ ratio, sizeWidth, placeholder }: LoadingProps) {
  const isTiny = sizeWidth !== undefined && sizeWidth <= 24
  return (
    <span
      className={`relative block overflow-hidden bg-line ${shapes[ratio]}`}
      style={{ width: sizeWidth ?? '100%' }}
    >
      <span className="absolute inset-0 flex items-center justify-center [&>svg]:max-h-3/4">
        {placeholder ?? <ZorvoLogo width={isTiny ? 14 : 24} color="white" />}
      </span>
    </span>
  )
}

const shapes: Record<ImageRatio, string> = {
  ZvdsImageCircle: 'aspect-square rounded-full',
  ZvdsImage11: 'aspect-square',
  ZvdsImage916: 'aspect-9/16',
  ZvdsImage43: 'aspect-4/3',
  ZvdsImage41: 'aspect-4/1',
  ZvdsImage169: 'aspect-16/9',
  ZvdsImage329: 'aspect-32/9',
  ZvdsImage649: 'aspect-64/9',
}
