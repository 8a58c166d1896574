import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react'
import { reportError } from '../report/report-error'
import { FailedView } from './failed-view'
import { reloadIfServed } from './reload-if-served'

/** Brings a view's own file. */
export type LoadView<P> = () => Promise<{ default: ComponentType<P> }>

interface LoadedViewProps<P> {
  load: LoadView<P>
  args: P
  /** Answers the arguments anew when the file comes only as the buyer tries again: what they hold may be over by then. */
  renew?: () => P
  /** Stands there when the file can't be had; a view with a way to try again if absent. */
  failed?: ReactNode
  /** Stands there until then, if `failed` is given. */
  loading?: ReactNode
}

/**
 * Shows a view whose file is loaded when it is first drawn; its place is empty until then, or shows that something is
 * coming. A failure stays one until the buyer tries again: nothing is asked for by itself.
 */
export function LoadedView<P extends object>({ load, args, renew, failed, loading }: LoadedViewProps<P>) {
  const [View, setView] = useState(() => viewsOf<P>().get(load))
  const [renewed, setRenewed] = useState<P>()
  const [hasFailed, setHasFailed] = useState(false)
  const [isSlow, setIsSlow] = useState(false)

  // A file that is there already is shown without an empty page before it.
  useLayoutEffect(() => {
    if (View) return
    let isCurrent = true
    const timer = setTimeout(() => setIsSlow(true), 600)
    fetchView(load).then(
      (view) => isCurrent && setView(() => view),
      (error) => {
        reportError(error)
        if (isCurrent) setHasFailed(true)
      },
    )
    return () => {
      clearTimeout(timer)
      isCurrent = false
    }
  }, [load, View])

  async function retry() {
    try {
      const view = await fetchView(load)
      setRenewed(renew?.())
      setView(() => view)
      setHasFailed(false)
    } catch (error) {
      reportError(error)
      // With a network, the file is gone: a new release has replaced it. Some browsers also never ask twice for a
      // file that once failed. The app sends its route to every page that loads.
      await reloadIfServed()
    }
  }

  if (View) return <View {...(renewed ?? args)} />
  if (failed !== undefined) return hasFailed ? failed : loading
  if (hasFailed) return <FailedView onRetry={retry} />
  return (
    isSlow && (
      <div role="status" aria-label="Đang tải" className="flex size-full items-center justify-center p-24">
        <span className="size-32 animate-spin rounded-full border-3 border-brand border-t-transparent" />
      </div>
    )
  )
}

/** Loads a view ahead of its first drawing, which then needs no wait. */
export async function fetchView<P>(load: LoadView<P>): Promise<ComponentType<P>> {
  const known = viewsOf<P>().get(load)
  if (known) return known
  const { default: view } = await load()
  viewsOf<P>().set(load, view)
  return view
}

const views = new WeakMap<LoadView<never>, unknown>()
const viewsOf = <P,>() => views as unknown as WeakMap<LoadView<P>, ComponentType<P>>
