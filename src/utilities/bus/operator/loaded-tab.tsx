/*
 * Asks for a piece of content once the tab is on screen and draws what the answer calls for: the
 * waiting note when it holds nothing, the children when it is good, placeholders until it comes,
 * and an error page with a retry when it failed. A `Fetched` of the tab's own holds the answer,
 * and both the first load and the retry go through it.
 */
import { type ReactNode, useEffect } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { Waiting } from './waiting'

interface LoadedTabProps<T> {
  fetch: () => Promise<Result<T, HttpFailure | Refusal>>
  isEmpty?: (content: T) => boolean
  loading?: ReactNode
  children: (content: T) => ReactNode
}

/** A tab that asks for its content when it is first shown. */
export function LoadedTab<T>({
  fetch,
  isEmpty = () => false,
  loading = <WaitingLines />,
  children,
}: LoadedTabProps<T>) {
  const content = useOwnBloc(() => new Fetched(fetch))
  const { isLoading, answer } = useBloc(content)
  // `void` drops the promise, since React takes what an effect returns for its cleanup.
  useEffect(() => void content.load(), [content])

  if (answer?.ok && isEmpty(answer.value)) return <Waiting />
  // The first render comes before the effect has asked for anything, so a missing answer counts as
  // loading too. A good answer stays on show during a later load.
  return (
    <div className="grow bg-white text-14 text-utility-ink">
      {answer?.ok ? (
        children(answer.value)
      ) : isLoading || !answer ? (
        <div aria-busy="true">{loading}</div>
      ) : (
        <div className="h-300">
          <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void content.load()} />
        </div>
      )}
    </div>
  )
}

const WaitingLines = () => (
  <div className="flex flex-col gap-8 p-16">
    <ShimmerContainer className="h-12 w-1/2 rounded-6" />
    <ShimmerContainer className="h-12 w-full rounded-6" />
  </div>
)
