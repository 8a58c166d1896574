import type { ComponentType, ReactNode } from 'react'
import type { PageRequest } from '@/platform/navigation/router'
import type { HostRoute } from './host-route'

type Launch<K> = Omit<Extract<HostRoute, { kind: K }>, 'kind'>

/** Loads a wing's first screen; it gets what the host's route told. */
type Wing<K> = () => Promise<{ default: ComponentType<Launch<K>> }>

/** The wings that the host opens by name. One that is missing shows a page that says so. */
export const wings: { [K in HostRoute['kind']]?: Wing<K> } = {
  onlineGrocery: async () => {
    // Nearly every page of the wing stands on what its home brings.
    const [entry] = await Promise.all([import('@/grocery/entry'), import('@/grocery/home/grocery-home')])
    return entry
  },
}

/** A wing that is opened by address: those whose first path segment is the label or one of `paths`. */
interface AddressWing {
  label: string
  paths?: readonly string[]
  /** Answers the page for an address, or nothing. Without it, the host opens the address. */
  load?: () => Promise<{
    getWidget: (request: PageRequest) => ReactNode | undefined | Promise<ReactNode | undefined>
  }>
}

/** In the order in which they are asked. */
export const addressWings: readonly AddressWing[] = [
  { label: 'su-kien' },
  { label: 'thuong-hieu' },
  { label: 'shop' },
  { label: 'nhom-mua' },
  { label: 'deal-soc' },
  { label: 'flash-sale' },
  { label: 'bilvo', paths: ['tien-ich'] },
  { label: 'huong-dan' },
]
