import type { ComponentType } from 'react'
import type { Codec } from '@/platform/json/record'
import type { Layout } from './page-layout'

export interface BlockProps<T> {
  /** What the block's record has read. It stays the same object as long as the server doesn't change the block. */
  data: T
  layout: Layout
  /** What analytics call the block. */
  id: string
}

export interface EventBlock<T> {
  types: readonly string[]
  record: Codec<T>
  View: ComponentType<BlockProps<T>>
  /** Blocks that only fill space aren't told of. */
  isTracked: boolean
}

/**
 * A kind of block: the default export of a file whose name ends in ".block.tsx". The types are the server's. Several
 * share a file when the same record and view serve them.
 */
export function eventBlock<T>(
  types: string | readonly string[],
  record: Codec<T>,
  View: ComponentType<BlockProps<T>>,
  { isTracked = true }: { isTracked?: boolean } = {},
): EventBlock<T> {
  return { types: typeof types === 'string' ? [types] : types, record, View, isTracked }
}
