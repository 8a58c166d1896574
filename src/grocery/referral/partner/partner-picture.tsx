import type { ReactNode } from 'react'
import { ImageEx, type ImageExProps } from '@/common/ui/media/image-ex'

type PartnerPictureProps = Pick<ImageExProps, 'width' | 'height' | 'className' | 'fit' | 'alignment'> & {
  /** Below the package's assets: "icons/icon16_filter.svg". */
  name: string
}

/** One of the partner programme's own pictures. */
export const PartnerPicture = ({ name, ...look }: PartnerPictureProps) => (
  <ImageEx {...look} packageName="gr_referral" url={`assets/${name}`} />
)

interface PictureGroundProps {
  name: string
  /** Stands there until the picture has come: texts can be read without it. */
  color: string
  className?: string
  children: ReactNode
}

/** Content on a picture as large as itself. */
export const PictureGround = ({ name, color, className = '', children }: PictureGroundProps) => (
  <section className={`relative isolate overflow-hidden ${className}`} style={{ background: color }}>
    <PartnerPicture name={name} fit="fill" width="100%" height="100%" className="absolute inset-0 -z-1" />
    {children}
  </section>
)
