import { useRef } from 'react'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { useBackHandler } from '@/platform/navigation/use-route'

/**
 * Waits for what a form files, behind the spinner. The phone's "back" waits with it: the form tells how it ended, and
 * nobody opens another one meanwhile to file the same again.
 */
export function useFiling(): <T>(task: Promise<T>) => Promise<T> {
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
