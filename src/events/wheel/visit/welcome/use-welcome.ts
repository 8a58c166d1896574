import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { pause } from '@/platform/time/timer'
import { replacePage } from '../../../base/event-pages'
import { useBuyerGate } from '../../../base/use-buyer-gate'
import { fetchWheel } from '../../base/wheel-api'
import type { Wheel } from '../../base/wheel-records'
import { communityShare, trackMissions, trackSale, trackSaleButton } from '../../base/wheel-tracking'
import { showWheelAlert } from '../../kit/wheel-dialog'
import { showFailure } from '../../play/use-wheel-alerts'
import { inPlaceOf, type WheelVisit } from '../wheel-visit'

/** The way from the welcome to the game: waiting for the buyer, for the server, and for the wheel to get into its place. */
export type WelcomeStage = 'waiting' | 'asking' | 'leaving'

/** How long the wheel takes to its place in the game. */
export const introDuration = 1600

/** Lets buyers into the game: those who are known, by the button, and at the wheel with missions by itself. */
export function useWelcome({ kind, link }: WheelVisit) {
  const route = useRoute()
  const navigator = useNavigator()
  const goBack = useBackOrExit()
  const [stage, setStage] = useState<WelcomeStage>('waiting')
  const { status, gate } = useBuyerGate({ screenName: 'LuckyWheel' })

  const start = useOneAtATime(async () => {
    setStage('asking')
    const answer = await fetchWheel(kind)
    if (!navigator.isOpen(route)) return
    if (answer.ok && kind === 'sale') trackSaleButton('play_now')
    if (answer.ok && answer.value.meta.total !== 0) return enter(answer.value)
    setStage('waiting')
    // Who has opened another page meanwhile finds the button again.
    if (!navigator.isTop(route)) return
    if (!answer.ok) {
      const { kind: reason } = answer.failure
      if (reason !== 'cancelled') await showFailure({ kind }, reason === 'unreachable')
      return
    }
    await showWheelAlert(kind, 'Chương trình đã kết thúc. Vui lòng trở lại sau!')
    if (kind === 'sale') await actionCloseScreen()
    else goBack()
  })

  const enter = async (wheel: Wheel) => {
    setStage('leaving')
    await pause(introDuration)
    if (!navigator.isOpen(route)) return
    const menu = navigator.state.find(({ name }) => name === 'wheelMenu')
    if (menu) navigator.close(menu)
    void replacePage('wheelLanding', { kind, link, wheel }, { ...inPlaceOf(route), navigator })
  }

  const begin = useEffectEvent(() => {
    // Its file comes meanwhile. A failure shows when it is opened.
    void import('../landing/landing-page').catch(() => {})
    if (kind === 'sale') trackSale('view_lucky_sale')
    else
      trackMissions('lucky_wheel_first_screen_view', {
        button_name: sources[status],
        ...communityShare(),
      })
  })
  useEffect(() => begin(), [])

  /** Once in a visit: who comes back from another page, or from a failure, presses the button. */
  const hasStarted = useRef(false)
  const startByItself = useEffectEvent(() => {
    if (hasStarted.current || !startsByItself({ kind, link })) return
    hasStarted.current = true
    start()
  })
  useEffect(() => {
    if (status === 'Valid') startByItself()
  }, [status])

  return { stage, status, onPressed: gate(start) }
}

export const startsByItself = ({ kind, link }: WheelVisit): boolean =>
  kind === 'missions' && link.play !== '0'

const sources = {
  NotLoggedIn: 'sign_in',
  NotVerified: 'phone_confirmation',
  Valid: 'challenge',
} as const
