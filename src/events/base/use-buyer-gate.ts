import { useRef } from 'react'
import { type UserStatus, zorvoUserManager } from '@/common/session/zorvo-user-manager'
import { actionVerifyPhone } from '@/platform/host/native-methods'
import { useLifecycle } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'

interface BuyerGateOptions {
  /** What the app's login is told, for its analytics. */
  screenName: string
  /** Who is signed in may go on without a verified phone number. */
  skipsVerification?: boolean
  /** A tap has led to a login, and that went well. */
  onLogin?: () => void
  /** Somebody who isn't signed in has tapped. */
  onLoginNeeded?: () => void
  /** Shows where a phone is verified, in place of the account's page. */
  verifyPhone?: () => unknown
}

/**
 * Keeps taps for buyers who are signed in and have a verified phone number:
 *
 *     const { status, gate } = useBuyerGate({ screenName: 'Event' })
 *     <button onClick={gate(() => save())}>
 *
 * Others are led to the login or the verification. The tap that leads there does nothing else: afterwards they tap again.
 */
export function useBuyerGate({
  screenName,
  skipsVerification = false,
  onLogin,
  onLoginNeeded,
  verifyPhone = actionVerifyPhone,
}: BuyerGateOptions): { status: UserStatus; gate: (action: () => unknown) => () => void } {
  const status = useBloc(zorvoUserManager)
  const isAsking = useRef(false)
  const isVerifying = useRef(false)

  useLifecycle({
    onResume() {
      if (!isVerifying.current) return
      isVerifying.current = false
      void zorvoUserManager.checkUserStatus()
    },
  })

  async function pass(action: () => unknown): Promise<void> {
    // Where the app lays its page over a part of the module, nothing tells that it was closed.
    if (zorvoUserManager.status === 'Waiting' || isVerifying.current) await zorvoUserManager.checkUserStatus()
    isVerifying.current = false
    if (zorvoUserManager.status === 'NotLoggedIn') {
      onLoginNeeded?.()
      await zorvoUserManager.loginAwait({ screenName })
      if (isSignedIn()) onLogin?.()
    } else if (zorvoUserManager.status === 'NotVerified' && !skipsVerification) {
      isVerifying.current = true
      await verifyPhone()
      // A question that was asked before has come and gone, and looked like the way back.
      isVerifying.current = true
    } else {
      await action()
    }
  }

  const gate = (action: () => unknown) => () => {
    if (isAsking.current) return
    isAsking.current = true
    void pass(action).finally(() => {
      isAsking.current = false
    })
  }
  return { status, gate }
}

const isSignedIn = () => zorvoUserManager.status !== 'NotLoggedIn'
