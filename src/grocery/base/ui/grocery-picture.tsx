import type { ReactNode } from 'react'
import { ZorvoLogo } from '@/common/ui/kit/zorvo-logo'
import { ImageEx, type ImageExProps } from '@/common/ui/media/image-ex'

interface ImageProps extends Omit<ImageExProps, 'loadingPlaceHolder' | 'fadeIn' | 'packageName'> {
  /**
   * Stands there until the picture has loaded, and when it can't be, in place of the brand's mark on grey; `null` leaves
   * the place empty.
   */
  placeholder?: ReactNode
  isFade?: boolean
}

/** A picture of the grocery's services, such as a product's. */
export const GroceryPicture = ({ placeholder, isFade = true, className = '', ...picture }: ImageProps) => (
  <ImageEx
    {...picture}
    // Dozens stand on a page: each is one element.
    className={placeholder === undefined ? `not-data-loaded:brand-ground ${className}` : className}
    fadeIn={isFade && 400}
    loadingPlaceHolder={placeholder}
  />
)

/** The brand's mark on grey, as large as the picture that is missing. */
export const ImagePlaceHolder = () => (
  <span className="flex size-full items-center justify-center bg-surface [&>svg]:h-2/5 [&>svg]:max-h-32">
    <ZorvoLogo width={32} color="var(--color-line-strong)" />
  </span>
)
