import { Fragment, type ReactNode } from 'react'
import { Cubit } from '../state/cubit'
import { useBloc } from '../state/use-bloc'

/** Shows something above all routes: a toast, a snack bar, the spinner. Answers how to take it away. */
export function showOverlay(content: ReactNode): () => void {
  const own = { key: ++lastKey, content }
  overlays.update((shown) => [...shown, own])
  return () => overlays.update((shown) => shown.filter((other) => other !== own))
}

/** Whether there is anything now: for views that the phone draws over all that is ours. */
export const useHasOverlays = (): boolean => useBloc(overlays, { select: (shown) => shown.length > 0 })

/** Draws them. Touches beside them reach the page. */
export function Overlays() {
  const shown = useBloc(overlays)
  return (
    <div className="pointer-events-none absolute inset-0 isolate *:pointer-events-auto">
      {shown.map(({ key, content }) => (
        <Fragment key={key}>{content}</Fragment>
      ))}
    </div>
  )
}

interface Overlay {
  key: number
  content: ReactNode
}

class OverlayList extends Cubit<readonly Overlay[]> {
  // Comparing drawings deeply would walk through whole React trees.
  protected override same(next: readonly Overlay[], shown: readonly Overlay[]) {
    return next === shown
  }
}

/** What lies above all routes now. */
export const overlays = new OverlayList([])
let lastKey = 0
