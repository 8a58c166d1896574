import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { shareToSystem } from '@/platform/device/social-share'
import type { MetaData } from '../goods/meta-data'
import { useShortLink } from './use-short-link'

interface SharedLinkIconProps {
  /** What is shared now: asked at the tap. */
  getMetaData: () => MetaData | undefined
  /** A CSS colour. */
  color?: string
  /** The space around the icon. */
  className?: string
}

/** Shares a page from its app bar. */
export function SharedLinkIcon({ getMetaData, color = 'white', className = '' }: SharedLinkIconProps) {
  const { isLoading, getShortLink } = useShortLink()
  const shareLink = async () => {
    const link = await getShortLink(getMetaData())
    if (link) void shareToSystem(link)
  }
  return (
    <button
      type="button"
      aria-label="Chia sẻ"
      onClick={() => void shareLink()}
      className={`box-content flex size-24 items-center justify-center ${className}`}
    >
      {isLoading ? (
        <ShareLoading />
      ) : (
        <ZVResourceImage image="icon24_share" width={24} height={24} iconColor={color} />
      )}
    </button>
  )
}

/** Takes the icon's place while the link is made. */
export const ShareLoading = () => (
  <CircularLoading size={16} lineWidth={2} color="var(--color-brand)" trackColor="var(--color-line-strong)" />
)
