import { type ReactNode, useEffect, useState } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton } from '@/common/ui/frame/back-button'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { thisVisit } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useRoute } from '@/platform/navigation/use-route'
import { closeCheckout } from './base/checkout-channel'
import { openFirst, type PageCall, PageView } from './base/checkout-pages'
import { type Beginning, beginCheckout, firstPage } from './first-page'

/** The marketplace checkout, as the app opens it with what the buyer wants to pay. */
export async function openCheckout(): Promise<ReactNode> {
  const beginning = beginCheckout()
  return 'page' in beginning ? openFirst(beginning) : <Checkout beginning={beginning} />
}

function Checkout({ beginning }: { beginning: Beginning }) {
  const [call, setCall] = useState<PageCall>()
  const [attempt, setAttempt] = useState(beginning)
  const route = useRoute()
  useEffect(() => {
    const isHere = thisVisit()
    let isWanted = true
    setCall(undefined)
    void firstPage(attempt).then((next) => {
      if (!isWanted || !rootNavigator.isOpen(route)) return
      if (next) setCall(next)
      else if (isHere()) setAttempt(beginCheckout())
    })
    return () => {
      isWanted = false
    }
  }, [attempt, route])
  if (!call) return <FirstLoading />
  const isUnreachable = call.page === 'unreachableCheckout'
  const retry = { onRetry: () => setAttempt(beginCheckout()) }
  return <PageView page={call.page} args={isUnreachable ? { ...call.args, ...retry } : call.args} />
}

/** The service may take minutes: the buyer needn't wait for it. */
const FirstLoading = () => (
  <div className="flex size-full flex-col bg-surface">
    <AppBar leading={<BackButton onClick={closeCheckout} />} />
    <CentredSpinner />
  </div>
)
