import { type ReactNode, useEffect, useRef, useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import { checkAndDo } from './check-and-do'
import { finalUser } from './final-user'
import { userBloc } from './user-bloc'

interface LoginPageProps {
  /** Called once, when the buyer is signed in and has linked the wallet. */
  onLinked?: () => void
  /** The service itself. */
  children?: ReactNode
  /** What the buyer reads before signing in, and before linking the wallet. */
  loginContent: ReactNode
  verifyContent: ReactNode
}

/** Stands before a service that needs a signed-in buyer with a linked wallet, and gives way to it. */
export function LoginPage({ onLinked, children, loginContent, verifyContent }: LoginPageProps) {
  const state = useLoginState(onLinked)
  if (state === 'LOADING' || state === 'LINKED') return children
  const isLoggedOut = state === 'NOT_LOGIN'
  return (
    <div className="flex size-full flex-col bg-[#f2f2f2]">
      <Scroller className="min-h-0 grow p-16">{isLoggedOut ? loginContent : verifyContent}</Scroller>
      <BottomButton label={isLoggedOut ? 'Đăng nhập' : 'Xác thực'} onTap={() => void checkAndDo()} />
    </div>
  )
}

/** Asks for login and wallet on a page of its own, which closes when both are there. */
export const showLoginPage = (props: Omit<LoginPageProps, 'children'>): Promise<unknown> =>
  rootNavigator.push(<PushedLoginPage {...props} />, { name: 'LoginPage' })

function PushedLoginPage({ onLinked, ...content }: LoginPageProps) {
  const close = useClose()
  return (
    <BannerPage title="Liên hệ hỗ trợ" leading={<BackButton />} isLeftTitle>
      <LoginPage
        {...content}
        onLinked={() => {
          close()
          onLinked?.()
        }}
      />
    </BannerPage>
  )
}

type LoginPageStateId = 'LOADING' | 'LINKED' | 'NOT_LINKED' | 'NOT_LOGIN'

function useLoginState(onLinked: (() => void) | undefined): LoginPageStateId {
  const [state, setState] = useState<LoginPageStateId>('LOADING')
  const whenLinked = useRef(onLinked)
  useEffect(() => {
    let isDone = false
    const check = () => {
      const { userStatus } = finalUser.state.user
      if (isDone) return
      isDone = userStatus === 'Linked'
      setState(isDone ? 'LINKED' : userStatus === 'NotLinked' ? 'NOT_LINKED' : 'NOT_LOGIN')
      if (!isDone) return
      whenLinked.current?.()
      whenLinked.current = undefined
    }
    check()
    void userBloc.init()
    return finalUser.subscribe(check)
  }, [])
  return state
}
