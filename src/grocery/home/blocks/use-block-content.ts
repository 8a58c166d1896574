import { useEffect, useState } from 'react'
import type { Result } from '@/platform/result/result'

/** A block's content: nothing before the first answer, and the last good one while it loads anew. */
export function useBlockContent<T>(fetch: () => Promise<Result<T, unknown>>, load: number): T | undefined {
  const [content, setContent] = useState<T>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once for each configuration
  useEffect(() => {
    let isLatest = true
    void fetch().then((answer) => isLatest && setContent(answer.ok ? answer.value : undefined))
    return () => {
      isLatest = false
    }
  }, [load])
  return content
}
