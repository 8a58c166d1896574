import { session } from '@/common/session/session'
import { signInByApp } from '@/common/session/take-user'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBlocListener } from '@/platform/state/use-bloc'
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
  const isForBuyers = failure && statusOf(failure) === 403 && careApp === 'buyer'
  // They may do so in another tab.
  useBlocListener(session.user, (user) => isForBuyers && user && onRetry())
  const signIn = useOneAtATime(async () => {
    const before = session.user.state
    await signInByApp()
    if (session.user.state === before) onRetry()
  })
  return (
    <ErrorLoadingPage
      message={failure && careFailureText(failure)}
      {...(isForBuyers ? { action: 'Đăng nhập', onRetry: signIn } : { onRetry })}
    />
  )
}
