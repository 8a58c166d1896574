import { type SetStateAction, startTransition, useEffect, useRef, useState } from 'react'
import type { Result } from '@/platform/result/result'
import { presentPlace } from '../core/chosen-station'
import type { BlockProps } from './block-props'

export type BlockContent<T> =
  /** Nothing has been shown yet: a placeholder keeps the block's room. */
  | { readonly kind: 'loading' }
  | {
      readonly kind: 'shown'
      readonly value: T
      /** Tells one answer from the next. */
      readonly load: number
      /** It may be outdated: analytics doesn't count what the buyer sees of it. */
      readonly isFromCache: boolean
    }
  /** There is nothing to show, or it could never be loaded: the block takes no room. */
  | { readonly kind: 'hidden' }

interface Options {
  /** What was shown also stays when the answer is empty. */
  isKept?: boolean
}

/**
 * What a block shows. It is asked for with every configuration; what is shown stays until the answer, and after a
 * failure.
 */
export function useBlockContent<T>(
  { block, load }: BlockProps,
  fetch: () => Promise<Result<T, unknown>>,
  hasContent: (value: T) => boolean,
  { isKept = false }: Options = {},
): BlockContent<T> {
  const [content, setContent] = useState<BlockContent<T>>({ kind: 'loading' })
  const shownPlace = useRef('')
  // biome-ignore lint/correctness/useExhaustiveDependencies: a redraw asks for nothing, only another configuration does
  useEffect(() => {
    let isLatest = true
    // Drawn in small steps: several blocks come at once, and the buyer may be scrolling already.
    const show = (next: SetStateAction<BlockContent<T>>) => startTransition(() => setContent(next))
    void fetch().then((answer) => {
      if (!isLatest) return
      const { isCachedConfig: isFromCache } = block.cachedParams
      if (answer.ok && hasContent(answer.value)) {
        shownPlace.current = presentPlace()
        return show({ kind: 'shown', value: answer.value, load, isFromCache })
      }
      // Another station has other goods.
      const isStillRight = isKept || (!answer.ok && shownPlace.current === presentPlace())
      show((shown) => (isStillRight && shown.kind === 'shown' ? shown : { kind: 'hidden' }))
    })
    return () => {
      isLatest = false
    }
  }, [load])
  return content
}
