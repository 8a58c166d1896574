import { WideButton } from '@/common/ui/kit/buttons'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

interface LoyaltyErrorPageProps {
  image?: NameImage
  /** A server's picture in place of the shared one. */
  imageUrl?: string
  title: string
  subtitle: string
  buttonText: string
  onTap: () => void
  /** Where the button leads away, and another try may help. */
  onRetry?: () => void
}

/** Stands in place of points and ranks that there are none of, or that couldn't be loaded. */
export const LoyaltyErrorPage = ({
  image = 'img_chi1',
  imageUrl,
  title,
  subtitle,
  buttonText,
  onTap,
  onRetry,
}: LoyaltyErrorPageProps) => (
  <div className="min-h-0 grow overflow-y-auto bg-surface px-16 pb-24 text-center">
    {imageUrl ? (
      <GroceryPicture url={imageUrl} className={picture} />
    ) : (
      <ZVResourceImage image={image} alignment="top" className={picture} />
    )}
    <h2 className="mt-16 line-clamp-2 text-16 font-medium">{title}</h2>
    <p className="mt-8 mb-24 line-clamp-2 text-muted">{subtitle}</p>
    {onRetry && <WideButton label="Thử lại" onTap={onRetry} className="mb-8" />}
    <WideButton label={buttonText} onTap={onTap} style={onRetry ? 'Secondary' : 'Primary'} />
  </div>
)

const picture = 'aspect-[375/210] w-full'
