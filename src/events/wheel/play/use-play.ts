import { useEffect } from 'react'
import { buyerChanged } from '@/common/session/buyer'
import { router } from '@/platform/navigation/router'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { wheelEffects, wheelSounds } from '../base/wheel-files'
import type { SpinOutcome, WheelGame } from '../base/wheel-game'
import type { WheelKind } from '../base/wheel-kind'
import { communityShare, trackMissions, trackSale } from '../base/wheel-tracking'
import { wheelAddress } from '../kit/wheel-addresses'
import { showWheelAlert } from '../kit/wheel-dialog'
import { showMissionsPrize, showSalePrize } from './prize-dialogs'
import { tellWhyBlocked } from './tell-why-blocked'
import { useSpinning } from './use-spinning'
import { showFailure } from './use-wheel-alerts'

/** Where a prize would be. Who is asked to try again spends the next turn. */
const unknownResult: Record<WheelKind, string> = {
  sale: 'Chưa rõ kết quả lượt quay này. Nếu bạn trúng, mã giảm giá sẽ được cập nhật cho các sản phẩm bên dưới vòng quay.',
  missions: 'Chưa rõ kết quả lượt quay này. Nếu bạn trúng, quà sẽ có trong Ví ưu đãi hoặc mục Nhiệm vụ.',
}

interface PlayOptions {
  onProducts: (() => void) | undefined
  onSpin: (() => void) | undefined
}

/** What happens from a finger on the wheel to its prize. */
export function usePlay(game: WheelGame, { onProducts, onSpin }: PlayOptions) {
  const { kind } = game
  const sounds = wheelSounds[kind]
  const navigator = useNavigator()
  const route = useRoute()
  const sectors = useBloc(game, { select: ({ wheel }) => wheel.prizes.length })
  const { spinning, disc, pointer } = useSpinning(kind, sectors)
  const isBlocked = useBloc(game, {
    select: ({ wheel }) => wheel.meta.player?.turns === 0 || wheel.meta.slotId === 0,
  })

  useEffect(() => {
    void sounds.prepare(Object.values(wheelEffects))
    if (kind === 'missions') trackMissions('lucky_wheel_spin_view')
  }, [kind, sounds])

  // Who leaves meanwhile would never hear what they have won.
  useBackHandler(() => game.state.play === 'playing')

  const tellWhy = () => tellWhyBlocked(game, () => navigator.isTop(route))
  useSignal(game.loaded, (reason) => {
    if (reason === 'slotChanged') spinning.reset()
    const isQuiet = reason === 'returned' || reason === 'told'
    if (!isQuiet && game.state.wheel.meta.player?.turns === 0) void tellWhy()
  })

  const onBlocked = () => {
    if (game.isTaken) return
    // Something was missed, without a network: what it brings is still to be asked for.
    if (game.isOutdated) return void game.catchUp()
    void sounds.play(wheelEffects.lost)
    void tellWhy()
  }

  /** The disc is turning already. */
  const play = async () => {
    onSpin?.()
    if (kind === 'sale') trackSale('lucky_sale_spin')
    else trackMissions('lucky_wheel_spin_click', communityShare())
    let isAnothers = false
    const stop = buyerChanged.listen(() => {
      isAnothers = true
    })
    const outcome = await game.spin()
    // A slot may end between the touch and this moment.
    if (!outcome) spinning.reset()
    // Whoever is led away from a turning disc is told at once.
    else await Promise.race([spinning.spinTo(outcome.sector), route.answer])
    stop()
    if (!outcome) return
    game.rest()
    const next = isAnothers ? undefined : await tell(outcome)
    game.release(outcome.kind)
    // Only now: an app that never answers, or a page that stays open, would keep the wheel from being played.
    await next?.()
  }

  /** Completes when the buyer has seen it, with where they want to go. */
  const tell = async (outcome: SpinOutcome): Promise<(() => unknown) | undefined> => {
    if (outcome.kind === 'won') {
      void sounds.play(wheelEffects.won)
      if (kind === 'missions') return showMissionsPrize(outcome.prize)
      const wantsProducts = await showSalePrize(outcome.prize, game.state.wheel.meta.endAt)
      return wantsProducts ? goToProducts : undefined
    }
    if (!navigator.isOpen(route)) return undefined
    if (outcome.kind === 'unknown')
      await (outcome.mayHaveWon ? showWheelAlert(kind, unknownResult[kind]) : showFailure(game, false))
    else void sounds.play(wheelEffects.lost)
    return undefined
  }

  const goToProducts = () =>
    navigator.isOpen(route) ? onProducts?.() : router.show(`${wheelAddress('sale')}?page=1`)

  return {
    disc,
    pointer,
    isBlocked,
    onBlocked,
    onTap() {
      if (game.isTaken) return
      if (!game.canSpin) return onBlocked()
      spinning.windUp()
      void play()
    },
    onDrag(angle: number) {
      if (game.isTaken) return
      game.dim('dim')
      spinning.drag(angle)
    },
    onRelease(velocity: number) {
      if (game.isTaken) return
      game.dim('bright')
      if (velocity !== 0 && !game.canSpin) return onBlocked()
      if (spinning.fling(velocity)) void play()
    },
  }
}
