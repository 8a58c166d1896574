import { actionCloseScreen } from '../host/native-methods'
import type { Navigator } from './navigator'

/**
 * Lets the browser's and the system's back button close the top route: the browser's history holds one entry for
 * each route above the first, and one more where the first page hears of "back". Nothing of a route enters it.
 */
export function followBrowserBack(navigator: Navigator, view: Window = window): void {
  const { history } = view
  // Entries of before a reload are still there.
  let depth = depthOf(history.state)
  // Steps that we asked for; the browser tells of them later.
  let pending = false

  const follow = () => {
    if (pending) return
    const wanted = Math.max(navigator.state.length - 1, 0) + (navigator.hearsExit ? 1 : 0)
    for (; depth < wanted; depth++) history.pushState({ depth: depth + 1 }, '')
    if (depth > wanted) {
      pending = true
      go(view, wanted - depth)
    }
  }

  const leave = () => (navigator.onExit ? navigator.onExit() : void actionCloseScreen())

  view.addEventListener('popstate', ({ state }) => {
    const next = depthOf(state)
    const isOwn = pending
    const steps = depth - next
    pending = false
    depth = next
    if (!isOwn) for (let step = 0; step < steps; step++) if (!navigator.back()) leave()
    follow()
  })
  navigator.exitChanged.listen(follow)
  navigator.subscribe(follow, { now: true })
}

/** Counts this page's own entries where the browser can: frames, gone ones too, have theirs in the same history. */
function go({ history, navigation }: Window & { navigation?: PageEntries }, steps: number): void {
  const entry = navigation?.entries()[(navigation.currentEntry?.index ?? 0) + steps]
  // The buyer may go back at the same moment, which ends this step.
  if (entry) navigation.traverseTo(entry.key).committed?.catch(() => {})
  else history.go(steps)
}

/** What newer browsers know of a page's entries. */
interface PageEntries {
  currentEntry: { index: number } | null
  entries(): { key: string }[]
  traverseTo(key: string): { committed?: Promise<unknown> }
}

const depthOf = (state: unknown) =>
  typeof state === 'object' && state !== null && 'depth' in state ? Number(state.depth) : 0
