import { useEffect } from 'react'
import { useNavigator } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Pages } from '../../../base/event-pages'
import { WheelGame } from '../../base/wheel-game'
import { useWheelLifecycle } from '../../kit/wheel-routes'
import { useWheelAlerts } from '../../play/use-wheel-alerts'
import { useGameSounds } from '../use-game-sounds'
import { MissionsLanding } from './missions-landing'
import { SaleLanding } from './sale-landing'

/** A wheel to be played, until the buyer leaves it. */
export default function LandingPage({ kind, link, wheel }: Pages['wheelLanding']['arguments']) {
  const game = useOwnBloc(() => new WheelGame(kind, wheel))
  useWheelAlerts(game)
  useGameSounds(kind)
  useWheelLifecycle({ onResume: () => void game.load('returned') })
  const areMissionsOpen = useBloc(useNavigator(), {
    select: (routes) => routes.some(({ name }) => name === 'wheelMissions'),
  })
  // They are the wheel's own page, but bring new turns.
  useEffect(() => (areMissionsOpen ? () => void game.load('returned') : undefined), [areMissionsOpen, game])
  const Landing = kind === 'sale' ? SaleLanding : MissionsLanding
  return <Landing game={game} link={link} />
}
