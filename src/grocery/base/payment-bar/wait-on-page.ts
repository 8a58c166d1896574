import { withSpinner } from '@/common/ui/state/with-spinner'
import type { Route } from '@/platform/navigation/route'

/** Covers the page until the task has ended. Who closes it meanwhile isn't held up, and gets no answer. */
export function waitOnPage<T>(page: Route | undefined, task: Promise<T>): Promise<T | undefined> {
  const closing = page?.answer.then(() => undefined)
  return withSpinner(closing ? Promise.race([closing, task]) : task)
}
