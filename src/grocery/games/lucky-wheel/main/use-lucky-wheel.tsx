import { useEffect, useState } from 'react'
import { session } from '@/common/session/session'
import { showVerifyOTP } from '@/common/session/verify-phone'
import { isLogin, login } from '@/grocery/base/core/buyer'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import { openHome } from '@/grocery/base/core/use-way-home'
import { openPage, replacePage } from '@/grocery/base/grocery-pages'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { LKButtonRow } from '../kit/lk-button-row'
import { disconnected, useLKPopUp } from '../kit/use-lk-pop-up'
import type { LuckyWheelPlayEntity } from '../lucky-wheel-entity'
import type { LuckyWheelBloc } from './lucky-wheel-bloc'
import { LuckyWheelController } from './lucky-wheel-controller'

/** What happens from a tap on the wheel to the reward. */
export function useLuckyWheel(bloc: LuckyWheelBloc) {
  const [controller] = useState(() => new LuckyWheelController())
  useEffect(() => () => controller.reset(), [controller])
  const showLKPopUp = useLKPopUp()
  const navigator = useNavigator()
  const route = useRoute()

  /** Loads the game anew, for another buyer or another day. */
  const restart = () => void replacePage('luckyWheelLoading', {}, { old: route })

  const signIn = async () => {
    if (await login()) restart()
  }

  const start = async () => {
    const { wheel, turns, status } = bloc.state
    if (status !== 'idle') return
    if (!isLogin()) return signIn()
    const { errMsg = '', errImg = '', errButtons = [] } = wheel ?? {}
    if (errMsg !== '')
      return showLKPopUp({
        title: 'notification',
        message: errMsg,
        imageUrl: errImg,
        button: <LKButtonRow buttons={errButtons} onPressed={() => void verifyPhone()} />,
      })
    if (turns < 1)
      return showLKPopUp({ title: 'out_of_turns', message: outOfTurns(genderTitle()), imageUrl: errImg })
    await spin()
  }

  /** The server may refuse buyers whose phone nobody has verified. */
  const verifyPhone = async () => {
    if (session.user.state?.verifyCheckout !== false) return openHome()
    if (!(await showVerifyOTP())) return start()
    session.user.update((user) => user && { ...user, verifyCheckout: true })
    restart()
  }

  const spin = async () => {
    controller.start()
    const play = await bloc.play()
    const rest = controller.stop(play?.index ?? 1, bloc.state.wheel?.totalParts ?? 0)
    void rest.then((isResting) => isResting && bloc.stopped())
    if (play && play.type !== 0) {
      // What was won counts, even if the wheel has no such part and turns on.
      await rest
      await showResult(play)
    } else await showLKPopUp(disconnected())

    if (!navigator.isOpen(route)) return
    controller.reset()
    await bloc.reloadPage()
  }

  const showResult = async (play: LuckyWheelPlayEntity) => {
    const { type, rewardInfo, campaignId, errMsg, errImg } = play
    if (rewardInfo.rewards.length === 0)
      return showLKPopUp({ title: 'wrong', message: errMsg || noLuck(genderTitle()), imageUrl: errImg })
    // The buyer should see where the wheel rests.
    await new Promise((resolve) => setTimeout(resolve, 800))
    if (!navigator.isOpen(route)) return
    const rulesHtml = bloc.state.wheel?.rulesHtml ?? ''
    if (type === 1)
      void replacePage('luckyWheelResult', { rewardInfo, campaignId, rulesHtml }, { old: route })
    if (type === 3) await openPage('luckyWheelMoneyReceived', { play, rulesHtml })
    if (type === 4) await openPage('luckyWheelGiftReceived', { play, rulesHtml })
  }

  return { controller, start, signIn, restart }
}

const outOfTurns = (buyer: string) =>
  `Hẹn ${buyer} trở lại sau<br>Vẫn còn cơ hội để nhận hoàn tiền từ Grelby, ${buyer} yên tâm nhé.`

const noLuck = (buyer: string) =>
  `<b>Tiếc quá, chưa may mắn hôm nay</b><br>Mời ${buyer} trở lại vào ngày mai để thử lại nhé.`
