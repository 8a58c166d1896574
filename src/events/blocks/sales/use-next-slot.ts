import { useEffect, useRef } from 'react'
import { after } from '@/platform/time/timer'

/**
 * For the end of a slot's clock: loads what sells next. The service may be out of reach, or a moment behind and tell the
 * old slot again: then it is asked more and more seldom.
 */
export function useNextSlot(endsAt: number | undefined, load: () => Promise<boolean>): () => void {
  const tries = useRef(0)
  const cancel = useRef(() => {})
  useEffect(() => {
    if (endsAt === undefined || endsAt <= Date.now()) return
    tries.current = 0
    cancel.current()
  }, [endsAt])
  useEffect(() => () => cancel.current(), [])

  const ask = () => {
    const wait = tries.current === 0 ? 0 : 1000 * 2 ** Math.min(tries.current, 10)
    cancel.current()
    cancel.current = after(wait, async () => {
      tries.current += 1
      if (!(await load())) ask()
    })
  }
  return ask
}
