import { useRef } from 'react'
import { checkLoginAndDo } from '@/common/session/check-and-do'
import { type FinalUser, finalUser, isSignedIn } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { userBloc } from '@/common/session/user-bloc'
import { userStatusOf } from '@/common/session/user-status'
import { Pulse } from '@/common/ui/motion/pulse'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { actionVerifyPhone } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useLifecycle, useRoute } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { pause } from '@/platform/time/timer'
import { openPage } from '../../base/utility-pages'
import { eggGame, nextStep } from '../egg-game'
import { letters } from '../kit/letters'
import { PackButton } from '../kit/pack-button'
import { showGamePopup } from '../kit/show-game-popup'

/** Lets the buyer play, or leads to what they still need for that. */
export function PlayButton() {
  const route = useRoute()
  const user = useTirselUser()
  const isVerifying = useRef(false)
  /** Who comes back from the account's page may have verified the phone there. */
  const checkPhone = async () => {
    if (!isVerifying.current) return
    isVerifying.current = false
    await userBloc.refresh()
  }
  useLifecycle({ onResume: () => void checkPhone() })

  const press = useOneAtATime(async () => {
    // Where the app lays its page over a part of the module, nothing tells that it was closed.
    if (isVerifying.current) await withSpinner(checkPhone())
    let canGoOn = false
    await checkLoginAndDo(() => {
      canGoOn = true
    })
    if (!canGoOn) return
    if (!hasPhone(finalUser.state.user)) {
      isVerifying.current = true
      void actionVerifyPhone()
      // Until the app's page has come up, this one can still be tapped.
      return pause(1000)
    }
    if (!isUpToDate()) await withSpinner(eggGame.load())
    const { config } = eggGame.state
    // The home tells of a failure by itself.
    if (!config || !isUpToDate() || !rootNavigator.isTop(route)) return
    const step = nextStep(config)
    if (step !== 'play') return showGamePopup(step)
    await openPage('eggPlay')
    // Nobody could say how many turns were left after this one.
    if (!isUpToDate() && rootNavigator.isOpen(route)) void eggGame.load()
  })

  const { name, label, hint } = !isSignedIn(user) ? signIn : hasPhone(user) ? play : verify
  return (
    <div className="pointer-events-none absolute inset-0 flex flex-col items-center justify-center gap-8 *:pointer-events-auto">
      <Pulse duration={1000} easing="cubic-bezier(0.37, 0, 0.63, 1)">
        <PackButton name={name} label={label} height="h-[calc(80/812*100vh)]" onPressed={press} />
      </Pulse>
      <p className={`mt-8 w-140 text-center text-12 text-[#b81908] ${letters.text}`}>{hint}</p>
    </div>
  )
}

function isUpToDate(): boolean {
  const { config, isLoading, failure } = eggGame.state
  return config !== undefined && !isLoading && failure === undefined
}

const hasPhone = ({ merchantUser }: FinalUser) => userStatusOf(merchantUser) === 'Valid'

const play = { name: 'eb_btn_play.png', label: 'Chơi ngay', hint: '' }
const signIn = { name: 'eb_btn_login.png', label: 'Đăng nhập', hint: 'Vui lòng Đăng nhập để chơi ngay' }
const verify = {
  name: 'eb_btn_verify_phone.png',
  label: 'Xác thực số điện thoại',
  hint: 'Vui lòng Xác thực số điện thoại để chơi ngay',
}
