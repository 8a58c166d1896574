import type { ReactNode } from 'react'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { readPatiently } from '@/platform/http/read-patiently'
import type { Result } from '@/platform/result/result'
import { useBlockContent } from '../../../base/blocks/use-block-content'
import { FoldAway } from '../../base/fold-away'
import type { ShopListRequest } from '../../base/shop-products'
import { useTabRefresh } from '../refreshable-tab'

interface BlockItemsProps<T> {
  /** Where they are. */
  source: Pick<ShopListRequest, 'url'> & { query: string }
  fetch: (source: ShopListRequest) => Promise<Result<readonly T[], HttpFailure | Refusal>>
  sketch: ReactNode
  /** Milliseconds in which the sketch folds away when there is nothing. */
  foldsIn?: number
  children: (items: readonly T[]) => ReactNode
}

/**
 * What a block lists. One that is empty, or can't be loaded, folds away until the tab is loaded anew. It begins anew when
 * the server fills the block's place with something else.
 */
export const BlockItems = <T,>(props: BlockItemsProps<T>) => {
  const { url, query } = props.source
  return url.trim() !== '' && <LoadedItems key={`${url}?${query}`} {...props} />
}

function LoadedItems<T>({ source, fetch, sketch, foldsIn = 300, children }: BlockItemsProps<T>) {
  const ask = () => fetch({ url: source.url, query: source.query })
  // A buyer who pulls the tab down waits for the answer.
  const { content, load } = useBlockContent((isNew) => (isNew ? ask() : readPatiently(ask)))
  useTabRefresh(() => load())
  if (content.status === 'loading') return sketch
  if (content.status === 'failed' || content.value.length === 0)
    return <FoldAway duration={foldsIn}>{sketch}</FoldAway>
  return children(content.value)
}
