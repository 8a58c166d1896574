import { ZorvoLogo } from '../kit/zorvo-logo'
import { ImageEx } from './image-ex'

interface BannerImageProps {
  url: string
  /** What it advertises. */
  alt?: string
  /** Gets the picture's own size in pixels, so that a carousel can take its shape. */
  onSizeResolved?: (size: { width: number; height: number }) => void
}

/** A rounded banner that fills the height it is given. */
export const BannerImage = ({ url, alt, onSizeResolved }: BannerImageProps) => (
  <div className="mx-4 grid h-full overflow-hidden rounded-10 bg-white">
    <ImageEx
      url={url}
      alt={alt}
      fit="cover"
      fadeIn
      className="size-full"
      loadingPlaceHolder={
        <span className="flex size-full items-center justify-center bg-surface">
          <ZorvoLogo width={32} color="var(--color-line-strong)" />
        </span>
      }
      onLoad={({ naturalWidth: width, naturalHeight: height }) => onSizeResolved?.({ width, height })}
    />
  </div>
)
