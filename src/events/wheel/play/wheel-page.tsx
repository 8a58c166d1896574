/*
 * Shows one wheel as a full page: ground, wheel and app bar on top of each other. The game made
 * here holds the state; its `light` sets the ground and how far the bar fades, its `play` whether
 * the bar can be used. Pausing and resuming the page reach the sounds and the game through the
 * lifecycle hook.
 */
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Pages } from '../../base/event-pages'
import { wheelSounds } from '../base/wheel-files'
import { WheelGame } from '../base/wheel-game'
import { wheelSettings } from '../base/wheel-settings'
import { trackSaleButton } from '../base/wheel-tracking'
import { WheelAppBar } from '../kit/wheel-app-bar'
import { showWheelMenu } from '../kit/wheel-menu'
import { useWheelLifecycle } from '../kit/wheel-routes'
import { MainWheel } from './main-wheel'
import { useWheelAlerts } from './use-wheel-alerts'
import { darkness, WheelBackground } from './wheel-background'

/** A wheel on its own. */
export default function WheelPage({ kind, wheel }: Pages['wheelMain']['arguments']) {
  const game = useOwnBloc(() => new WheelGame(kind, wheel))
  const { light, play } = useBloc(game)
  // Undefined until there are settings, so the bar has to do without an address.
  const walletAddress = useBloc(wheelSettings[kind], { select: (settings) => settings?.myVoucherUrl })
  useWheelAlerts(game)
  useWheelLifecycle({
    onPause: () => wheelSounds[kind].pause(),
    onResume: () => {
      wheelSounds[kind].resume()
      // Loads again because things may have changed while the page was away; nothing here waits
      // for it.
      void game.load('returned')
    },
  })
  return (
    <main className="relative size-full overflow-hidden">
      <WheelBackground wheel={kind} light={light} />
      <div className="absolute inset-0">
        <MainWheel game={game} onMenu={() => showWheelMenu(kind)} />
      </div>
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
    </main>
  )
}
