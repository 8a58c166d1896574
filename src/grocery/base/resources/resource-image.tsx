import { ImageEx, type ImageExProps } from '@/common/ui/media/image-ex'
import { usePackAddress } from '@/platform/media/use-pack-address'
import { wheelPictures } from './wheel-pictures'

type ResourceImageProps = Pick<ImageExProps, 'alt' | 'width' | 'height' | 'fit' | 'className'> & {
  /** A picture of the game's pack, a web address, or one that belongs to the grocery. */
  name: string
}

/** A game's picture: the one that was downloaded with it, if there is one. */
export function ResourceImage({ name, ...look }: ResourceImageProps) {
  const url = usePackAddress(wheelPictures, name, ownAddress(name))
  return <ImageEx {...look} url={url} packageName="online_grocery_app" />
}

const ownAddress = (name: string) => (name.startsWith('http') ? name : `assets/images/${name}`)
