import { useRef } from 'react'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBlocListener, useSignal } from '@/platform/state/use-bloc'
import type { SlotEnd, WheelGame } from '../base/wheel-game'
import { showWheelAlert } from '../kit/wheel-dialog'

/**
 * Tells players of a wheel that its time slot or the whole programme has ended, and that it couldn't be loaded. While
 * something lies above the wheel, the latest alert waits.
 */
export function useWheelAlerts(game: WheelGame): void {
  const navigator = useNavigator()
  const route = useRoute()
  const waiting = useRef<() => unknown>(undefined)
  const showWhenFree = () => {
    if (!waiting.current || !navigator.isTop(route)) return
    const show = waiting.current
    waiting.current = undefined
    void show()
  }
  const alert = (show: () => unknown) => {
    waiting.current = show
    showWhenFree()
  }
  useBlocListener(navigator, showWhenFree)

  const leave = async () => {
    await showWheelAlert(game.kind, 'Chương trình đã kết thúc. Vui lòng trở lại sau!')
    await actionCloseScreen()
  }
  useSignal(game.slotEnded, (end) =>
    alert(async () => {
      if (end === 'over') return leave()
      // It may have had to wait until the next slot was open.
      const { nextOpensAt = Infinity } = game.state
      const [text, button] = slotTexts[nextOpensAt <= Date.now() ? 'nextOpens' : end]
      await showWheelAlert(game.kind, text, { button })
      await game.load('slotChanged')
    }),
  )
  useSignal(game.loadFailed, ({ isOffline }) => {
    // The end of a slot is worth more than that.
    if (!waiting.current) alert(() => showFailure(game, isOffline))
  })
  const wasOver = useRef(false)
  const tellEnd = ({ wheel }: typeof game.state) => {
    const isOver = wheel.meta.total === 0
    if (isOver && !wasOver.current) alert(leave)
    wasOver.current = isOver
  }
  useBlocListener(game, tellEnd, { now: true })
}

export const showFailure = ({ kind }: Pick<WheelGame, 'kind'>, isOffline: boolean) =>
  showWheelAlert(
    kind,
    isOffline ? 'Không có kết nối mạng. Vui lòng kiểm tra lại!' : 'Có lỗi từ hệ thống. Vui lòng thử lại!',
  )

const slotTexts: Record<Exclude<SlotEnd, 'over'>, readonly [string, string]> = {
  nextOpens: ['Khung giờ này đã kết thúc.', 'CHƠI TIẾP'],
  nextWaits: ['Khung giờ này đã kết thúc. Vui lòng đợi khung giờ kế tiếp bạn nhé.', 'HIỂU RỒI NHA'],
}
