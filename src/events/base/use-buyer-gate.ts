import { useRef } from 'react'
import { session } from '@/common/session/session'
import { askForUser, signInByApp } from '@/common/session/take-user'
import { type UserStatus, userStatusOf, useUserStatus } from '@/common/session/user-status'
import { actionVerifyPhone } from '@/platform/host/native-methods'
import { answerOrReturn } from '@/platform/navigation/answer-or-silence'
import { useLifecycle } from '@/platform/navigation/use-route'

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
  const status = useUserStatus()
  const isAsking = useRef(false)
  const isVerifying = useRef(false)

  useLifecycle({
    onResume() {
      if (!isVerifying.current) return
      isVerifying.current = false
      void askForUser()
    },
  })

  async function pass(action: () => unknown): Promise<void> {
    // Where the app lays its page over a part of the module, nothing tells that it was closed.
    if (isVerifying.current) await askForUser()
    isVerifying.current = false
    if (statusNow() === 'NotLoggedIn') {
      onLoginNeeded?.()
      await signInByApp({ screenName })
      if (statusNow() !== 'NotLoggedIn') onLogin?.()
    } else if (statusNow() === 'NotVerified' && !skipsVerification) {
      isVerifying.current = true
      await answerOrReturn(Promise.resolve(verifyPhone()))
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

const statusNow = () => userStatusOf(session.user.state)
