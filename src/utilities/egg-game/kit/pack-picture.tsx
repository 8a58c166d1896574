import type { ReactNode } from 'react'
import { usePackAddress } from '@/platform/media/use-pack-address'
import { eggPack } from '../game-files'

interface PackPictureProps {
  /** Its name in the game's pack: "eb_hammer.png". */
  name: string
  /** Stands there when the pack lacks it. */
  instead?: ReactNode
  alt?: string
  className?: string
}

/** A picture of the game's pack. */
export function PackPicture({ name, instead = null, alt = '', className = '' }: PackPictureProps) {
  const address = usePackAddress(eggPack, name, '')
  if (address === '') return instead
  return <img src={address} alt={alt} draggable={false} decoding="sync" className={className} />
}
