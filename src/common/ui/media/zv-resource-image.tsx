import { useLayoutEffect } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { ImageEx, type ImageExProps } from './image-ex'
import type { NameImage } from './name-image'
import { imageCubitOf } from './resource-images'

interface ZVResourceImageProps
  extends Pick<ImageExProps, 'alt' | 'width' | 'height' | 'className' | 'fit' | 'alignment'> {
  image: NameImage
  /** Draws its opaque parts in this colour; `currentColor` for the text's. */
  iconColor?: string | undefined
  placeholder?: ImageExProps['loadingPlaceHolder']
}

/** A shared icon or illustration by its name, from the device once it has been shown. */
export function ZVResourceImage({ image, iconColor, placeholder, ...look }: ZVResourceImageProps) {
  const cubit = imageCubitOf(image)
  const { kind, url } = useBloc(cubit)
  useLayoutEffect(() => void cubit.getImage(), [cubit])
  return (
    <ImageEx
      {...look}
      url={url}
      color={kind === 'ImageLoaded' ? undefined : iconColor}
      loadingPlaceHolder={placeholder}
    />
  )
}
