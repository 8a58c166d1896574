import type { ReactNode } from 'react'
import { PageView } from '../utility-pages'
import { linkDestination } from './link-destination'

/** The wing's page for an address; nothing for one that isn't its own. */
export function pageAt(address: string): ReactNode | undefined {
  const call = linkDestination(address)
  return call && <PageView {...call} />
}
