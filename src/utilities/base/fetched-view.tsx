import type { ReactNode } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import type { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'

interface FetchedViewProps<T> {
  from: Fetched<T>
  loading?: ReactNode
  children: (value: T) => ReactNode
}

/** What a service sends, or what keeps it from coming with another try. */
export function FetchedView<T>({
  from,
  loading = <LoadingIndicator height={200} />,
  children,
}: FetchedViewProps<T>) {
  const { isLoading, answer } = useBloc(from)
  if (answer?.ok) return children(answer.value)
  if (isLoading || !answer) return loading
  return (
    <div className="h-400">
      <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void from.load()} />
    </div>
  )
}
