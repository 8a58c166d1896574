import { type RefObject, useLayoutEffect } from 'react'
import type { Signal } from '@/platform/state/signal'
import { useSignal } from '@/platform/state/use-bloc'

type Variables = Readonly<Record<`--${string}`, string | number>>

/**
 * Writes values into an element's style variables whenever the source tells of a change: offsets and positions that
 * move on every frame need no drawing by React. Only the element and what it holds are styled anew, so keep it small.
 */
export function useStyleVariables<T>(
  element: RefObject<HTMLElement | null>,
  source: Signal<T>,
  read: () => Variables,
): void {
  const write = () => {
    for (const [name, value] of Object.entries(read())) element.current?.style.setProperty(name, `${value}`)
  }
  useSignal(source, write)
  useLayoutEffect(write)
}
