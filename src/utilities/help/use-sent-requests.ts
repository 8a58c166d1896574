/*
 * Holds the state behind a list of sent requests that can be closed, for any kind of request with
 * an optional numeric id. The caller supplies the fetch, the close call and the question; the hook
 * gives back the list, a test for closed ones and a `close` that asks first.
 */
import { useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { type BilvoDialogBuilder, showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { showToast } from '@/common/ui/toast/show-toast'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { mayHaveActed } from '@/platform/http/outcome-of'
import type { Result } from '@/platform/result/result'
import { PagedList } from '@/platform/state/paged-list'
import { useOwnBloc } from '@/platform/state/use-bloc'

type Answer<T> = Promise<Result<T, HttpFailure | Refusal>>

interface SentRequests<R> {
  fetch: () => Answer<readonly R[]>
  close: (id: number) => Answer<unknown>
  /** Asked before one is closed; its right button agrees. */
  question: BilvoDialogBuilder
}

/** What the buyer has asked for, and can take back. */
export function useSentRequests<R extends { readonly id?: number | undefined }>(options: SentRequests<R>) {
  const list = useOwnBloc(
    () =>
      new PagedList({
        fetch: options.fetch,
        itemsOf: (all) => all,
        // The fetch brings all requests at once, so there is no next page to ask for.
        hasMore: () => false,
        idOf: ({ id }) => id,
      }),
  )
  // Ids closed since mounting, kept beside the list so that its items needn't be changed or
  // fetched again.
  const [closed, setClosed] = useState<readonly number[]>([])

  const close = async ({ id }: R) => {
    if (id === undefined || (await showBilvoDialog(options.question)) !== 'right') return
    const answer = await options.close(id)
    if (answer.ok) return setClosed((known) => [...known, id])
    showToast(goodsFailureText(answer.failure), { status: 'error' })
    // After a failure that may still have closed the request, such as a lost answer, the list is
    // fetched again to show how it really stands. A plain refusal leaves it alone.
    if (mayHaveActed(answer.failure)) await list.refresh()
  }
  return { list, isClosed: ({ id }: R) => id !== undefined && closed.includes(id), close }
}
