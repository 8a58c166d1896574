import { useEffect, useState } from 'react'
import { NextSlot } from '../../base/products/next-slot'

/** For the end of a slot's clock: loads what sells next, until a slot has come that ends later. */
export function useNextSlot(endsAt: number | undefined, load: () => Promise<unknown>): () => void {
  const [next] = useState(() => new NextSlot())
  useEffect(() => {
    if (endsAt === undefined || endsAt > Date.now()) next.stop()
  }, [endsAt, next])
  useEffect(() => () => next.stop(), [next])
  return () => next.ask(load)
}
