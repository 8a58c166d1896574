import { use, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Navigator } from './navigator'
import { isOpaque, type Route } from './route'
import { RouteContext } from './route-context'
import { RouteView } from './route-view'

/** Draws a stack. Covered pages stay mounted and keep their scroll position. */
export function NavigatorView({ navigator }: { navigator: Navigator }) {
  const outer = use(RouteContext)
  const [layers, setLayers] = useState<readonly Layer[]>(() => layersOf([], navigator.state, navigator.state))
  const gone = useRef<readonly Route[]>([])

  useLayoutEffect(() => {
    let stack = navigator.state
    navigator.isDrawn = true
    const unsubscribe = navigator.subscribe((next) => {
      const before = stack
      stack = next
      // Drawn before anything else happens: a second tap would still reach the page below.
      queueMicrotask(() => flushSync(() => setLayers((layers) => layersOf(layers, before, next))))
    })
    setLayers((layers) => layersOf(layers, stack, navigator.state))
    return () => {
      navigator.isDrawn = false
      unsubscribe()
    }
  }, [navigator])

  // Back belongs to the routes inside before it belongs to the one around them.
  useLayoutEffect(() => outer?.route.holdBack(() => navigator.back()), [outer, navigator])

  const enter = useCallback((route: Route) => setLayers((layers) => entered(layers, route)), [])
  const leave = useCallback(
    (route: Route) => setLayers((layers) => layers.filter((layer) => layer.route !== route)),
    [],
  )

  // A route is gone once it is no longer drawn.
  useEffect(() => {
    const drawn = layers.map(({ route }) => route)
    const before = gone.current
    gone.current = drawn
    for (const route of before) if (!drawn.includes(route)) navigator.routeGone(route)
  }, [layers, navigator])

  // What was opened inside a stack ends with it.
  useEffect(
    () => () => {
      for (const route of gone.current) {
        route.settle(undefined)
        navigator.routeGone(route)
      }
    },
    [navigator],
  )

  const lowestShown = layers.findLastIndex(({ route, phase }) => phase === 'shown' && isOpaque(route))
  const top = layers.findLast(({ phase }) => phase !== 'leaving')
  return (
    <div className="relative isolate size-full overflow-hidden">
      {layers.map((layer, index) => (
        <RouteView
          key={layer.route.id}
          {...layer}
          navigator={navigator}
          isFirst={navigator.state[0] === layer.route}
          isHidden={index < lowestShown}
          isTop={layer === top}
          onEntered={enter}
          onLeft={leave}
        />
      ))}
      {/* The second of two quick taps would meet another page than the one it was meant for. */}
      {layers.some(({ phase }) => phase !== 'shown') && <div className="absolute inset-0" />}
    </div>
  )
}

export interface Layer {
  route: Route
  phase: 'entering' | 'shown' | 'leaving'
}

/** What to draw for a stack: also the routes that are still on their way out, each where it stood. */
function layersOf(
  layers: readonly Layer[],
  before: readonly Route[],
  stack: readonly Route[],
): readonly Layer[] {
  const phaseOf = (route: Route) => layers.find((layer) => layer.route === route)?.phase
  const next: Layer[] = stack.map((route, index) => {
    const known = phaseOf(route)
    // What stands at the first drawing, or comes in below another page, has no way in.
    const isCovered =
      layers.length === 0 || stack.slice(index + 1).some((above) => isOpaque(above) && phaseOf(above))
    return { route, phase: known && known !== 'leaving' ? known : isCovered ? 'shown' : 'entering' }
  })
  const visible = before.slice(Math.max(before.findLastIndex(isOpaque), 0))
  layers.forEach((layer, index) => {
    const wasVisible = layer.phase === 'leaving' || visible.includes(layer.route)
    if (stack.includes(layer.route) || !wasVisible) return
    const below = layers.slice(0, index).findLast((other) => next.some(({ route }) => route === other.route))
    const place = below ? next.findIndex(({ route }) => route === below.route) + 1 : 0
    next.splice(place, 0, { route: layer.route, phase: 'leaving' })
  })
  return next
}

/** A page that has come in takes away what was leaving beneath it. */
function entered(layers: readonly Layer[], route: Route): readonly Layer[] {
  const index = layers.findIndex((layer) => layer.route === route)
  return layers
    .filter(({ phase }, place) => !(phase === 'leaving' && place < index && isOpaque(route)))
    .map((layer) =>
      layer.route === route && layer.phase === 'entering' ? { ...layer, phase: 'shown' } : layer,
    )
}
