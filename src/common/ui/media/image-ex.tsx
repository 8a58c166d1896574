import { type CSSProperties, type ReactNode, useState } from 'react'
import { pictureAddress } from './picture-address'

export interface ImageExProps {
  /** A web address, or the path of one of the firm's own pictures: "assets/payment/person.png". */
  url: string | undefined
  /** What it shows; empty where a text beside it says the same. */
  alt?: string | undefined
  /** Its size before it has loaded, here or in `className`. */
  width?: number | string | undefined
  height?: number | string | undefined
  className?: string
  fit?: 'contain' | 'cover' | 'fill' | 'none'
  /** Where it lies in its box, as in `object-position`. */
  alignment?: string
  /** Draws its opaque parts in this colour. A server that refuses to share the picture gets it drawn as it is. */
  color?: string | undefined
  /** Milliseconds in which it appears; `true` means 350. */
  fadeIn?: boolean | number
  /** Stands there until it has loaded, and when it can't be. */
  loadingPlaceHolder?: ReactNode
  /** Told once the picture stands there, with its `naturalWidth` and `naturalHeight`. */
  onLoad?: ((picture: HTMLImageElement) => void) | undefined
  /** The package that the path belongs to. */
  packageName?: string
}

/** The picture view: one element, lazily loaded, that keeps its size whatever becomes of the picture. */
export function ImageEx({
  url,
  packageName,
  loadingPlaceHolder,
  color,
  fadeIn,
  onLoad,
  ...look
}: ImageExProps) {
  const { alt = '', width, height, className = '', fit = 'contain', alignment } = look
  const address = pictureAddress(url, packageName)
  const [lastFailure, setFailure] = useState<Failure>()
  const failure = lastFailure?.address === address ? lastFailure : undefined
  if (!address || failure?.wasTinted === false)
    return <DefaultImage {...look}>{loadingPlaceHolder}</DefaultImage>

  const isRemote = /^(https?:)?\/\//i.test(address)
  const isTinted = !!color && !failure
  const picture = (
    <img
      // A new address must not show the old picture until it has loaded.
      key={`${address} ${isTinted}`}
      src={address}
      alt={alt}
      loading={isRemote ? 'lazy' : undefined}
      decoding={isRemote ? 'async' : 'sync'}
      crossOrigin={isTinted && isRemote ? 'anonymous' : undefined}
      draggable={false}
      className={`peer ${className}`}
      style={{
        width,
        height,
        objectFit: fit,
        objectPosition: alignment,
        ...(isTinted && tint(address, color, fit, alignment)),
      }}
      onLoad={({ currentTarget }) => {
        currentTarget.dataset.loaded = fadeIn && appear(currentTarget, fadeIn) ? 'fading' : ''
        onLoad?.(currentTarget)
      }}
      onError={() => {
        setFailure({ address, wasTinted: isTinted })
        // An offline phone gets it later: nobody else asks for it again.
        if (!navigator.onLine) addEventListener('online', () => setFailure(undefined), { once: true })
      }}
    />
  )
  if (!loadingPlaceHolder) return picture
  return (
    <span className="grid *:col-start-1 *:row-start-1">
      {picture}
      <DefaultImage {...look} alt="" className={`${placeholder} ${className}`}>
        {loadingPlaceHolder}
      </DefaultImage>
    </span>
  )
}

interface Failure {
  address: string
  /** Its plain form may still be shown. */
  wasTinted: boolean
}

type DefaultImageProps = Pick<ImageExProps, 'alt' | 'width' | 'height' | 'className'> & {
  children?: ReactNode
}

/** An empty box of a picture's size, or something in its place. */
export const DefaultImage = ({ alt, width, height, className = '', children }: DefaultImageProps) => (
  <span
    {...(alt && { role: 'img', 'aria-label': alt })}
    className={`block overflow-hidden ${className}`}
    style={{ width, height }}
  >
    {children}
  </span>
)

/** The picture's shape cut out of the colour; its own pixels are moved out of the box. */
function tint(address: string, color: string, fit: string, alignment = 'center'): CSSProperties {
  const size = fit === 'fill' ? '100% 100%' : fit === 'none' ? 'auto' : fit
  const mask = `url(${JSON.stringify(address)}) ${alignment} / ${size} no-repeat`
  return { backgroundColor: color, objectPosition: '-9999px', WebkitMask: mask, mask }
}

// What shimmers unseen would have the page drawn anew for every frame.
const placeholder =
  'peer-data-loaded:invisible peer-data-loaded:opacity-0 peer-data-loaded:**:animate-none peer-data-[loaded=fading]:transition-[opacity,visibility] peer-data-[loaded=fading]:duration-150'

const seen = new Set<string>()

/** What has been shown before stands there at once. */
function appear(picture: HTMLImageElement, duration: number | true): boolean {
  if (seen.has(picture.src)) return false
  seen.add(picture.src)
  picture.animate([{ opacity: 0 }, { opacity: 1 }], {
    duration: duration === true ? 350 : duration,
    easing: 'ease-in',
  })
  return true
}
