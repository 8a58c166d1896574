import type { ComponentType, ReactNode } from 'react'
import { LoadedView } from '@/platform/navigation/loaded-view'
import { ErrorBoundary } from '@/platform/report/error-boundary'

/**
 * A part of a page that loads when it is first drawn. Its place is empty until then, or holds what is given for that,
 * and stays empty if the part can't be had.
 */
export function later<P extends object>(
  load: () => Promise<ComponentType<P>>,
  loading?: ReactNode,
): ComponentType<P> {
  const loadView = async () => ({ default: await load() })
  // biome-ignore lint/correctness/noComponentHookFactories: called as modules load, never while drawing
  return function Later(props: P) {
    return (
      <ErrorBoundary>
        <LoadedView load={loadView} args={props} failed={null} loading={loading} />
      </ErrorBoundary>
    )
  }
}
