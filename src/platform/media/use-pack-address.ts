import { useEffect } from 'react'
import { useBloc } from '../state/use-bloc'
import type { ResourcePack } from './resource-pack'

/**
 * Where a picture of the pack can be loaded from, or `other` where the pack lacks it. Until the device has been asked
 * there is nothing: not the picture that might be replaced.
 */
export function usePackAddress(pack: ResourcePack, name: string, other?: string): string | undefined {
  useEffect(() => void pack.open(), [pack])
  return useBloc(pack, { select: (files) => files && (files.addresses.get(name) ?? other) })
}
