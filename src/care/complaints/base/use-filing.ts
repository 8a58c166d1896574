import { useRef } from 'react'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { useBackHandler } from '@/platform/navigation/use-route'

export type Filing = <T>(task: Promise<T>) => Promise<T>

/**
 * Waits for what a page files, behind the spinner. The phone's "back" waits with it: the page tells how it ended, and
 * nobody opens another one meanwhile to file the same again.
 */
export function useFiling(): Filing {
  const isFiling = useRef(false)
  useBackHandler(() => isFiling.current)
  return async (task) => {
    isFiling.current = true
    try {
      return await withSpinner(task)
    } finally {
      isFiling.current = false
    }
  }
}
