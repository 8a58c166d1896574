import type { ReactNode } from 'react'
import { fetchPage, viewOf } from '../utility-pages'
import { linkDestination } from './link-destination'

/** The wing's page for an address; nothing for one that isn't its own. */
export function pageAt(address: string): ReactNode | undefined {
  const call = linkDestination(address)
  if (!call) return undefined
  void fetchPage(call.page)
  return viewOf(call)
}
