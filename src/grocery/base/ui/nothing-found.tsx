import { WideButton } from '@/common/ui/kit/buttons'
import type { NameImage } from '@/common/ui/media/name-image'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { GroceryPicture } from './grocery-picture'

interface EmptyProps {
  image?: NameImage
  /** A server's picture in place of the shared one. */
  imageUrl?: string | undefined
  title?: string | undefined
  message: string
  /** Without it there is no button. */
  buttonText?: string | undefined
  onPressed?: () => void
  /** The space around the picture. */
  imageClassName?: string
}

/** Stands where there is nothing to show, and says what to do about it. */
export const NothingFound = ({
  image = 'img_questioning',
  imageUrl,
  title,
  message,
  buttonText,
  onPressed,
  imageClassName = 'pt-40 pb-24',
}: EmptyProps) => (
  <div className="flex flex-col items-center px-16 text-center">
    <div className={imageClassName}>
      {imageUrl === undefined ? (
        <ZVResourceImage image={image} width={140} height={140} alignment="top" />
      ) : (
        <GroceryPicture url={imageUrl} width={140} height={140} />
      )}
    </div>
    {title && <h2 className="line-clamp-2 text-16 font-medium text-body">{title}</h2>}
    <p className="mt-8 line-clamp-2 text-muted">{message}</p>
    {buttonText ? (
      <WideButton label={buttonText} onTap={onPressed} className="mt-24" />
    ) : (
      <div className="h-40" />
    )}
  </div>
)

interface ErrorProps {
  image?: NameImage
  onRetry: () => void
}

/** The same for what couldn't be loaded. */
export const LoadingFailed = ({ image = 'img_mascot_error', onRetry }: ErrorProps) => (
  <NothingFound
    image={image}
    title="Không tải được dữ liệu."
    message="Thử lại sau bạn nhé."
    buttonText="Thử lại"
    onPressed={onRetry}
  />
)
