import { type ReactNode, useEffect, useRef } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { MediumButton } from '@/common/ui/kit/buttons'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { NotLinked } from '@/common/ui/state/empty-state'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useIsActive } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { checkAndDo, userFailureText } from './check-and-do'
import { finalUser, type UserState } from './final-user'
import { userBloc } from './user-bloc'

interface LinkedBuyerPageProps {
  /** Of the page that stands here until the wallet is linked. */
  title?: string
  children: ReactNode
}

/** A page for buyers with a linked wallet. The others are asked once to sign in and to link it, and find buttons for it. */
export function LinkedBuyerPage({ title = 'Tiện ích', children }: LinkedBuyerPageProps) {
  const state = useBloc(finalUser)
  useEffect(() => void userBloc.init(), [])
  useAskOnce(state)

  const isLinked = state.user.userStatus === 'Linked'
  const isShown = isLinked && state.id !== 'LOADING'
  return (
    <>
      {/* While the buyer is loaded anew, it keeps what was typed there. */}
      {isLinked && <div className={isShown ? 'contents' : 'hidden'}>{children}</div>}
      {!isShown && (
        <BannerPage title={title} leading={<BackButton />}>
          <Status {...state} />
        </BannerPage>
      )}
    </>
  )
}

function Status({ id, user: { userStatus } }: UserState) {
  if (id === 'LOADING') return <LoadingIndicator />
  if (userStatus === 'NotLinked') return <NotLinked isCentered />
  if (userStatus === 'NotLoggedIn') {
    return (
      <div className="flex size-full items-center justify-center">
        <MediumButton label="Đăng nhập để tiếp tục" onTap={() => void checkAndDo()} />
      </div>
    )
  }
  if (userStatus === 'Error')
    return <ErrorLoadingPage message={userFailureText} onRetry={() => void userBloc.init()} />
  return <LoadingIndicator />
}

/** Who turned back isn't asked again, however often the buyer is loaded. */
function useAskOnce({ loadingCompletely, user: { userStatus } }: UserState): void {
  const hasAsked = useRef(false)
  const isActive = useIsActive()
  const isMissing = loadingCompletely && (userStatus === 'NotLoggedIn' || userStatus === 'NotLinked')
  useEffect(() => {
    if (!isMissing || !isActive || hasAsked.current) return
    hasAsked.current = true
    void checkAndDo()
  }, [isMissing, isActive])
}
