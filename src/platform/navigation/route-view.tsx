import { Suspense, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { ErrorBoundary } from '../report/error-boundary'
import { FailedView } from './failed-view'
import type { Navigator } from './navigator'
import type { Layer } from './navigator-view'
import { isOpaque, type Route } from './route'
import { RouteContext } from './route-context'
import { durationOf, moveIn, moveOut } from './route-transition'
import { useFocus, useHeading } from './use-focus'
import { useSwipeBack } from './use-swipe-back'

interface RouteViewProps extends Layer {
  navigator: Navigator
  isFirst: boolean
  isHidden: boolean
  isTop: boolean
  onEntered: (route: Route) => void
  onLeft: (route: Route) => void
}

export function RouteView({
  route,
  phase,
  navigator,
  isFirst,
  isHidden,
  isTop,
  onEntered,
  onLeft,
}: RouteViewProps) {
  const layer = useRef<HTMLDivElement>(null)
  const { barrier, dismissible = true, label } = route.options
  const [openedAt] = useState(() => performance.now())

  useLayoutEffect(() => {
    const element = layer.current
    if (!element || phase === 'shown') return
    const move = phase === 'entering' ? moveIn(element, route) : moveOut(element, route)
    const done = phase === 'entering' ? onEntered : onLeft
    let isCurrent = true
    // A hidden web view holds its animations still, and a route must leave all the same.
    const timer = setTimeout(finish, durationOf(route) + 100)
    move.then(finish)
    function finish() {
      clearTimeout(timer)
      if (isCurrent) done(route)
      isCurrent = false
    }
    return () => {
      clearTimeout(timer)
      isCurrent = false
    }
  }, [phase, route, onEntered, onLeft])

  useSwipeBack(layer, { route, navigator, isEnabled: isTop && !isFirst && phase !== 'leaving' })

  const isInert = !isTop || phase === 'leaving'
  useFocus(layer, { isTop: !isInert, onEscape: route.kind === 'page' ? undefined : () => navigator.back() })
  useHeading(layer, { isTop: !isInert, isPage: route.kind === 'page' }, (heading) => {
    if (route.kind === 'page') document.title = heading
    else if (!label)
      layer.current?.querySelector(':scope > [role=dialog]')?.setAttribute('aria-label', heading)
  })

  const place = useMemo(() => ({ navigator, route }), [navigator, route])
  const content = (
    <RouteContext value={place}>
      <ErrorBoundary fallback={<FailedView />}>
        <Suspense fallback={route.kind === 'page' && <div className="size-full bg-white" />}>
          {route.content}
        </Suspense>
      </ErrorBoundary>
    </RouteContext>
  )

  if (route.kind === 'page') {
    return (
      <div
        ref={layer}
        data-page
        tabIndex={-1}
        inert={isInert}
        aria-hidden={phase === 'leaving' || undefined}
        className={`absolute inset-0 isolate outline-none ${isOpaque(route) ? 'bg-white' : ''} ${isHidden ? 'invisible' : ''}`}
      >
        {content}
      </div>
    )
  }
  return (
    <div
      ref={layer}
      inert={isInert}
      aria-hidden={phase === 'leaving' || undefined}
      className={`absolute inset-0 isolate flex ${places[placeOf(route)]} ${isHidden ? 'invisible' : ''}`}
    >
      <button
        type="button"
        data-barrier
        tabIndex={-1}
        aria-label="Đóng"
        className="absolute inset-0 cursor-default"
        style={{ background: barrier ?? 'rgb(0 0 0 / 54%)' }}
        // The second of two quick taps meets a sheet that stands there at once.
        onClick={({ timeStamp }) => dismissible && timeStamp - openedAt > 300 && navigator.close(route)}
      />
      <div
        role="dialog"
        tabIndex={-1}
        aria-modal
        aria-label={label}
        className="pointer-events-none relative flex max-h-full outline-none flex-col *:pointer-events-auto"
      >
        {content}
      </div>
    </div>
  )
}

const placeOf = ({ kind, options }: Route) =>
  options.align ?? (kind === 'sheet' ? 'bottom' : kind === 'menu' ? 'fill' : 'center')

const places = {
  center: 'items-center justify-center',
  bottom: 'items-end *:[[role=dialog]]:w-full',
  top: 'items-start *:[[role=dialog]]:w-full',
  fill: '*:[[role=dialog]]:size-full',
}
