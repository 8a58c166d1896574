import { useCallback, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react'
import type { Cubit } from './cubit'
import { isEqual } from './is-equal'
import type { Signal } from './signal'

interface Reading<S, V> {
  /** Which states are drawn; for the others the last drawing stays. */
  when?: (state: S, drawn: S) => boolean
  /** The part of the state that the view needs: it is drawn again only when this changes. */
  select?: (state: S) => V
}

/** The holder's state, drawn again with every change that matters. */
export function useBloc<S>(bloc: Cubit<S>, reading?: { when?: (state: S, drawn: S) => boolean }): S
export function useBloc<S, V>(bloc: Cubit<S>, reading: Reading<S, V> & { select: (state: S) => V }): V
export function useBloc<S, V>(bloc: Cubit<S>, { when, select }: Reading<S, V> = {}): S | V {
  const drawn = useRef<{ bloc: Cubit<S>; state: S; select: unknown; value: S | V }>(undefined)
  // React asks again and again, and takes each new object for a change.
  const read = () => {
    const last = drawn.current?.bloc === bloc ? drawn.current : undefined
    const isWanted = !last || (bloc.state !== last.state && when?.(bloc.state, last.state) !== false)
    const state = isWanted ? bloc.state : last.state
    if (last && last.state === state && last.select === select) return last.value
    const selected = select ? select(state) : state
    const value = select && last && isEqual(selected, last.value) ? last.value : selected
    drawn.current = { bloc, state, select, value }
    return value
  }
  const subscribe = useCallback((changed: () => void) => bloc.subscribe(changed), [bloc])
  return useSyncExternalStore(subscribe, read)
}

/**
 * Reacts to every accepted state, also to those that React would fold into one drawing. With `now`, first to the
 * present one.
 */
export function useBlocListener<S>(bloc: Cubit<S>, listener: (state: S) => void, { now = false } = {}): void {
  const latest = useLatest(listener)
  useLayoutEffect(() => bloc.subscribe((state) => latest.current(state), { now }), [bloc, now, latest])
}

/** Reacts to each thing that is signalled while the view stands. */
export function useSignal<T>(signal: Signal<T>, listener: (value: T) => void): void {
  const latest = useLatest(listener)
  useLayoutEffect(() => signal.listen((value) => latest.current(value)), [signal, latest])
}

/** A holder that lives as long as the view: made once, disposed with it. */
export function useOwnBloc<B extends { dispose(): void }>(create: () => B): B {
  const [bloc] = useState(create)
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      // In strict mode React takes every view away once and puts it back at once, with the same holder.
      queueMicrotask(() => {
        if (!isMounted.current) bloc.dispose()
      })
    }
  }, [bloc])
  return bloc
}

function useLatest<T>(value: T) {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
