import { type ComponentType, useEffect, useState } from 'react'
import { ErrorBoundary } from '@/platform/report/error-boundary'
import { reportError } from '@/platform/report/report-error'

/**
 * A view that loads when it is first drawn. Its place is empty until then; without network, it is tried again whenever
 * it is drawn.
 */
export function later<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  let view: ComponentType<P> | undefined

  // biome-ignore lint/correctness/noComponentHookFactories: called as modules load, never while drawing
  return function Later(props: P) {
    const [View, setView] = useState(() => view)
    useEffect(() => {
      if (View) return
      load().then((loaded) => {
        view = loaded
        setView(() => loaded)
      }, reportError)
    })
    return (
      View && (
        <ErrorBoundary>
          <View {...props} />
        </ErrorBoundary>
      )
    )
  }
}
