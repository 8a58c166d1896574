import type { ReactNode } from 'react'
import { ImageEx, type ImageExProps } from '@/common/ui/media/image-ex'
import { usePackAddress } from '@/platform/media/use-pack-address'
import { wheelPacks } from '../base/wheel-files'
import type { WheelKind } from '../base/wheel-kind'

interface WheelPictureProps
  extends Pick<ImageExProps, 'alt' | 'width' | 'height' | 'fit' | 'alignment' | 'className'> {
  wheel: WheelKind
  /** Its place in the wheel's pack, such as "graphic_elements/speaker_icon.png", or a web address. */
  name: string
  /** Stands there when neither the pack nor the module has the picture. */
  instead?: ReactNode
}

/** A picture of a wheel: the one of the downloaded pack, else the module's own. */
export function WheelPicture({ wheel, name, instead, ...look }: WheelPictureProps) {
  const url = useWheelPicture(wheel, name)
  // Until the pack has been asked, nothing stands there, and not the picture that might be replaced.
  if (url === null && instead !== undefined) return instead
  return <ImageEx {...look} url={url ?? undefined} />
}

/** Its address: undefined until the pack has been asked, null when there is no such picture. */
export function useWheelPicture(wheel: WheelKind, name: string): string | null | undefined {
  const address = usePackAddress(wheelPacks[wheel], name, builtIn(wheel, name) ?? '')
  return address === '' ? null : address
}

const pictures = import.meta.glob<string>('./pictures/**/*.svg', {
  eager: true,
  query: '?no-inline',
  import: 'default',
})

/** Both wheels share most of the module's own pictures, and a button's serves pressed or not. */
function builtIn(wheel: WheelKind, name: string): string | undefined {
  if (/^https?:/.test(name)) return name
  const own = /([^/]+)\.\w+$/
    .exec(name)?.[1]
    ?.replace(/_(not_)?press$/, '')
    .replaceAll('_', '-')
  const path = pictures[`./pictures/${wheel}/${own}.svg`] ?? pictures[`./pictures/${own}.svg`]
  // The build's own addresses are paths, which elsewhere mean the picture host.
  return path && new URL(path, import.meta.url).href
}
