import { signInByApp } from '@/common/session/take-user'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { careApp } from '../care-app'
import type { CareFailure } from '../services/care-client'
import { careFailureText, statusOf } from '../services/care-failure'

interface FailedLoadingProps {
  failure: CareFailure | undefined
  onRetry: () => void
}

/** Stands in place of what couldn't be loaded. Buyers who have to sign in for it do so here. */
export function FailedLoading({ failure, onRetry }: FailedLoadingProps) {
  const signIn = useOneAtATime(async () => {
    await signInByApp()
    onRetry()
  })
  const isForBuyers = failure && statusOf(failure) === 403 && careApp === 'buyer'
  return (
    <ErrorLoadingPage
      message={failure && careFailureText(failure)}
      {...(isForBuyers ? { action: 'Đăng nhập', onRetry: signIn } : { onRetry })}
    />
  )
}
