import { useEffect, useState } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { closeCheckout } from './base/checkout-channel'
import { type PageCall, PageView } from './base/checkout-pages'
import { firstPage } from './first-page'

/** The marketplace checkout, as the app opens it with what the buyer wants to pay. */
export default function Checkout() {
  const [call, setCall] = useState<PageCall>()
  const [attempt, setAttempt] = useState(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt begins anew
  useEffect(() => {
    let isWanted = true
    setCall(undefined)
    void Promise.resolve(firstPage()).then((next) => isWanted && setCall(next))
    return () => {
      isWanted = false
    }
  }, [attempt])
  if (!call) return <FirstLoading />
  const isUnreachable = call.page === 'unreachableCheckout'
  const retry = { onRetry: () => setAttempt(attempt + 1) }
  return <PageView page={call.page} args={isUnreachable ? { ...call.args, ...retry } : call.args} />
}

/** The service may take minutes: the buyer needn't wait for it. */
const FirstLoading = () => (
  <div className="flex size-full flex-col bg-surface">
    <AppBar leading={<BackButton onClick={closeCheckout} />} />
    <CentredSpinner />
  </div>
)
