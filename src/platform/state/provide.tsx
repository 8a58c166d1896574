import { createContext, type ReactNode, use, useRef } from 'react'

type Class<T> = abstract new (...parameters: never[]) => T

/** Hands state holders to the views below, which find them by class. */
export function Provide({ blocs, children }: { blocs: readonly object[]; children: ReactNode }) {
  const provided = [...blocs, ...use(Provided)]
  const last = useRef(provided)
  // A new list of the same holders must not draw every view below again.
  const isSame =
    last.current.length === provided.length && last.current.every((bloc, index) => bloc === provided[index])
  if (!isSame) last.current = provided
  return <Provided value={last.current}>{children}</Provided>
}

/** The nearest provided holder of the class; a missing one is a fault of the screen. */
export function useProvided<T>(type: Class<T>): T {
  const found = useMaybeProvided(type)
  if (!found) throw new Error(`No ${type.name} is provided above this view`)
  return found
}

export function useMaybeProvided<T>(type: Class<T>): T | undefined {
  return use(Provided).find((bloc): bloc is object & T => bloc instanceof type)
}

const Provided = createContext<readonly object[]>([])
