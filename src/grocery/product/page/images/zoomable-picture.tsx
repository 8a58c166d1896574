import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { after } from '@/platform/time/timer'
import { PictureGestures } from './picture-gestures'

interface ZoomablePictureProps {
  url: string
  alt: string
  placeholder: ReactNode
  /** One that has been moved out of view is small again when it comes back. */
  isCurrent: boolean
  onTap: () => void
  /** How far the picture has been slid away, from 0 to 1. */
  onSlide: (share: number) => void
  onClose: () => void
}

/** A picture that two fingers or a double tap make larger, and that is slid up or down to be put away. */
export function ZoomablePicture({ url, alt, placeholder, isCurrent, ...actions }: ZoomablePictureProps) {
  const picture = useRef<HTMLDivElement>(null)
  const gestures = useRef<PictureGestures>(undefined)
  const slide = useEffectEvent(actions.onSlide)
  const close = useEffectEvent(actions.onClose)
  useEffect(() => {
    if (!picture.current) return
    const own = new PictureGestures(picture.current, {
      onSlide: (share) => slide(share),
      onClose: () => close(),
    })
    gestures.current = own
    return () => own.stop()
  }, [])
  useEffect(() => {
    if (!isCurrent) gestures.current?.reset()
  }, [isCurrent])

  // A tap is one only when no second follows.
  const cancelTap = useRef<() => void>(undefined)
  useEffect(() => () => cancelTap.current?.(), [])
  const tap = ({ clientX, clientY }: { clientX: number; clientY: number }) => {
    if (cancelTap.current) {
      cancelTap.current()
      cancelTap.current = undefined
      gestures.current?.toggleZoom(clientX, clientY)
      return
    }
    cancelTap.current = after(250, () => {
      cancelTap.current = undefined
      actions.onTap()
    })
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: a look at the picture needs no keyboard
    <div onClick={tap} className="flex size-full touch-pan-x items-center">
      <div ref={picture} className="w-full will-change-transform">
        <ImageEx url={url} alt={alt} loadingPlaceHolder={placeholder} className="aspect-square w-full" />
      </div>
    </div>
  )
}
