/*
 * Loads the packs it is given and picks between spinner, retry, list and empty notice. The caller
 * owns the Fetched and draws a filled list through children, which is never called with an empty
 * one.
 */
import { type ReactNode, useEffect } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import type { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'
import type { EmptyEconomyPacks } from '../economy-packs-api'
import { EmptyPacks } from './empty-packs'

interface PackListViewProps<T> {
  packs: Fetched<{ list: readonly T[]; emptySavingPackages: EmptyEconomyPacks }>
  onEmptyButton?: () => void
  children: (list: readonly T[]) => ReactNode
}

/** The packs of one tab. */
export function PackListView<T>({ packs, onEmptyButton, children }: PackListViewProps<T>) {
  // Another Fetched is loaded as soon as it is passed in. The void keeps the promise from being
  // returned to React as a cleanup.
  useEffect(() => void packs.load(), [packs])
  const { isLoading, answer } = useBloc(packs)
  // An answer that is ok is shown even while isLoading is true; the spinner and the retry are for
  // when there is none.
  if (!answer?.ok) return isLoading ? <CentredSpinner /> : <LoadingFailed onRetry={() => void packs.load()} />
  const { list, emptySavingPackages } = answer.value
  return (
    <Scroller>
      <RefreshIndicator onRefresh={() => packs.load()} />
      {list.length > 0 ? children(list) : <EmptyPacks empty={emptySavingPackages} onButton={onEmptyButton} />}
    </Scroller>
  )
}
