/*
 * Runs a turn from the tap to the reward and loads the game anew when it no longer fits the buyer
 * or the time. A tap enters at start, which signs in, explains why no turn is possible, or spins.
 * The spin moves the controller and asks the bloc for the outcome side by side, then shows what
 * was won or looks for cards from a lost answer. A restart after an expired step waits in a ref
 * until the bloc is idle and this page is on top.
 */
import { useEffect, useRef, useState } from 'react'
import { session } from '@/common/session/session'
import { amendUser } from '@/common/session/take-user'
import { showVerifyOTP } from '@/common/session/verify-phone'
import { isLogin, login } from '@/grocery/base/core/buyer'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { openHome } from '@/grocery/base/core/use-way-home'
import { openPage, replacePage } from '@/grocery/base/grocery-pages'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBlocListener } from '@/platform/state/use-bloc'
import { pause } from '@/platform/time/timer'
import { LKButtonRow } from '../kit/lk-button-row'
import { disconnected, useLKPopUp } from '../kit/use-lk-pop-up'
import { LuckyWheelButton, type LuckyWheelPlay } from '../lucky-wheel-entity'
import type { LuckyWheelBloc } from './lucky-wheel-bloc'
import { LuckyWheelController } from './lucky-wheel-controller'

/** What happens from a tap on the wheel to the reward. */
export function useLuckyWheel(bloc: LuckyWheelBloc) {
  const [controller] = useState(() => new LuckyWheelController())
  // Does nothing on mount; the cleanup resets the controller when the page goes.
  useEffect(() => () => controller.reset(), [controller])
  const showLKPopUp = useLKPopUp()
  const navigator = useNavigator()
  const route = useRoute()

  /** Loads the game anew, for another buyer or another day. */
  const restart = () => void replacePage('luckyWheelLoading', {}, { old: route })

  // A ref, because the listeners must read the present value and no render depends on it.
  const isOutdated = useRef(false)
  const restartWhenFree = () => {
    // Waiting for idle keeps a restart from cutting off a turn, and isTop from replacing the page
    // beneath an open reward. Either condition may be the last to come true, so both the bloc and
    // the navigator are listened to.
    if (isOutdated.current && bloc.state.status === 'idle' && navigator.isTop(route)) restart()
  }
  useBlocListener(bloc, restartWhenFree)
  useBlocListener(navigator, restartWhenFree)
  /** A step's time has run out: the game is another one as soon as the buyer has seen what this one brings. */
  const expire = () => {
    isOutdated.current = true
    restartWhenFree()
  }

  const signIn = async () => {
    if (await login()) restart()
  }

  const start = async () => {
    const { wheel, turns, status } = bloc.state
    if (status !== 'idle') return
    if (!isLogin()) return signIn()
    const { errMsg = '', errImg = '', errButtons = [] } = wheel ?? {}
    if (errMsg !== '') {
      // Buttons that came with the wheel go first; the one for verifying is offered only when
      // there are none.
      const buttons = errButtons.length === 0 && isPhoneUnverified() ? [verify] : errButtons
      return showLKPopUp({
        title: 'notification',
        message: errMsg,
        imageUrl: errImg,
        button: buttons.length > 0 && <LKButtonRow buttons={buttons} onPressed={() => void verifyPhone()} />,
      })
    }
    if (turns < 1)
      return showLKPopUp({ title: 'out_of_turns', message: outOfTurns(genderTitle()), imageUrl: errImg })
    await spin()
  }

  /** The server may refuse buyers whose phone nobody has verified. */
  const verifyPhone = async () => {
    // Each button of that popup leads here, so a buyer who has nothing to verify is sent home.
    if (!isPhoneUnverified()) return openHome()
    if (!(await showVerifyOTP())) return start()
    // Must come before the restart, so that the phone no longer counts as unverified.
    amendUser({ verifyCheckout: true })
    restart()
  }

  const spin = async () => {
    controller.start()
    const play = await bloc.play()
    const parts = bloc.state.wheel?.totalParts || 8
    // What was won counts, even if the wheel has no such part.
    const part = play && play.index >= 0 && play.index < parts ? play.index : 1
    // The wheel needs a place to rest even without a usable answer, and then it is part 1. With 8
    // parts, index 7 is kept and index 8 becomes 1.
    const rest = controller.stop(part, parts)
    if (play && play.type !== 0) {
      if (await rest) bloc.stopped()
      await showResult(play)
    } else if (await findCards()) return
    else await showLKPopUp(disconnected())

    // The cards replace this route, so nothing is left to reset. Money and gifts open above it,
    // and the wheel is made ready once they are closed.
    if (!navigator.isOpen(route)) return
    controller.reset()
    bloc.finish()
    // In the other case findCards has already reloaded.
    if (play && play.type !== 0) await bloc.reload()
  }

  /** A turn whose answer got lost may have won cards. */
  const findCards = async (): Promise<boolean> => {
    await bloc.reload()
    const { lastWinning: rewardInfo, campaignId = 0, rulesHtml = '' } = bloc.state.wheel ?? {}
    if (!rewardInfo || rewardInfo.rewards.length === 0 || !navigator.isOpen(route)) return false
    void replacePage('luckyWheelResult', { rewardInfo, campaignId, rulesHtml }, { old: route })
    return true
  }

  const showResult = async (play: LuckyWheelPlay) => {
    const { type, rewardInfo, campaignId, errMsg, errImg } = play
    // An empty list means no luck, whatever the type.
    if (rewardInfo.rewards.length === 0)
      return showLKPopUp({ title: 'wrong', message: errMsg || noLuck(genderTitle()), imageUrl: errImg })
    // The buyer should see where the wheel rests.
    await pause(800)
    if (!navigator.isOpen(route)) return
    const rulesHtml = bloc.state.wheel?.rulesHtml ?? ''
    if (type === 1)
      void replacePage('luckyWheelResult', { rewardInfo, campaignId, rulesHtml }, { old: route })
    if (type === 3) await openPage('luckyWheelMoneyReceived', { play, rulesHtml })
    if (type === 4) await openPage('luckyWheelGiftReceived', { play, rulesHtml })
  }

  return { controller, start, signIn, expire }
}

/**
 * Only an explicit false counts; an unknown user or a missing value doesn't.
 */
const isPhoneUnverified = () => session.user.state?.verifyCheckout === false
const verify = LuckyWheelButton.make({ label: 'XÁC THỰC', isPrimary: true })

const outOfTurns = (buyer: string) =>
  `Hẹn ${buyer} trở lại sau<br>Vẫn còn cơ hội để nhận hoàn tiền từ Grelby, ${buyer} yên tâm nhé.`

const noLuck = (buyer: string) =>
  `<b>Tiếc quá, chưa may mắn hôm nay</b><br>Mời ${buyer} trở lại vào ngày mai để thử lại nhé.`
