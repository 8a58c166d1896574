import { useEffect, useState } from 'react'
import { after } from '@/platform/time/timer'

/** Three seconds of joy, once they are asked for. */
export function useCelebration() {
  const [isCelebrating, setIsCelebrating] = useState(false)
  useEffect(() => {
    if (isCelebrating) return after(3000, () => setIsCelebrating(false))
  }, [isCelebrating])
  return { isCelebrating, celebrate: () => setIsCelebrating(true) }
}
