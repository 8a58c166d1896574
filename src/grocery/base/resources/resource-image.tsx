import { useEffect, useState } from 'react'
import { ImageEx, type ImageExProps } from '@/common/ui/media/image-ex'
import { wheelPictures } from './wheel-pictures'

type ResourceImageProps = Pick<ImageExProps, 'alt' | 'width' | 'height' | 'fit' | 'className'> & {
  /** A picture of the game's pack, a web address, or one that belongs to the grocery. */
  name: string
}

/** A game's picture: the one that was downloaded with it, if there is one. */
export function ResourceImage({ name, ...look }: ResourceImageProps) {
  const [found, setFound] = useState<{ name: string; url: string | undefined }>()
  useEffect(() => {
    let isLatest = true
    void wheelPictures.addressOf(name).then((url) => isLatest && setFound({ name, url }))
    return () => {
      isLatest = false
    }
  }, [name])
  // Until the device has been asked, nothing stands there, and not the picture that might be replaced.
  const url = found?.name !== name ? undefined : (found.url ?? ownAddress(name))
  return <ImageEx {...look} url={url} packageName="online_grocery_app" />
}

const ownAddress = (name: string) => (name.startsWith('http') ? name : `assets/images/${name}`)
