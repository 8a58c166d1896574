import { createContext, type ReactNode, use, useMemo } from 'react'

type Class<T> = abstract new (...parameters: never[]) => T

/** Hands state holders to the views below, which find them by class. */
export function Provide({ blocs, children }: { blocs: readonly object[]; children: ReactNode }) {
  const outer = use(Provided)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list is made anew with every drawing, its items are not
  const provided = useMemo(() => [...blocs, ...outer], [outer, ...blocs])
  return <Provided value={provided}>{children}</Provided>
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
