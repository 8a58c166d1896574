import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import type { SaleInfo } from '../../base/products/sale-records'

interface SaleBannerProps {
  /** Holds the picture's place until it comes. */
  info: SaleInfo | undefined
  /** Width to height; `onRatio` tells the picture's own once it is known. */
  ratio: number
  onRatio: (ratio: number) => void
  onTap: () => void
}

/** A sale's own picture, which leads to its rules. */
export function SaleBanner({ info, ratio, onRatio, onTap }: SaleBannerProps) {
  if (!info) {
    return (
      <div className="px-16">
        <div style={{ aspectRatio: ratio }}>
          <ShimmerContainer className="size-full rounded-6" />
        </div>
      </div>
    )
  }
  if (info.banner.link === '') return null
  return (
    <BouncingButton scaleFactor={0.98} onPressed={onTap} className="block w-full px-16">
      <span className="grid" style={{ aspectRatio: ratio }}>
        <ImageEx
          url={info.banner.link}
          alt={info.title || 'Thể lệ'}
          fit="fill"
          className="size-full overflow-hidden rounded-6"
          onLoad={({ naturalWidth, naturalHeight }) =>
            naturalHeight > 0 && onRatio(naturalWidth / naturalHeight)
          }
        />
      </span>
    </BouncingButton>
  )
}

/** Until the picture is there. */
export const usualBannerRatio = 750 / 190
