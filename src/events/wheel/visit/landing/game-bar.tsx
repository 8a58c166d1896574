/*
 * Lays the app bar over a wheel and dims it from the game's state. Opacity is 1 minus the darkness
 * of the current light, so a darkness of 0.25 leaves 0.75, and the bar is inert while play is
 * 'playing'.
 */
import { useBloc } from '@/platform/state/use-bloc'
import type { WheelGame } from '../../base/wheel-game'
import { wheelSettings } from '../../base/wheel-settings'
import { trackSaleButton } from '../../base/wheel-tracking'
import { WheelAppBar } from '../../kit/wheel-app-bar'
import { darkness } from '../../play/wheel-background'

/** The bar over a game. It goes with the light while the wheel spins. */
export function GameBar({ game }: { game: WheelGame }) {
  // Only the 'sale' kind hands the bar a tracker.
  const { kind } = game
  const { light, play } = useBloc(game)
  const walletAddress = useBloc(wheelSettings[kind], { select: (settings) => settings?.myVoucherUrl })
  return (
    <div
      inert={play === 'playing'}
      className="relative transition-opacity duration-250"
      style={{ opacity: 1 - darkness[kind][light] }}
    >
      <WheelAppBar
        wheel={kind}
        walletAddress={walletAddress}
        {...(kind === 'sale' && { track: trackSaleButton })}
      />
    </div>
  )
}
