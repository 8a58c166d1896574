import { ImageEx } from '@/common/ui/media/image-ex'

interface BlockPictureProps {
  url: string
  /** The picture's own size; one without it takes its height once it has loaded. */
  width: number | undefined
  height: number | undefined
  /** What it shows. */
  text?: string
  /** Without it the picture is only looked at. */
  onTap?: (() => void) | undefined
  className?: string
}

/** A picture as wide as its place. */
export function BlockPicture({ url, width, height, text = '', onTap, className = '' }: BlockPictureProps) {
  const picture = (
    <ImageEx
      url={url}
      alt={text}
      className="size-full"
      loadingPlaceHolder={<span className="block size-full bg-line/40" />}
    />
  )
  const style = width && height ? { aspectRatio: width / height } : {}
  return onTap ? (
    <button
      type="button"
      aria-label={text || 'Xem chi tiết'}
      className={`block w-full ${className}`}
      style={style}
      onClick={onTap}
    >
      {picture}
    </button>
  ) : (
    <div className={className} style={style}>
      {picture}
    </div>
  )
}
