import { useEffect } from 'react'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { wheelEffects, wheelSounds } from '../base/wheel-files'
import type { SpinOutcome, WheelGame } from '../base/wheel-game'
import { communityShare, trackMissions, trackSale } from '../base/wheel-tracking'
import { showMissionsPrize, showSalePrize } from './prize-dialogs'
import { tellWhyBlocked } from './tell-why-blocked'
import { useSpinning } from './use-spinning'
import { showFailure } from './use-wheel-alerts'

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
    // The slot's change was missed, without a network: what it brings is still to be asked for.
    if (game.isOutdated) return void game.load('slotChanged')
    void sounds.play(wheelEffects.lost)
    void tellWhy()
  }

  /** The disc is turning already. */
  const play = async () => {
    onSpin?.()
    if (kind === 'sale') trackSale('lucky_sale_spin')
    else trackMissions('lucky_wheel_spin_click', communityShare())
    const outcome = await game.spin()
    if (!outcome) return
    await spinning.spinTo(outcome.sector)
    game.rest()
    const isForProducts = await tell(outcome)
    game.release(outcome.kind)
    if (isForProducts) onProducts?.()
  }

  /** Completes when the buyer has seen it; true leads to the products. */
  const tell = async (outcome: SpinOutcome): Promise<boolean> => {
    if (outcome.kind === 'unknown') await showFailure(game, outcome.isOffline)
    if (outcome.kind === 'lost') void sounds.play(wheelEffects.lost)
    if (outcome.kind !== 'won') return false
    void sounds.play(wheelEffects.won)
    if (kind === 'sale') return showSalePrize(outcome.prize, game.state.wheel.meta.endAt)
    await showMissionsPrize(outcome.prize)
    return false
  }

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
      if (velocity !== 0 && !game.canSpin) return onBlocked()
      if (spinning.fling(velocity)) void play()
      else game.dim('bright')
    },
  }
}
