import { useCallback, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react'
import type { Cubit } from './cubit'
import type { Signal } from './signal'

interface Reading<S, V> {
  /** Which states are drawn; for the others the last drawing stays. */
  when?: (state: S, drawn: S) => boolean
  /** The part of the state that the view needs. */
  select?: (state: S) => V
}

/** The holder's state, drawn again with every change that matters. */
export function useBloc<S>(bloc: Cubit<S>, reading?: { when?: (state: S, drawn: S) => boolean }): S
export function useBloc<S, V>(bloc: Cubit<S>, reading: Reading<S, V> & { select: (state: S) => V }): V
export function useBloc<S, V>(bloc: Cubit<S>, { when, select }: Reading<S, V> = {}): S | V {
  const drawn = useRef<{ bloc: Cubit<S>; state: S }>(undefined)
  const snapshot = () => {
    const last = drawn.current
    const { state } = bloc
    if (last?.bloc === bloc && (state === last.state || when?.(state, last.state) === false))
      return last.state
    drawn.current = { bloc, state }
    return state
  }
  const read = () => (select ? select(snapshot()) : snapshot())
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
  useEffect(() => () => bloc.dispose(), [bloc])
  return bloc
}

function useLatest<T>(value: T) {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
