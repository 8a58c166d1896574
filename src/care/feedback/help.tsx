import { useEffect, useState } from 'react'
import { session } from '@/common/session/session'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useLifecycle } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openCareChat } from '../base/chat/open-care-chat'
import { CarePage } from '../base/ui/care-page'
import FeedbackPage from './feedback-page'
import { readHelpLink } from './help-link'
import { HelpPage } from './help-page'

/** What the app's link asks for. Who isn't signed in writes to the help centre on its own page. */
export default function Help({ link }: { link: string }) {
  const target = readHelpLink(link)
  switch (target.kind) {
    case 'feedback':
      return session.user.state?.accessToken ? <FeedbackPage link={link} /> : <HelpPage link={link} />
    case 'page':
      return <HelpPage link={link} />
    case 'chat':
      if (target.shopId !== undefined) return <StartedChat shopId={target.shopId} />
  }
  return <CarePage title="" name="pavo_empty_screen" />
}

/** The app shows the chat above this page. Whoever comes back from it is done here. */
function StartedChat({ shopId }: { shopId: number }) {
  const [hasFailed, setHasFailed] = useState(false)
  const open = useOneAtATime(async () => {
    setHasFailed(false)
    setHasFailed(!(await openCareChat({ shopId, from: 'helpCentre' })))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page opens one chat
  useEffect(open, [])
  const leave = useBackOrExit()
  useLifecycle({ onResume: () => hasFailed || leave() })
  return (
    <CarePage title="" name="pavo_empty_screen" isStill>
      {hasFailed && <ErrorLoadingPage onRetry={open} />}
    </CarePage>
  )
}
